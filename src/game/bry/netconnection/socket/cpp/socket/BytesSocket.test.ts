import { afterEach, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { ByteArray, create, frameLoop, network, setErrorSink } from '#engine';
import { Line } from '#sandbox/testing/Line';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LogLevel } from '#src/vemo/tools/log/LogLevel';
import { SocketEvent } from '../../../events/SocketEvent';
import { BytesSocket } from './BytesSocket';

const { openSocket } = network;
let lines: Line[];
let errors: string[];
let socket: BytesSocket;
let packets: string[];

function collect(packet: ByteArray): void {
  packets.push(Buffer.from(packet.toUint8Array()).toString('hex'));
}

function bytes(hex: string): ByteArray {
  return new ByteArray(Buffer.from(hex, 'hex'));
}

beforeEach(() => {
  lines = [];
  errors = [];
  packets = [];
  setErrorSink((error) => errors.push((error as Error).message));
  network.openSocket = () => {
    lines.push(new Line());
    return lines.at(-1) as unknown as WebSocket;
  };
  socket = create(BytesSocket);
  socket.on(SocketEvent.SOCKET_BYTES_UPDATE, null, collect);
});

afterEach(() => {
  setErrorSink(console.error);
  network.openSocket = openSocket;
});

beforeAll(() => {
  Logger.getMe().level = LogLevel.OFF;
});

function connect(): Line {
  socket.connect();
  const line = lines.at(-1)!;
  line.open();
  return line;
}

function receive(line: Line, hex: string): void {
  line.receive(Buffer.from(hex, 'hex'));
}

function sentOn(line: Line): string[] {
  return line.sent.map((message) => message.toString('hex'));
}

const emptyBody = ['080000000000fe000230000000000000', 'fe00023000000000'] as const;

/** Frames from the server, and the packet in each. */
const frames: (readonly [string, string])[] = [
  ['020000000000fffe', 'fffe'],
  emptyBody,
  ['090000000900fe000201010000000800', 'fe0002010100000008'],
  ['0a0000000000fe000201020000000801', 'fe000201020000000801'],
  [
    '1600000000010e000000789cfbc7c0c4c3c6c0c0c0c8c4ccc2ca06000f020128',
    'fe00020c06000000010203040506',
  ],
  [
    `1700000000ff0f000000789cfbc7c0c4c3cec0c0c0c8c4ccc2cac60e00103c0130${'00'.repeat(7)}`,
    'fe00020c0700000001020304050607',
  ],
  // Spare bytes behind the body, no body by a negative length, and a text that looks like a frame.
  [`0c0000000000fe00023000000000aabbccdd${'00'.repeat(6)}`, 'fe00023000000000aabbccdd'],
  ['080000000000fe000230ffffffff0000', 'fe000230ffffffff'],
  [`180000000000fe00020910000000${emptyBody[0]}0000`, `fe00020910000000${emptyBody[0]}`],
];
const stream = frames.map(([frame]) => frame).join('');
const contents = frames.map(([, packet]) => packet);

describe('frames from the server', () => {
  it('are read whole, one a message', () => {
    const line = connect();
    for (const [frame] of frames) receive(line, frame);
    expect(packets).toEqual(contents);
  });

  it('are read from one message, and from two cut anywhere', () => {
    const line = connect();
    for (let cut = 0; cut <= stream.length; cut += 2) {
      packets = [];
      receive(line, stream.slice(0, cut));
      receive(line, stream.slice(cut));
      expect(packets, `cut at ${cut / 2}`).toEqual(contents);
    }
  });

  it('are read byte by byte', () => {
    const line = connect();
    for (let at = 0; at < stream.length; at += 2) receive(line, stream.slice(at, at + 2));
    expect(packets).toEqual(contents);
  });

  it('are read when their parts come slowly', () => {
    const line = connect();
    const packet = `fe00023040000000${'ab'.repeat(64)}`;
    for (const part of `480000000000${packet}0000`.match(/.{1,40}/g)!) {
      receive(line, part);
      frameLoop.step(15_000);
    }
    expect([packets, line.readyState]).toEqual([[packet], 1]);
  });

  it('keep the text in them, however they are cut, also one that looks like frames', () => {
    const text = emptyBody[0].repeat(4) + frames[4]![0];
    const packet = `fe00020960000000${text}`;
    const frame = `680000000000${packet}0000`;
    expect(frame).toHaveLength(2 * 112);
    // Where a frame of the text begins, and in the middle of it.
    const places = [6, 14, 22, 30, 38, 46, 54, 62, 70, 78].map((place) => 2 * place);
    const line = connect();
    for (let way = 0; way < 1 << places.length; way++) {
      packets = [];
      const cuts = [0, ...places.filter((_, bit) => (way >> bit) & 1), frame.length];
      cuts.slice(1).forEach((end, index) => {
        receive(line, frame.slice(cuts[index], end));
      });
      expect(packets, `cut at ${cuts}`).toEqual([packet]);
    }
  });

  it('cost no more in many small pieces', { timeout: 10_000 }, () => {
    const line = connect();
    const length = 4 << 20;
    const frame = Buffer.alloc(length + 16, 0xab);
    frame.write('080040000000fe00020900004000', 'hex');
    socket.offAll(SocketEvent.SOCKET_BYTES_UPDATE);
    socket.on(SocketEvent.SOCKET_BYTES_UPDATE, null, ({ length }) => packets.push(`${length}`));
    for (let at = 0; at < frame.length; at += 64) line.receive(frame.subarray(at, at + 64));
    expect(packets).toEqual([`${length + 8}`]);
  });

  it('start anew on a new connection', () => {
    receive(connect(), stream.slice(0, 20));
    lines[0]!.close();
    receive(connect(), stream);
    expect(packets).toEqual([contents[0], ...contents]);
  });
});

