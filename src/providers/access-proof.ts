import { Injectable } from '@angular/core';
import { digits, randomText } from '@/kit/random-text';
import settings from '@/settings.json';

const letters = 'abcdefghijklmnopqrstuvwxyz';

const toNumber = (bytes: Uint8Array) =>
  BigInt(`0x${Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')}`);

/** Finds the numbers in a key file, in which they are nested in sequences and a bit string. */
function* numbersIn(file: Uint8Array): Generator<bigint> {
  for (let place = 0; place < file.length;) {
    const [kind = 0, size = 0] = file.subarray(place);
    // A size above 127 tells how many bytes hold the real one.
    const start = place + 2 + (size > 127 ? size - 128 : 0);
    const length = size > 127 ? Number(toNumber(file.subarray(place + 2, start))) : size;
    const value = file.subarray(start, (place = start + length));
    if (kind === 0x02) yield toNumber(value);
    if (kind === 0x30) yield* numbersIn(value);
    if (kind === 0x03) yield* numbersIn(value.subarray(1));
  }
}

function readKey(pem: string) {
  const file = atob(pem.replace(/-.*-|\s/g, ''));
  const [modulus = 1n, exponent = 0n] = numbersIn(
    Uint8Array.from(file, (character) => character.charCodeAt(0)),
  );
  return { modulus, exponent };
}

/** RSA with the padding of PKCS #1 v1.5, which the browser's own cryptography does not offer. */
function seal(message: Uint8Array, { modulus, exponent }: ReturnType<typeof readKey>) {
  const size = Math.ceil(modulus.toString(16).length / 2);
  const length = size - message.length - 3;
  // Zero would end the padding. All random bytes are drawn at once: each draw takes long on a slow phone.
  const padding = crypto.getRandomValues(new Uint8Array(4 * length)).filter(Boolean);
  let power = toNumber(Uint8Array.of(0, 2, ...padding.subarray(0, length), 0, ...message));
  let sealed = 1n;
  for (let rest = exponent; rest; rest >>= 1n) {
    if (rest & 1n) sealed = (sealed * power) % modulus;
    power = (power * power) % modulus;
  }
  const hex = sealed.toString(16).padStart(2 * size, '0');
  return Uint8Array.from({ length: size }, (_, place) => parseInt(hex.slice(2 * place, 2 * place + 2), 16));
}

const whenIdle = (work: () => void) => {
  // Safari has no `requestIdleCallback`.
  if ('requestIdleCallback' in window) requestIdleCallback(work);
  else setTimeout(work, 200);
};

/** Makes the proof, new for each request, that a request comes from this app. */
@Injectable({ providedIn: 'root' })
export class AccessProof {
  private readonly key = readKey(settings.publicKey);
  private next?: string;

  create() {
    const proof = this.next ?? this.make();
    this.next = undefined;
    // The next one is made ahead, since that takes a while on a slow phone and would delay a tap.
    whenIdle(() => (this.next ??= this.make()));
    return proof;
  }

  private make() {
    const text = settings.appId + randomText(16, letters + digits);
    const sealed = seal(new TextEncoder().encode(text), this.key);
    return encodeURIComponent(btoa(String.fromCharCode(...sealed)));
  }
}
