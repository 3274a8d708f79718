import type { Label, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ItemTool } from '../../item/ItemTool';
import type { IconGridNameCell } from '../../Others/runtime/IconGridNameCell';
import { KRLevRwdPanel } from './KRLevRwdPanel';
import type { KRLevInfo } from './KRLevTpl';

interface Controls {
  imgLev: IconApe;
  labLevName: Label;
  labNone: Label;
  listRwd: List<IconGridNameCell>;
}

/** A tier with its rewards of the selected kind. */
export class KRLevRwdCell extends Cell<KRLevInfo, Controls> {
  protected override showRecord({ icon, name, levRwdStr, seasonRwd }: KRLevInfo): void {
    const { imgLev, labLevName, labNone, listRwd } = this.controls;
    imgLev.resID = icon;
    labLevName.text = name;
    const rewards = KRLevRwdPanel.getMe().showType === 0 ? levRwdStr : seasonRwd;
    listRwd.array = ItemTool.splitAsItems(rewards);
    labNone.visible = listRwd.array.length === 0;
  }
}
