/*
 * Times the same 10,000 frames twice: once through the client's whole way from the socket to the
 * notice, and once through inflating and decoding alone, so that the difference shows what the
 * client adds. A Line stands in for the socket, and frames are pushed into its onmessage. All
 * frames are made beforehand and stay out of both times.
 */
import { unzlibSync } from 'fflate';
import protobuf from 'protobufjs';
import { network } from '#engine';
import { makeFrame, makePacket } from '#sandbox/protocol/frames';
import { readSchemas } from '#sandbox/protocol/schemas';
import { Line } from '#sandbox/testing/Line';
import { startNetLeader } from '#sandbox/testing/startNetLeader';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { readSchemaFiles } from '../schemas';
import { median } from './median';

const count = 10_000;
/**
 * The id is a string because it is 2 ** 53 + 1, which a JavaScript number cannot hold exactly.
 */
const player = { onlyid: '9007199254740993', name: '江湖少侠', headid: 1, level: 30, racerank: 7 };

/** One message of each size that the server sends: a result, a role list, a list of battles. */
const messages: [string, string, object][] = [
  ['2.6', 'stNoticeCode', { maincmd: 4, subcmd: 18, parm1: 12, thestr: '购买成功' }],
  [
    '1.3',
    'stUserLoginRet',
    { players: Array(4).fill({ szName: '江湖少侠', equipPart: [1, 2, 3] }) },
  ],
  [
    '2.71',
    'pbGetFightBriefingCache',
    { infos: Array(20).fill({ fightindex: 9, leftPlayer: player, rightPlayer: player }) },
  ],
];

/** Opens the message of each frame with nothing but the inflater and the codec's library. */
function bareReader(frames: Buffer[]): () => void {
  // The schemas are parsed once, before the returned function exists, so median times only the
  // reading.
  const root = new protobuf.Root();
  for (const text of readSchemaFiles().values()) protobuf.parse(text, root, { keepCase: true });
  const types = messages.map(([, name]) => root.lookupType(`netData.${name}`));
  return () => {
    for (const [index, frame] of frames.entries()) {
      // Bytes 0 to 3 hold the packet's length as it lies in the frame, and byte 5 tells whether it
      // is packed. A packed one has its inflated size at byte 6 and starts at byte 10; a plain one
      // starts at byte 6.
      const length = frame.readUInt32LE(0);
      const packet = frame[5]
        ? unzlibSync(frame.subarray(10, 10 + length), {
            out: new Uint8Array(frame.readUInt32LE(6)),
          })
        : frame.subarray(6, 6 + length);
      // The message starts after the first 8 bytes of the packet. Its type follows from the
      // frame's place, so this must cycle through messages just as run does.
      types[index % types.length]!.decode(packet.subarray(8));
    }
  };
}

export function run(): void {
  const codec = readSchemas();
  const frames = Array.from({ length: count }, (_, index) => {
    const [code, name, body] = messages[index % messages.length]!;
    return makeFrame(
      makePacket(code, codec.encode(`netData.${name}`, { ...body })),
      index % 4 === 0,
    );
  });
  const line = new Line();
  // Has to be replaced before tryConnect, so that connecting yields the line and no real socket.
  network.openSocket = () => line as unknown as WebSocket;
  const leader = startNetLeader(() => {});
  for (const [code, name] of messages) {
    RpcDecoderFac.getIns().registerDecoder(code, `netData.${name}`);
  }
  leader.tryConnect({ ip: '', port: 0, btNeedPreLogin: false });
  line.open();

  const bare = median(bareReader(frames));
  // The copy gives each frame a buffer of its own; a Node Buffer may be a slice of a larger shared
  // one.
  const data = frames.map((frame) => new Uint8Array(frame).buffer);
  const whole = median(() => {
    for (const message of data) line.onmessage({ data: message });
  });
  console.log(
    `${count} messages from frame to notice: ${whole} ms; inflater and codec alone: ${bare} ms`,
  );
}
