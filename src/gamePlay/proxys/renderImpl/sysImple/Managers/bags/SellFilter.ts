import { storage } from '#engine';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemType } from '../item/ItemType';
import { QualityType } from '../item/QualityType';

const storageKey = 'item.sellset';

/** The bits of one choice: green, or one star. */
const first = 1;

const mostStars = 6;

/** Which equipment the player wants to sell; the device remembers it. */
export class SellFilter {
  /** A bit for each quality from green to red, and one for each number of stars from one to six. */
  constructor(
    readonly qualitySet = first,
    readonly starSet = first,
  ) {}

  /** What was stored last; the first choice where that is damaged. */
  static read(): SellFilter {
    const { qualitySet, starSet } = (storage.getJson(storageKey) ?? {}) as Partial<SellFilter>;
    const valid = isChoice(qualitySet) && isChoice(starSet);
    return valid ? new SellFilter(qualitySet, starSet) : new SellFilter();
  }

  store(): void {
    storage.setJson(storageKey, { qualitySet: this.qualitySet, starSet: this.starSet });
  }

  /** Pieces with a gem stay, and those that nobody buys. */
  accepts(item: ItemRecord): boolean {
    if (!ItemType.isEquip(item) || item.gemTpl || item.baseInfo!.sellPrice === '0') return false;
    const { quality } = item.baseInfo!;
    const star = item.equipInfo?.star ?? 0;
    const qualityBit = quality >= 0 && quality <= QualityType.Max ? quality : QualityType.Max;
    const starBit = (star >= 1 && star <= mostStars ? star : mostStars) - 1;
    return (
      BitTools.getBit(this.qualitySet, qualityBit) === 1 &&
      BitTools.getBit(this.starSet, starBit) === 1
    );
  }
}

function isChoice(value: unknown): value is number {
  return Number.isInteger(value) && (value as number) > 0;
}
