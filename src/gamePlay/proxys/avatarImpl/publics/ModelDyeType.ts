/*
 * Builds colour filters from rows of the model dye table and keeps each by its number, so the
 * table is read once for each dye found.
 */
import { ColorFilter } from '#engine';
import type { ModelDyeInfo } from '#src/game/resource/pattern/resource/templates/ModelDyeTpl';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';

/**
 * Gives r1 to r5, then g, b and a, which is the row order of the matrix.
 */
const columns = ['r', 'g', 'b', 'a'].flatMap((color) =>
  [1, 2, 3, 4, 5].map((place) => `${color}${place}` as keyof ModelDyeInfo),
);

/** Dyes of models, by the numbers of their table; all users of a dye share its filter. */
export class ModelDyeType {
  private static readonly filters = new Map<number, ColorFilter>();

  static getColorFilter(type: number): ColorFilter | null {
    const known = ModelDyeType.filters.get(type);
    if (known) return known;
    const row = TplTable.getTbl(TplType.MODEL_DYE).getTplInfo(type);
    // A missing row is not remembered, so the next call looks it up again.
    if (!row) return null;
    const filter = new ColorFilter(columns.map((column) => row[column]));
    ModelDyeType.filters.set(type, filter);
    return filter;
  }
}
