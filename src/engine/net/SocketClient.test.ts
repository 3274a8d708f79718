/*
 * Drives a `SocketClient` through sockets that are opened, fed and closed by hand, so each event
 * comes synchronously. Before each test `network.openSocket` is replaced by one that collects the
 * sockets in the order of connecting, and a new client writes its events to `log`. The tests then
 * compare the log, the bytes sent and the bytes left in `input`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setErrorSink } from '../core/errors';
import { network } from './network';
import { SocketClient } from './SocketClient';

/** The part of a WebSocket that the client uses, moved by hand. */
class FakeSocket {
  readyState = 0;
  sent: Uint8Array[] = [];
  onopen!: () => void;
  onmessage!: (event: { data: ArrayBuffer | string }) => void;
  onerror!: () => void;
  onclose!: (event: unknown) => void;

  constructor(readonly url: string) {}

  open(): void {
    this.readyState = 1;
    this.onopen();
  }

  send(bytes: Uint8Array): void {
    this.sent.push(bytes);
  }

  receive(...bytes: number[]): void {
    this.onmessage({ data: Uint8Array.from(bytes).buffer });
  }

  /**
   * Calls `onclose` at once, inside the client's own `close()`. A client that still held this
   * socket while dropping it would therefore raise "close".
   */
  close(): void {
    this.readyState = 3;
    this.onclose({ code: 1000 });
  }
}

let sockets: FakeSocket[];
let client: SocketClient;
let log: unknown[];

beforeEach(() => {
  sockets = [];
  log = [];
  network.openSocket = (url) => {
    const socket = new FakeSocket(url);
    sockets.push(socket);
    return socket as unknown as WebSocket;
  };
  client = new SocketClient();
  // The log notes the unread bytes at the moment of each message, not the size of the message.
  client
    .on('open', null, () => log.push('open'))
    .on('message', null, () => log.push(`message ${client.input.bytesAvailable}`))
    .on('error', null, () => log.push('error'))
    .on('close', null, (event) => log.push(`close ${event?.code}`));
});

test('what was written goes out as one message, once the connection is open', () => {
  client.connect('host', 80);
  client.output.writeShort(1);
  client.output.writeShort(2);
  client.flush();
  // The first `flush` came too early: it sends nothing and must leave `output` as it is.
  expect(sockets[0]).toMatchObject({ url: 'ws://host:80', sent: [] });
  sockets[0]!.open();
  client.flush();
  client.flush();
  // Two shorts make four bytes, high byte first. The last `flush` finds `output` empty and sends
  // no second message.
  expect(sockets[0]!.sent.map((bytes) => [...bytes])).toEqual([[0, 1, 0, 2]]);
});

test('binary messages are added to the input, whatever has been read of it', () => {
  client.connectByUrl('wss://host');
  sockets[0]!.open();
  sockets[0]!.receive(1, 2, 3);
  expect(client.input.readByte()).toBe(1);
  sockets[0]!.onmessage({ data: '2000' });
  sockets[0]!.receive(4);
  expect([...client.input.readBytes()]).toEqual([2, 3, 4]);
  // One of three bytes was read and the text added nothing, so the fourth byte makes 2 + 1 = 3
  // unread again.
  expect(log).toEqual(['open', 'message 3', 'message 3']);
});

test('connecting again drops the attempt or connection that there is, without events', () => {
  client.connectByUrl('ws://a');
  client.connectByUrl('ws://b');
  // The dropped socket goes on reporting; the client ignores it because it is not its current one.
  sockets[0]!.open();
  sockets[0]!.receive(1);
  sockets[0]!.onerror();
  expect(log).toEqual([]);
  sockets[1]!.open();
  client.connectByUrl('ws://c');
  expect(client.connected).toBe(false);
  sockets[2]!.open();
  client.close();
  // One "open" each from the second and third sockets. Only the close that was asked for is
  // logged, not the two that came from connecting again.
  expect(log).toEqual(['open', 'open', 'close 1000']);
});

test('a failing listener is reported and does not reach the socket', () => {
  const errors: unknown[] = [];
  setErrorSink((error) => errors.push(error));
  const bad = {
    fail() {
      throw new Error('bad');
    },
  };
  client.on('message', bad, bad.fail);
  client.connectByUrl('ws://a');
  sockets[0]!.open();
  sockets[0]!.receive(1);
  expect(errors).toHaveLength(1);
});

test('an address that the platform refuses counts as a lost connection', () => {
  setErrorSink(() => {});
  // Lasts for this test only, as `beforeEach` sets the function anew.
  network.openSocket = () => {
    throw new SyntaxError('no address');
  };
  const closed = vi.fn();
  // The listener has to be there before `connect`, which raises "close" before it returns.
  new SocketClient().on('close', null, closed).connect('no host', 80);
  expect(closed).toHaveBeenCalledOnce();
});
