/*
 * Checks which papers are asked for by kind of merchant and type of account, with the groups
 * flattened to their keys. The order counts as well, since toEqual compares lists place by place.
 */
import { papersFor } from './papers';

describe('the papers for a settlement card', () => {
  const letter = 'authorizationForSettlement';
  const proof = 'accountOpeningCertificate';
  const photos = ['frontOfIdCard', 'backOfIdCard', 'handheldOfIdCard', 'handheldOfBankCard'];

  // The first two entries of a row only fill the title.
  it.each([
    ['a company', 'its own account', 'TOPUBLIC', false, [letter, proof]],
    ['a company', "a person's account", 'TOPRIVATE', false, [letter, ...photos]],
    ['somebody who trades alone', "a person's account", 'TOPRIVATE', true, photos],
    ['somebody who trades alone', "a company's account", 'TOPUBLIC', true, [proof]],
    ['a company', 'an account of no known type', '', false, [letter]],
  ])('%s with %s', (_who, _whose, cardType, isPerson, kinds) => {
    const asked = papersFor(cardType, isPerson).flatMap(({ papers }) => papers.map(({ key }) => key));
    expect(asked).toEqual(kinds);
  });
});
