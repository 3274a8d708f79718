import type { Texture } from 'pixi.js';

/** Four bytes a pixel, row by row, of the whole picture with its transparent borders. */
export function readPixels(texture: Texture): Uint8ClampedArray | null {
  const { frame, trim, orig, source } = texture;
  const resource = source.resource as CanvasImageSource | null;
  if (!resource || typeof document === 'undefined') return null;
  const canvas = document.createElement('canvas');
  canvas.width = orig.width;
  canvas.height = orig.height;
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  const { x, y, width, height } = frame;
  context.drawImage(resource, x, y, width, height, trim?.x ?? 0, trim?.y ?? 0, width, height);
  return context.getImageData(0, 0, orig.width, orig.height).data;
}
