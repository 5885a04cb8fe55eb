import { Injectable } from '@angular/core';
import settings from '@/settings.json';

const alphabet = 'abcdefghijklmnopqrstuvwxyz0123456789';

/** Characters drawn evenly: a byte at or above the last full round of the alphabet is drawn again. */
function randomText(length: number) {
  const fullRounds = 256 - (256 % alphabet.length);
  let text = '';
  while (text.length < length) {
    const [byte = 0] = crypto.getRandomValues(new Uint8Array(1));
    if (byte < fullRounds) text += alphabet.charAt(byte % alphabet.length);
  }
  return text;
}

/** Makes the proof, new for each request, that a request comes from this app. */
@Injectable({ providedIn: 'root' })
export class AccessProof {
  // The browser's own cryptography does not offer this padding.
  private readonly encryptor = import('jsencrypt').then(({ JSEncrypt }) => {
    const encryptor = new JSEncrypt();
    encryptor.setPublicKey(settings.publicKey);
    return encryptor;
  });

  async create() {
    const sealed = (await this.encryptor).encrypt(settings.appId + randomText(16));
    return encodeURIComponent(sealed || '');
  }
}
