/** Side of the squares in which colours are compared: eyes see a wrong tone, not a wrong pixel. */
const side = 4;

/** The part of all squares that may differ more: a few pixels along an edge. */
const exempt = 0.001;

/**
 * How far the tones of two pictures lie apart, from 0 to 255, wherever the picture is shown: each
 * square is compared on black and on white ground. Pixels have four bytes, colours are not
 * multiplied by their alpha.
 */
export function differenceOf(a: Uint8Array, b: Uint8Array, width: number, height: number): number {
  const counts = new Uint32Array(256);
  let squares = 0;
  for (let y = 0; y < height; y += side) {
    const bottom = Math.min(y + side, height);
    for (let x = 0; x < width; x += side) {
      const tone = toneApart(a, b, width, x, y, Math.min(x + side, width), bottom);
      if (tone < 0) continue;
      squares++;
      counts[Math.round(tone)]!++;
    }
  }
  let rest = squares * exempt;
  for (let tone = 255; tone > 0; tone--) {
    rest -= counts[tone]!;
    if (rest < 0) return tone;
  }
  return 0;
}

/** The largest difference of a colour's mean in a square; below 0 where nothing is drawn. */
function toneApart(
  a: Uint8Array,
  b: Uint8Array,
  width: number,
  left: number,
  top: number,
  right: number,
  bottom: number,
): number {
  let [red, green, blue, alpha, drawn] = [0, 0, 0, 0, 0];
  for (let y = top; y < bottom; y++) {
    for (let i = (y * width + left) * 4; i < (y * width + right) * 4; i += 4) {
      const p = a[i + 3]!;
      const q = b[i + 3]!;
      drawn |= p | q;
      red += a[i]! * p - b[i]! * q;
      green += a[i + 1]! * p - b[i + 1]! * q;
      blue += a[i + 2]! * p - b[i + 2]! * q;
      alpha += (p - q) * 255;
    }
  }
  if (drawn === 0) return -1;
  const onBlack = Math.max(Math.abs(red), Math.abs(green), Math.abs(blue));
  const onWhite = Math.max(Math.abs(red - alpha), Math.abs(green - alpha), Math.abs(blue - alpha));
  return Math.max(onBlack, onWhite) / (255 * (right - left) * (bottom - top));
}
