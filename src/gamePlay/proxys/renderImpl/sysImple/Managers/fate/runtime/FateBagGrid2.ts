import { tipPlaces } from '../tipPlaces';
import { FateGrid } from './FateGrid';

/** A fortune of the bag where no hero is near. */
export class FateBagGrid2 extends FateGrid {
  protected override readonly place = tipPlaces.bagAlone;
}
