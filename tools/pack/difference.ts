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
    for (let x = 0; x < width; x += side) {
      const tone = toneApart(
        a,
        b,
        width,
        x,
        y,
        Math.min(x + side, width),
        Math.min(y + side, height),
      );
      if (tone === null) continue;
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

/** The largest difference of a channel's mean; null where nothing is drawn. */
function toneApart(
  a: Uint8Array,
  b: Uint8Array,
  width: number,
  left: number,
  top: number,
  right: number,
  bottom: number,
): number | null {
  let [red, green, blue, alpha, drawn] = [0, 0, 0, 0, 0];
  for (let y = top; y < bottom; y++) {
    for (let i = (y * width + left) * 4; i < (y * width + right) * 4; i += 4) {
      const [p, q] = [a[i + 3]!, b[i + 3]!];
      drawn |= p | q;
      red += a[i]! * p - b[i]! * q;
      green += a[i + 1]! * p - b[i + 1]! * q;
      blue += a[i + 2]! * p - b[i + 2]! * q;
      alpha += (p - q) * 255;
    }
  }
  if (drawn === 0) return null;
  const channels = [red, green, blue].flatMap((sum) => [Math.abs(sum), Math.abs(sum - alpha)]);
  return Math.max(...channels) / (255 * (right - left) * (bottom - top));
}
