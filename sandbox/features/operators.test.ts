/*
 * Asks for pills by account and input, and compares both the result code and the change in the
 * bag, so that a refused request must also bring nothing; t1 is refused what operator gets for the
 * same input.
 */
import { expect, test } from 'vitest';
import { countOf } from '../players/bags';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import feature from './operators';

const pill = 201001;
const give = 21;

test.each([
  ['operator', `${pill}_5`, 0, 5],
  ['operator', `${pill}_0`, 3, 0],
  ['operator', '999999_1', 3, 0],
  ['operator', 'five pills', 3, 0],
  ['t1', `${pill}_5`, 1, 0],
])('%s asks for "%s" and gets the result %i', (account, szinput, code, got) => {
  const sandbox = new Sandbox();
  sandbox.add(feature);
  const guest = new Guest(sandbox, account);
  const before = countOf(guest.player, pill);
  guest.ask('9.9', 'stQueryChuanjiabao', { nIndex: give, szinput });
  expect(guest.heard.at(-1)).toMatchObject(['2.6', { maincmd: 9, subcmd: 9, code }]);
  expect(countOf(guest.player, pill) - before).toBe(got);
});
