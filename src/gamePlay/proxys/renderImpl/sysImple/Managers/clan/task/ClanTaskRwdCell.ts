import type { List, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../../item/ItemTool';
import type { ClanActUpInfo } from './ClanActUpTpl';

/** An activity level and what it brings. */
export class ClanTaskRwdCell extends Cell<ClanActUpInfo, { desc: RichLabel; listRwd: List }> {
  protected override showRecord({ lev, rwds }: ClanActUpInfo): void {
    const { desc, listRwd } = this.controls;
    desc.innerHTML =
      RTTool.cStr('活跃到达', HTMLColor.NORMAL_BROWN) +
      RTTool.cStr(lev, textColor.good) +
      RTTool.cStr('级领取', HTMLColor.NORMAL_BROWN);
    listRwd.array = ItemTool.splitAsItems(rwds);
  }
}
