import { tipPlaces } from '../tipPlaces';
import { FateGrid } from './FateGrid';

/** A fortune that waits in the divination pack. */
export class FateDivineGrid extends FateGrid {
  protected override readonly place = tipPlaces.pack;
}
