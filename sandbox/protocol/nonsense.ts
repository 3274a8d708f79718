import { makeFrame, makePacket } from './frames';

const ping = makePacket('2.48', new Uint8Array(9));

/**
 * Frames with what no sound server sends. Their lengths are right: a client that has read a wrong one
 * can only connect anew.
 */
export const nonsense: readonly Buffer[] = [
  makeFrame(makePacket('255.255', Buffer.from('a message that nobody knows'))),
  makeFrame(makePacket('2.6', Buffer.alloc(9, 255))),
  makeFrame(ping, true).fill(7, 12),
  longer(makeFrame(ping, true)),
];

/** The same with another length of what is compressed. */
function longer(frame: Buffer): Buffer {
  frame.writeUInt32LE(ping.length + 1, 6);
  return frame;
}
