import { readCast } from '../art/figure/looks';
import type { Output } from '../pack/Output';
import { figureFile } from './figure/figureFile';
import { motionsOf } from './figure/motions/motionsOf';
import { writeSkeleton } from './skeleton/writeSkeleton';

/** Figures are also shown larger than they are drawn. */
const detail = 1.25;

/** Every figure of the cast, named by its number. */
export async function writeFigures(output: Output): Promise<void> {
  await Promise.all(
    readCast().map(async (look) => {
      const { id, size } = look;
      const files = await figureFile(id, look, motionsOf(look), detail * size, size);
      writeSkeleton(output, 'avatar', id, files);
    }),
  );
}
