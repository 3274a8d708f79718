import { ColorMatrixFilter, type ColorMatrix as PixiMatrix } from 'pixi.js';
import type { Filter } from './Filter';

const identity = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];

/** Shares of red, green and blue in brightness. */
const luma = [0.3086, 0.6094, 0.082] as const;

/** Four rows of red, green, blue, alpha and an offset from 0 to 255. */
export class ColorFilter implements Filter {
  private values: number[];
  private filter: ColorMatrixFilter | null = null;

  constructor(matrix: readonly number[] = identity) {
    this.values = [...matrix];
  }

  /** The look of grey nodes. */
  static gray(): ColorFilter {
    return new ColorFilter().adjustSaturation(-100);
  }

  get matrix(): readonly number[] {
    return this.values;
  }

  set matrix(values: readonly number[]) {
    this.values = [...values];
    if (this.filter) this.filter.matrix = this.pixiMatrix();
  }

  /** From -100, which leaves no colour, by way of 0 to 100. */
  adjustSaturation(by: number): this {
    const s = 1 + (by > 0 ? (3 * by) / 100 : by / 100);
    const [r, g, b] = luma.map((share) => share * (1 - s)) as [number, number, number];
    return this.append([r + s, g, b, 0, 0, r, g + s, b, 0, 0, r, g, b + s, 0, 0, 0, 0, 0, 1, 0]);
  }

  /** Adds to every colour, from -255 to 255. */
  adjustBrightness(by: number): this {
    return this.append([1, 0, 0, 0, by, 0, 1, 0, 0, by, 0, 0, 1, 0, by, 0, 0, 0, 1, 0]);
  }

  get pixi(): ColorMatrixFilter {
    if (!this.filter) {
      this.filter = new ColorMatrixFilter({ resolution: 'inherit' });
      this.filter.matrix = this.pixiMatrix();
    }
    return this.filter;
  }

  /** Lets another matrix work on the result of the present one. */
  private append(next: number[]): this {
    const old = this.values;
    this.matrix = next.map((_, index) => {
      const row = index - (index % 5);
      const column = index % 5;
      let sum = column === 4 ? next[row + 4]! : 0;
      for (let k = 0; k < 4; k++) sum += next[row + k]! * old[k * 5 + column]!;
      return sum;
    });
    return this;
  }

  /** The renderer counts offsets from 0 to 1. */
  private pixiMatrix(): PixiMatrix {
    return this.values.map((v, index) => (index % 5 === 4 ? v / 255 : v)) as PixiMatrix;
  }
}
