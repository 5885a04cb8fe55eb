import { readFileSync } from 'node:fs';
import { Content, onAnyone } from './platform';

/** The page that stands in for the payment app. It is opened with a payment code and settles that order. */
const page = readFileSync(new URL('payment-app.html', import.meta.url), 'utf8');

onAnyone('GET demo/pay', () => new Content('text/html; charset=utf-8', page));
