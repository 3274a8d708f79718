import { Unzlib, unzlibSync, zlibSync } from 'fflate';

/** Results up to this length get their place before they are there. */
const small = 64 << 10;

/** What is unpacked of a long stream before its length is looked at. */
const pieceLength = 8 << 10;

/**
 * Unpacks a zlib stream; throws when it is damaged or cut off. A stream that holds more than `most`
 * bytes is given up soon after them, and what there is of it comes back.
 */
export function inflate(bytes: Uint8Array, most?: number): Uint8Array<ArrayBuffer> {
  if (most !== undefined && most > small) return inflatePieces(bytes, most);
  const options = most === undefined ? undefined : { out: new Uint8Array(most + 1) };
  return unzlibSync(bytes, options) as Uint8Array<ArrayBuffer>;
}

/** Takes no more memory than the stream fills, whatever may come of it. */
function inflatePieces(bytes: Uint8Array, most: number): Uint8Array<ArrayBuffer> {
  const pieces: Uint8Array[] = [];
  let length = 0;
  const stream = new Unzlib((piece) => {
    pieces.push(piece);
    length += piece.length;
  });
  for (let at = 0; at < bytes.length && length <= most; at += pieceLength) {
    const end = at + pieceLength;
    stream.push(bytes.subarray(at, end), end >= bytes.length);
  }
  const whole = new Uint8Array(length);
  for (const piece of pieces.reverse()) {
    length -= piece.length;
    whole.set(piece, length);
  }
  return whole;
}

/** Packs bytes as a zlib stream. */
export function deflate(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  return zlibSync(bytes) as Uint8Array<ArrayBuffer>;
}
