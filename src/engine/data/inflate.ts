import { unzlibSync, zlibSync } from 'fflate';

/** Unpacks a zlib stream; throws when it is damaged or cut off. */
export function inflate(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  return unzlibSync(bytes) as Uint8Array<ArrayBuffer>;
}

/** Packs bytes as a zlib stream. */
export function deflate(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  return zlibSync(bytes) as Uint8Array<ArrayBuffer>;
}
