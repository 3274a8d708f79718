import { CardGrid } from './CardGrid';

/** The cell of a hero that is only looked at. */
export class FlatCardGrid extends CardGrid {
  override onMouseClick(): void {}
}
