import { ColorFilter, type Sprite } from '#engine';

const gray = [0.3086, 0.6094, 0.082, 0, 0];
const keepAlpha = [0, 0, 0, 1, 0];
const grayMatrix = [...gray, ...gray, ...gray, ...keepAlpha];

const matrices: { readonly [type: number]: readonly number[] } = {
  [-1]: grayMatrix,
  1: [0.8, 0, 0, 0, 0, 0, 1.5, 0, 0, 20, 0, 0, 0.8, 0, 0, ...keepAlpha],
  2: [0.9, 0, 0, 0, 0, 0, 1.5, 0, 0, 0, 0, 0, 1.5, 0, 100, ...keepAlpha],
  3: [1.5, 0, 0, 0, 50, 0, 0.9, 0, 0, 0, 0, 0, 0.9, 0, 0, ...keepAlpha],
  4: grayMatrix,
  5: [1.3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1.2, 0, 0, 0, 0, ...keepAlpha],
};

/** Tints creatures by the fixed dye types; all users of a type share its filter. */
export class DyeTools {
  static readonly DYEING_TYPE0 = 0;

  private static readonly filters = new Map<number, ColorFilter>();

  static getColorFilter(type: number): ColorFilter | null {
    const matrix = matrices[type];
    if (!matrix) return null;
    const filter = DyeTools.filters.get(type) ?? new ColorFilter(matrix);
    DyeTools.filters.set(type, filter);
    return filter;
  }

  /** A type without a matrix takes the filters away. */
  static dye(target: Sprite, type = 0): void {
    const filter = DyeTools.getColorFilter(type);
    target.filters = filter ? [filter] : null;
  }
}
