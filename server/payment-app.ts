import { readFileSync } from 'node:fs';
import { Content, onAnyone } from './platform';

/** The page that stands in for the payment app. It is opened with a payment code and settles that order. */
const page = readFileSync(new URL('payment-app.html', import.meta.url), 'utf8');

onAnyone('GET demo/pay', () => new Content('text/html; charset=utf-8', page));

/** The cashier of the second web site, where others pay: the same page, opened with an order's id. */
onAnyone(
  'GET vuepress/cashier-submit/cashier-submit.html',
  () => new Content('text/html; charset=utf-8', page),
);
