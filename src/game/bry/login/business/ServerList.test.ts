/*
 * Checks that readServerList puts doubtful answers right instead of failing on them. Each server
 * case changes a sound record and compares only the fields it names.
 */
import { expect, test } from 'vitest';
import { readServerList } from './ServerList';

const sound = { id: 1, name: '云海', state: 1, server: '10.0.0.1', loginPort: 80, gamePort2: 81 };

// State 1 turns into 5 because the maintenance flag is the bit 4; a state of 4 has it already and
// stays 4.
test.each<[string, object, object]>([
  ['numbers as texts', { id: '7', state: '2', loginPort: '80' }, { id: 7, state: 2 }],
  ['no host', { server: undefined, state: 1 }, { state: 5 }],
  ['a host that is an address', { server: 'h/x', state: 1 }, { state: 5 }],
  ['no port for the game', { gamePort2: 0, state: 4 }, { state: 4 }],
  ['a port beyond all ports', { loginPort: 70_000 }, { state: 5 }],
  ['a name that is a number', { name: 12 }, { name: '12' }],
  ['no name', { name: null }, { name: '' }],
  ["no publisher's word", {}, { pf: '' }],
])('a server with %s', (_name, change, read) => {
  // The leading null has to be dropped for the one-element comparison to hold, and stringify
  // leaves out a host that is undefined.
  const list = readServerList(JSON.stringify({ data: [null, { ...sound, ...change }] }));
  expect(list.data).toEqual([expect.objectContaining(read)]);
});

test.each([
  [
    { pagenum: 20, total: 45 },
    { pagenum: 20, total: 45 },
  ],
  [
    { pagenum: 0.001, total: '-3' },
    { pagenum: 0, total: 0 },
  ],
  [
    { data: 'none', pagenum: {} },
    { data: [], pagenum: 0, total: 0 },
  ],
])('%o is read as %o', (answer, list) => {
  // Rounding down makes 0.001 a 0, and negative or non-numeric counts become 0 as well.
  expect(readServerList(JSON.stringify(answer))).toEqual({ data: [], ...list });
});
