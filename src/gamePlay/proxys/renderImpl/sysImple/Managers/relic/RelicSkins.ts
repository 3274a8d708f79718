import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { AttrType } from '../attr/AttrType';
import type { RelicFashionInfo } from './RelicFashionTpl';

/** A skin with what the server knows of it; that is nothing until the player has done something. */
export interface RelicSkin {
  tpl: RelicFashionInfo;
  ins: netData.stGodWeaponFeature | null;
}

/** The skins of relics, in the order of their table. */
export class RelicSkins {
  readonly all: readonly RelicSkin[] = TplTable.getTbl(TplType.RELIC_FASHION)
    .getTplUnits()
    .map((tpl) => ({ tpl, ins: null }));

  take(infos: readonly netData.stGodWeaponFeature[]): void {
    for (const ins of infos) {
      const skin = this.all.find(({ tpl }) => tpl.id === ins.nId);
      if (skin) skin.ins = ins;
    }
  }

  /** What all skins of the player add, by attribute. */
  get attrs(): AttrEntry[] {
    const sum: AttrEntry[] = [];
    for (const { tpl } of this.all.filter(isActive)) AttrType.addAttrs(sum, tpl.attr);
    return sum;
  }
}

export function isActive({ tpl, ins }: RelicSkin): boolean {
  if (!ins || (tpl.avT && restOf(ins) <= 0)) return false;
  return !!tpl.actByItem || tpl.reqTask.every((_, order) => (ins.nTask >> order) & 1);
}

/** Seconds until the skin ends. */
export function restOf({ dwTimesec }: netData.stGodWeaponFeature): number {
  return dwTimesec - ModelRoot.data.serverNow;
}
