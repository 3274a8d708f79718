import { deflate } from '#src/engine/data/inflate';

const headerLength = 6;
const packetHeadLength = 8;

/** First bytes of a heartbeat packet, which is nothing more. */
export const heartbeat = Buffer.from([255, 254]);

export interface Packet {
  /** "main.sub"; none for a heartbeat. */
  code: string | null;
  body: Buffer;
}

/** The packets of one message from the client, whose frames are always whole and plain. */
export function readPackets(message: Buffer): Packet[] {
  const packets: Packet[] = [];
  let at = 0;
  while (at + headerLength <= message.length) {
    const end = at + headerLength + message.readUInt32LE(at);
    packets.push(readPacket(message.subarray(at + headerLength, end)));
    at += wholeLength(end - at);
  }
  return packets;
}

function readPacket(bytes: Buffer): Packet {
  if (bytes.subarray(0, 2).equals(heartbeat)) return { code: null, body: bytes.subarray(2) };
  return { code: `${bytes[2]}.${bytes[3]}`, body: bytes.subarray(packetHeadLength) };
}

export function makePacket(code: string, body: Uint8Array): Buffer {
  const [main, sub] = code.split('.').map(Number);
  const packet = Buffer.alloc(packetHeadLength + body.length);
  packet.set([254, 0, main!, sub!]);
  packet.writeInt32LE(body.length, 4);
  packet.set(body, packetHeadLength);
  return packet;
}

export function makeFrame(packet: Uint8Array, compressed = false): Buffer {
  const data = compressed ? deflate(packet) : packet;
  const dataStart = compressed ? headerLength + 4 : headerLength;
  const frame = Buffer.alloc(wholeLength(dataStart + data.length));
  frame.writeUInt32LE(data.length, 0);
  frame[5] = compressed ? 1 : 0;
  if (compressed) frame.writeUInt32LE(packet.length, headerLength);
  frame.set(data, dataStart);
  return frame;
}

/** Frames are filled up to a multiple of 8 bytes. */
function wholeLength(length: number): number {
  return 8 * Math.ceil(length / 8);
}
