/*
 * Turns a dye type into a colour matrix filter and puts it on a sprite. Filters are made on first
 * use and kept by type, so a change to one would show on everything that wears it.
 */
import { ColorFilter, type Sprite } from '#engine';

/**
 * The weights add up to 1, so white stays white; the same row for red, green and blue makes the
 * result gray.
 */
const gray = [0.3086, 0.6094, 0.082, 0, 0];
const keepAlpha = [0, 0, 0, 1, 0];
const grayMatrix = [...gray, ...gray, ...gray, ...keepAlpha];

/** Tints creatures by the fixed dye types; all users of a type share its filter. */
export class DyeTools {
  /** Without a filter. */
  static readonly DYEING_TYPE0 = 0;
  static readonly DYEING_TYPE1 = 1;
  static readonly DYEING_TYPE2 = 2;
  static readonly DYEING_TYPE3 = 3;
  static readonly DYEING_TYPE4 = 4;
  static readonly DYEING_DIE = -1;
  static readonly DYEING_PLAGUE = 5;

  /**
   * Four rows of five: the factors of red, green, blue and alpha, then a constant. TYPE1 turns a
   * green of 100 into 1.5 * 100 + 20 = 170.
   */
  private static readonly matrices: { readonly [type: number]: readonly number[] } = {
    [DyeTools.DYEING_TYPE1]: [0.8, 0, 0, 0, 0, 0, 1.5, 0, 0, 20, 0, 0, 0.8, 0, 0, ...keepAlpha],
    [DyeTools.DYEING_TYPE2]: [0.9, 0, 0, 0, 0, 0, 1.5, 0, 0, 0, 0, 0, 1.5, 0, 100, ...keepAlpha],
    [DyeTools.DYEING_TYPE3]: [1.5, 0, 0, 0, 50, 0, 0.9, 0, 0, 0, 0, 0, 0.9, 0, 0, ...keepAlpha],
    [DyeTools.DYEING_TYPE4]: grayMatrix,
    [DyeTools.DYEING_DIE]: grayMatrix,
    [DyeTools.DYEING_PLAGUE]: [1.3, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1.2, 0, 0, 0, 0, ...keepAlpha],
  };

  private static readonly filters = new Map<number, ColorFilter>();

  static getColorFilter(type: number): ColorFilter | null {
    const matrix = DyeTools.matrices[type];
    if (!matrix) return null;
    const filter = DyeTools.filters.get(type) ?? new ColorFilter(matrix);
    DyeTools.filters.set(type, filter);
    return filter;
  }

  /** A type without a matrix takes the filters away. */
  static dye(target: Sprite, type = 0): void {
    const filter = DyeTools.getColorFilter(type);
    // Replaces the whole list, so other filters on the target are lost.
    target.filters = filter ? [filter] : null;
  }
}
