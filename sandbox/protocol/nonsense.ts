import { makeFrame, makePacket } from './frames';

const packet = makePacket('2.48', new Uint8Array(9));

/** Messages that no sound server sends. */
export const nonsense: readonly Buffer[] = [
  Buffer.from('neither a frame nor a packet'),
  withLength(makeFrame(packet), 5),
  withLength(makeFrame(packet), 5000),
  withLength(makeFrame(packet), 0xfffffff0),
  withLength(makeFrame(packet, true), 12),
  makeFrame(packet, true).fill(7, 12),
];

function withLength(frame: Buffer, length: number): Buffer {
  frame.writeUInt32LE(length, 0);
  return frame;
}
