import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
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

test.each([
  ['127.0.0.1', 200],
  ['localhost', 200],
  ['[::1]', 200],
  ['example.com', 403],
])('a page that knows the server as %s', async (name, status) => {
  const { port } = sandbox;
  const path = '/protobuf/about_login.proto';
  const asked = request({ port, path, headers: { host: `${name}:${port}` } }).end();
  const [answer] = (await once(asked, 'response')) as [IncomingMessage];
  answer.resume();
  expect(answer.statusCode).toBe(status);
});

test.each([
  ['the own page', 'same-origin', 200],
  ['whoever types the address', 'none', 200],
  ['another page', 'cross-site', 403],
  ['a page of another server here', 'same-site', 403],
])('what %s has the server do', async (_name, site, status) => {
  sandbox.add(new Feature().onWeb('/sum.php', ({ body }) => body));
  const headers = { 'sec-fetch-site': site };
  const asked = request({ port: sandbox.port, path: '/sum.php', headers }).end();
  const [answer] = (await once(asked, 'response')) as [IncomingMessage];
  answer.resume();
  expect(answer.statusCode).toBe(status);
});

test.each([
  ['a file of a wrong name', '%', {}, 404],
  ['a file beside the resources', '..%2fpackage.json', {}, 404],
  ['too much at once', 'sum.php', { method: 'POST', body: 'a'.repeat(1 << 20) }, 413],
  ['little enough', 'sum.php', { method: 'POST', body: '江湖' }, 200],
])('%s', async (_name, path, options, status) => {
  sandbox.add(new Feature().onWeb('/sum.php', ({ body }) => body));
  const answer = await fetch(sandbox.address + path, options);
  expect(answer.status).toBe(status);
  if (status === 200) expect(await answer.text()).toBe('江湖');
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
