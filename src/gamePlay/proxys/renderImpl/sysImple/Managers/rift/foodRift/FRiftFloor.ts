import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Card } from '../../card/cardBase/Card';
import { CardTool } from '../../card/cardBase/CardTool';
import type { FRiftInfo } from './FRiftTpl';

/** A guard or the boss of a floor. */
export interface Foe {
  id: number;
  card: Card;
  borderRes: string;
  power: number;
  /** Ten-thousandths of its life; 0 or less for the dead. */
  life: number;
}

/** One floor of the dreamland with those who watch over it. */
export class FRiftFloor {
  readonly guards: readonly Foe[];
  readonly boss: Foe;

  constructor(readonly row: FRiftInfo) {
    const ordered = StrTools.splitAsInts(row.subInfo).sort(([, a = 0], [, b = 0]) => a - b);
    const ids = [...ordered.map(([id = 0]) => id), row.bossID[0] ?? 0];
    const foes = ids.map((id, index) => ({
      id,
      life: 10_000,
      borderRes: row.borderRes[index] ?? '',
      card: CardTool.genCard(id),
      power: TplTable.getTbl(TplType.MONSTER).getTplInfo(id)?.cp ?? 0,
    }));
    this.guards = foes.slice(0, -1);
    this.boss = foes.at(-1)!;
  }

  /** The guards, then the boss. */
  get foes(): readonly Foe[] {
    return [...this.guards, this.boss];
  }

  get allSubDead(): boolean {
    return this.guards.every(isDead);
  }

  get bossDead(): boolean {
    return isDead(this.boss);
  }

  /** Who can be fought, or driven away: the boss waits for the guards to fall. */
  get reachable(): readonly Foe[] {
    const guards = this.guards.filter((foe) => !isDead(foe));
    return guards.length > 0 || this.bossDead ? guards : [this.boss];
  }

  /** A monster that is no guard here is the boss. */
  update(monsters: readonly netData.stBaseItemInfo[]): void {
    for (const { itemid, itemcount } of monsters) {
      const foe = this.guards.find(({ id }) => id === itemid) ?? this.boss;
      foe.life = itemcount;
    }
  }
}

export const isDead = ({ life }: Foe) => life <= 0;
