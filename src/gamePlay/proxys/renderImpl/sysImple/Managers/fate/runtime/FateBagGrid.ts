import { tipPlaces } from '../tipPlaces';
import { FateGrid } from './FateGrid';

/** A fortune of the bag beside the hero who may wear it. */
export class FateBagGrid extends FateGrid {
  protected override readonly place = tipPlaces.bag;
}
