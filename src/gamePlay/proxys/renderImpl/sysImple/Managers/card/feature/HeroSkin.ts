import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import type { Card } from '../cardBase/Card';
import type { CardFeatureInfo } from '../tpl/CardFeatureTpl';

/** An entry of the list of skins. */
export interface HeroSkin {
  card: Card;
  /** None for the hero's own look. */
  row: CardFeatureInfo | null;
  /** -1 when the player lacks it, 0 when it stays, else the second in which it is over. */
  time: number;
  /** Whether the hero wears it. */
  used: boolean;
}

/** Seconds that are left of a skin for a time. */
export function restOf({ time }: HeroSkin): number {
  return time - MyLogicData.data.serverNow;
}

/** Whether the player has it now. */
export function isOpen(skin: HeroSkin): boolean {
  const { row, time } = skin;
  return !row || (row.time ? restOf(skin) > 0 : time >= 0);
}
