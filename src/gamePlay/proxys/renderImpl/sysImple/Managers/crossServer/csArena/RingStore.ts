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

  addBattle({ resultid, fresult }: netData.pbLeiTaiFightResult): void {
    const battles = this.battles.get(resultid) ?? [];
    this.battles.set(resultid, battles);
    if (fresult) battles.push(fresult);
  }

  /** Series are long, and their ids may come again: nothing of them stays here. */
  takeBattles(series: number): Battle[] {
    const battles = this.battles.get(series) ?? [];
    this.battles.delete(series);
    return battles;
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
