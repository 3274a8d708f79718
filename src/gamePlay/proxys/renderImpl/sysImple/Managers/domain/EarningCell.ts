import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';

export interface Earning {
  item: ItemRecord;
  /** What follows the count, such as "/分". */
  unit: string;
}

export function perMinute(items: readonly ItemRecord[]): Earning[] {
  return items.map((item) => ({ item, unit: '/分' }));
}

/** A currency or an item with how much of it a territory earns. */
export class EarningCell extends Cell<Earning, { imgIcon: IconApe; labCount: Label }> {
  protected override showRecord({ item, unit }: Earning): void {
    const { imgIcon, labCount } = this.controls;
    imgIcon.resID = iconFile(item.baseInfo);
    labCount.text = StrTools.getCurrencyStr(item.dwCount ?? 0) + unit;
  }
}
