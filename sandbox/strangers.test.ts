import { once } from 'node:events';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Feature } from './Feature';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { Guest } from './testing/Guest';

let sandbox: Sandbox;

function fail(): never {
  throw new Error('mine');
}

beforeAll(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  sandbox = await startSandbox({ client: false });
  sandbox.add(new Feature().on('3.9', null, fail).onWeb('/broken.php', fail));
});

afterAll(() => sandbox.close());

test.each([
  ['no page', () => undefined, true],
  ['the own page', () => `http://127.0.0.1:${sandbox.port}`, true],
  ['another page', () => 'http://example.com', false],
  ['a file', () => 'null', false],
])('a connection that %s asks for', async (_name, origin, opens) => {
  const socket = new WebSocket(`ws://127.0.0.1:${sandbox.port}`, { origin: origin() });
  const opened = once(socket, 'open').then(
    () => true,
    () => false,
  );
  expect(await opened).toBe(opens);
  socket.terminate();
});

test('a message that is too long ends its connection only', async () => {
  const socket = new WebSocket(`ws://127.0.0.1:${sandbox.port}`);
  await once(socket, 'open');
  socket.send(new Uint8Array(2 << 20));
  const [code] = await once(socket, 'close');
  expect(code).toBe(1009);
});

test('a request whose handler fails is answered', async () => {
  const guest = new Guest(sandbox, 't1');
  guest.ask('3.9');
  expect(guest.heard).toEqual([['2.6', { maincmd: 3, subcmd: 9, code: 255 }]]);
  expect((await fetch(`${sandbox.address}broken.php`)).status).toBe(500);
});
