import { ImageSource, type TextureSource } from 'pixi.js';

/** Reads the bytes of a picture file. */
export async function decodeImage(bytes: Uint8Array<ArrayBuffer>): Promise<TextureSource> {
  return new ImageSource({ resource: await createImageBitmap(new Blob([bytes])) });
}

const emptied = new WeakSet<TextureSource>();

/** Gives the memory of a picture back. Nodes that still show it draw nothing in its place. */
export function emptySource(source: TextureSource): void {
  const { resource } = source;
  emptied.add(source);
  source.resource = null;
  source.uploadMethodId = 'unknown';
  source.unload();
  if (typeof ImageBitmap !== 'undefined' && resource instanceof ImageBitmap) resource.close();
}

export function isEmptied(source: TextureSource): boolean {
  return emptied.has(source);
}
