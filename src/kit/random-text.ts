export const digits = '0123456789';

/** Characters of an alphabet that nobody can guess. */
export function randomText(length: number, alphabet: string) {
  // A byte at or above the last full round of the alphabet is drawn again, or some characters would be likelier.
  const fullRounds = 256 - (256 % alphabet.length);
  let text = '';
  while (text.length < length)
    for (const byte of crypto.getRandomValues(new Uint8Array(2 * length)))
      if (byte < fullRounds) text += alphabet.charAt(byte % alphabet.length);
  return text.slice(0, length);
}
