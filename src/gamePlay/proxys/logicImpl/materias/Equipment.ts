import { Container } from './Container';
import type { ItemMap } from './ItemRecord';

/** What a role wears. */
export class Equipment extends Container {
  /** The items by the cell in which they are worn. */
  readonly indexItems: ItemMap = Object.create(null);
}
