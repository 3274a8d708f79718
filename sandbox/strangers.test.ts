import { once } from 'node:events';
import { type IncomingMessage, request } from 'node:http';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Feature } from './Feature';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { Guest } from './testing/Guest';

let sandbox: Sandbox;

const failingCode = '3.9';

function fail(): never {
  throw new Error('mine');
}

/** The results that say that the server has failed. */
const failures = ({ heard }: Guest) =>
  heard.filter(([code, body]) => code === '2.6' && (body as netData.stNoticeCode).code === 255);

beforeAll(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  sandbox = await startSandbox({ client: false });
  sandbox.add(new Feature().on(failingCode, null, fail).onWeb('/broken.php', fail));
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
  ['goods that nobody knows', 'give?goods=sword', {}, 400],
  ['a body that breaks off', 'getComment.php', { method: 'POST', body: '{' }, 400],
  ['little enough', 'sum.php', { method: 'POST', body: '江湖' }, 200],
])('%s', async (_name, path, options, status) => {
  sandbox.add(new Feature().onWeb('/sum.php', ({ body }) => body));
  const answer = await fetch(sandbox.address + path, options);
  expect(answer.status).toBe(status);
  if (status === 200) expect(await answer.text()).toBe('江湖');
});

test.each(['clock?days=1e9', 'clock/along?ms=1e15', 'clock/along?ms=-1e15'])(
  'the clock goes no further than the server can follow: %s',
  async (path) => {
    const answer = await fetch(sandbox.address + path);
    expect(await answer.text()).toBe('Only 100 days at a time.');
  },
);

test.each([
  ['nothing', '', undefined],
  ['an empty body', '', '{}'],
  ['a body without an object', '', 'null'],
  ['numbers that stand for nothing', 999_999, '{}'],
  ['negative numbers', -1, '{}'],
])('no page of the web API fails at %s', async (_name, number, body) => {
  new Guest(sandbox, 't1');
  const names = ['kind', 'id', 'n', 'stage', 'points', 'tier', 'step', 'period'];
  const query = names.map((name) => `${name}=${number}`).join('&');
  const failing = [];
  for (const path of Object.keys(sandbox.pages).filter((page) => page !== '/broken.php')) {
    const page = `${sandbox.address}${path.slice(1)}?${number && `username=t1&${query}`}`;
    const { status } = await fetch(page, { method: body ? 'POST' : 'GET', body });
    if (status >= 500) failing.push(path);
  }
  expect(failing).toEqual([]);
});

test('a page whose handler fails is answered', async () => {
  expect((await fetch(`${sandbox.address}broken.php`)).status).toBe(500);
});

test('a message that is too long ends its connection only', async () => {
  const socket = new WebSocket(`ws://127.0.0.1:${sandbox.port}`);
  await once(socket, 'open');
  socket.send(new Uint8Array(2 << 20));
  const [code] = await once(socket, 'close');
  expect(code).toBe(1009);
});

test.each(['constructor', 'toString', '__proto__'])('an account named %s plays', (name) => {
  const guest = new Guest(sandbox, name);
  guest.ask('2.5');
  expect(guest.heard.length).toBeGreaterThan(100);
  expect(failures(guest)).toEqual([]);
});

test('no request makes the server fail, whatever numbers stand in it', () => {
  const guest = new Guest(sandbox, 'rich');
  const fails = (code: string, message: keyof netData.Messages | null, number: number) => {
    const fields = message ? Object.entries(sandbox.codec.decode(`netData.${message}`)) : [];
    const body = fields.map(([name, first]) => [name, first === 0 ? number : first]);
    guest.ask(code, message ?? undefined, Object.fromEntries(body));
    return failures(guest).length > 0;
  };
  const failing = Object.entries(sandbox.requests).filter(([code, { message, login }]) => {
    return !login && [0, -1, 2 ** 31 - 1].some((number) => fails(code, message, number));
  });
  expect(failing.map(([code]) => code)).toEqual([failingCode]);
});

test('a text that is none is refused', () => {
  const guest = new Guest(sandbox, 't1');
  guest.ask('2.36', 'stSyncExpeditionAdversaryData', { szName: '\ud800' });
  expect(guest.heard).toMatchObject([['2.6', { code: 254 }]]);
});

test('a request whose handler fails is answered', () => {
  const guest = new Guest(sandbox, 't1');
  guest.ask(failingCode);
  expect(guest.heard).toEqual([['2.6', { maincmd: 3, subcmd: 9, code: 255 }]]);
});
