import type { List, RichLabel } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ItemTool } from '../../item/ItemTool';
import type { ClanActUpInfo } from './ClanActUpTpl';

/** An activity level and what it brings. */
export class ClanTaskRwdCell extends Cell<ClanActUpInfo, { desc: RichLabel; listRwd: List }> {
  protected override showRecord({ lev, rwds }: ClanActUpInfo): void {
    const { desc, listRwd } = this.controls;
    desc.innerHTML =
      RTTool.cStr('活跃到达', '#5d3518') +
      RTTool.cStr(lev, textColor.good) +
      RTTool.cStr('级领取', '#5d3518');
    listRwd.array = ItemTool.splitAsItems(rwds);
  }
}
