import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { GrowthGiftInfo } from './GrowthGiftTpl';

/** A part of a pack: one half is free, the other is sold. */
export interface GrowthPart {
  info: GrowthGiftInfo;
  /** False until the player has come so far. */
  open: boolean;
  taken: boolean;
  bought: boolean;
  /** The second in which the pack ends. */
  ends: number;
}

/** A hero's pack, as the server tells it. */
export class GrowthPack {
  constructor(
    private readonly rows: readonly GrowthGiftInfo[],
    private readonly state: netData.stSendHeroPacksInfo,
  ) {}

  /** The number of the pack. */
  get id(): number {
    return this.state.heroid;
  }

  get ends(): number {
    return this.state.endtime;
  }

  get heroId(): number {
    return this.rows.at(-1)!.heroId;
  }

  /** Something free waits for the player. */
  get dot(): boolean {
    return this.parts.some(({ open, taken }) => open && !taken);
  }

  /** In their order, but with those that are used up at the end. */
  get parts(): GrowthPart[] {
    const { bitlog, bitlogrecharge, nmaxorder, endtime } = this.state;
    const parts = this.rows.map((info) => ({
      info,
      open: info.subIdx <= nmaxorder,
      taken: BitTools.getBit(bitlog, info.subIdx) === 1,
      bought: BitTools.getBit(bitlogrecharge, info.subIdx) === 1,
      ends: endtime,
    }));
    const rank = ({ open, taken, bought }: GrowthPart) => (!open ? 1 : taken && bought ? 2 : 0);
    return parts.sort((a, b) => rank(a) - rank(b) || a.info.subIdx - b.info.subIdx);
  }
}

/** The packs that have not ended. What the tables do not know is left out. */
export function livePacks(
  rows: readonly GrowthGiftInfo[],
  states: readonly netData.stSendHeroPacksInfo[],
  now: number,
): GrowthPack[] {
  return states.flatMap((state) => {
    const own = rows.filter(({ serType }) => serType === state.heroid);
    return own.length > 0 && state.endtime > now ? [new GrowthPack(own, state)] : [];
  });
}
