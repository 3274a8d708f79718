import { FateTips } from '../FateTips';
import type { Fortune } from '../shared/Fortune';
import { type TipPlace, tipPlaces } from '../tipPlaces';
import { FateCell } from './FateCell';

/** A fortune, also of somebody else; a tap explains it. */
export class FateGrid extends FateCell<Fortune> {
  /** Tells the tip what can be done with the fortune. */
  protected readonly place: TipPlace = tipPlaces.elsewhere;

  override onMouseClick(): void {
    const { dataSource, place } = this;
    if (dataSource) FateTips.getMe().open({ fortune: dataSource, place });
  }

  protected override showRecord(fortune: Fortune): void {
    this.showFortune(fortune);
  }
}
