import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../../item/itemOf';
import type { Battle } from './ringSeries';

/** A card with its item. */
export interface RollCard {
  index: number;
  /** It was turned. */
  got: boolean;
  item: ItemRecord;
  /** The series that it follows. */
  fightid: number;
  /** A bit for each of the three that was turned. */
  state: number;
}

/** What the server sends of a series before its outcome, or after it: battles and cards. */
export class RingStore {
  private readonly battles = new Map<number, Battle[]>();
  private readonly rolls = new Map<number, RollCard[]>();

  /** The series whose battles were taken last. */
  private taken: number | null = null;

  /** A message that comes twice adds no second battle. */
  addBattle({ resultid, fresult }: netData.pbLeiTaiFightResult): void {
    if (!fresult || this.wasTaken(resultid)) return;
    const battles = this.battles.get(resultid) ?? [];
    this.battles.set(resultid, battles);
    if (!isSameFight(battles.at(-1), fresult)) battles.push(fresult);
  }

  /** Series are long, and their ids may come again: nothing of them stays here. */
  takeBattles(series: number): Battle[] {
    const battles = this.battles.get(series) ?? [];
    this.battles.delete(series);
    if (battles.length > 0) this.taken = series;
    return battles;
  }

  /** What still comes of that series is told a second time. */
  wasTaken(series: number): boolean {
    return series === this.taken;
  }

  deal({ fightid, state, prizeitems }: netData.pbLeiTaiRandomPrize): void {
    const cards = prizeitems.map(({ itemid, itemcount }, index) => ({
      index,
      got: BitTools.getBit(state, index) === 1,
      item: itemOf(itemid, itemcount),
      fightid,
      state,
    }));
    this.rolls.set(fightid, cards);
  }

  takeCards(series: number): RollCard[] {
    const cards = this.rolls.get(series) ?? [];
    this.rolls.delete(series);
    return cards;
  }
}

/** Battles that nobody has fought are all alike. */
function isSameFight(last: Battle | undefined, next: Battle): boolean {
  return !!next.fightresult && JSON.stringify(last) === JSON.stringify(next);
}
