import type { Card } from '../cardBase/Card';
import { HeroCell } from './HeroCell';

/** The cell of a hero, as the hero bag has it. */
export class CardGrid extends HeroCell<Card> {
  protected cardOf(card: Card): Card {
    return card;
  }
}