describe('damaged frames', () => {
  const wrongRawLength = frames[4]![0].replace('0e000000', '0d000000');
  it.each([
    ['no zlib stream', frames[4]![0].replace('789c', '1234')],
    ['length too small', emptyBody[0].replace(/^08/, '07')],
    ['length too large', emptyBody[0].replace(/^08/, 'f8')],
    ['no length', '00'.repeat(16)],
    ['length just beyond the bound', '090080000000fe00023001008000'],
    ['length beyond all bounds', `${'ff'.repeat(4)}0000fe000230f7ffffff`],
    ['compressed length beyond all bounds', `${'ff'.repeat(4)}0001${'ff'.repeat(4)}`],
    ['breaks off', frames[3]![0].slice(0, 30)],
    ['compressed, breaks off', frames[4]![0].slice(0, 50)],
    ['head of a long frame, and no more', '0000400000010000400078'],
    ['garbage shorter than a header', 'a1b2c3'],
    ['garbage', '13579bdf02468ace13579bdf02468ace13579bdf'],
  ])('%s: nothing behind it is read but on a new connection', (_name, frame) => {
    const line = connect();
    receive(line, frame);
    receive(line, emptyBody[0]);
    frameLoop.step(20_000);
    expect([packets, line.readyState]).toEqual([[], 3]);
    receive(connect(), emptyBody[0]);
    expect(packets).toEqual([emptyBody[1]]);
  });

  it('that claim to be longer than they are end the connection after some seconds', () => {
    const line = connect();
    receive(line, `000010000000fe000230f8ff0f00${emptyBody[0]}`);
    frameLoop.step(17_000);
    receive(line, stream);
    expect([packets, line.readyState]).toEqual([[], 1]);
    frameLoop.step(3000);
    expect(line.readyState).toBe(3);
    receive(connect(), stream);
    frameLoop.step(21_000);
    expect([packets, lines[1]!.readyState]).toEqual([contents, 1]);
  });

  it('do so too on a busy line where some messages come in two pieces', () => {
    const line = connect();
    receive(line, '000010000000fe000230f8ff0f00');
    for (let second = 0; second < 22 && line.readyState === 1; second++) {
      receive(line, emptyBody[0]);
      receive(line, frames[4]![0].slice(0, 30));
      receive(line, frames[4]![0].slice(30));
      frameLoop.step(1000);
    }
    expect(line.readyState).toBe(3);
  });

  it('that claim some hundred bytes too many end it when they have swallowed messages', () => {
    const line = connect();
    receive(line, '340100000000fe0002302c0100000000');
    for (let message = 0; message < 25; message++) receive(line, frames[4]![0]);
    expect([packets, errors.length, line.readyState]).toEqual([[], 1, 3]);
  });

  it('that claim more than deflate can hold are not unpacked', () => {
    receive(connect(), frames[4]![0].replace('0e000000', '00007f00') + stream);
    expect(errors).toEqual(['数据帧长度错误：22']);
  });

  it.each([
    ['too small', wrongRawLength],
    ['too large', frames[4]![0].replace('0e000000', '0f000000')],
  ])('with an inflated length that is %s cost nothing else', (_name, frame) => {
    receive(connect(), frame + stream);
    expect(errors).toEqual(['cmd package contente uncompress error!']);
    expect(packets).toEqual(contents);
  });
});

describe('packets to the server', () => {
  it.each([
    ['heartbeat', 'fffe', '020000000000fffe'],
    ['empty body', 'fe00023100000000', '080000000000fe000231000000000000'],
    ['one byte of padding', 'fe0002310100000008', '090000000000fe000231010000000800'],
    ['no padding', 'fe000231020000000801', '0a0000000000fe000231020000000801'],
  ])('%s', (_name, packet, frame) => {
    const line = connect();
    socket.writeInSocket(bytes(packet));
    expect(sentOn(line)).toEqual([frame]);
  });

  it('wait over several connections, a hundred at most, and go out in one message', () => {
    for (let i = 0; i <= 100; i++) socket.writeInSocket(bytes(i.toString(16).padStart(4, '0')));
    connect();
    socket.reset();
    const line = connect();
    expect(line.sent).toEqual([]);
    socket.sendBuffer();
    socket.writeInSocket(bytes('fffe'));
    const [waited, later] = sentOn(line);
    expect(waited!.match(/.{16}/g)!.map((frame) => Number.parseInt(frame.slice(12), 16))).toEqual(
      Array.from({ length: 100 }, (_, i) => i),
    );
    expect(later).toBe('020000000000fffe');
  });

  it('never go out over an attempt that a later one replaced', () => {
    socket.connect();
    socket.connect();
    lines[0]!.open();
    socket.writeInSocket(bytes('fffe'));
    lines[1]!.open();
    socket.sendBuffer();
    expect(lines.map(({ sent }) => sent.length)).toEqual([0, 1]);
  });
});
