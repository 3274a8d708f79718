import { unzlibSync, zlibSync } from 'fflate';

/**
 * Unpacks a zlib stream; throws when it is damaged or cut off. With `most` it gives no more than
 * that many bytes, whatever the stream holds.
 */
export function inflate(bytes: Uint8Array, most?: number): Uint8Array<ArrayBuffer> {
  const options = most === undefined ? undefined : { out: new Uint8Array(most) };
  return unzlibSync(bytes, options) as Uint8Array<ArrayBuffer>;
}

/** Packs bytes as a zlib stream. */
export function deflate(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  return zlibSync(bytes) as Uint8Array<ArrayBuffer>;
}
