import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { PK4UI } from '#src/gamePlay/ui/arena/PK4UI';
import { SysRef } from '../../SysRef';
import { TipsBase } from '../tips/TipsBase';
import type { Rival } from './rivals';
import { showBorder } from './robots';

/** A rival of the ladder with his line-up, to be challenged. */
export class RivalPartnerPanel extends TipsBase<Rival, PK4UI> {
  constructor() {
    super(PK4UI, 'pk.json', false);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    view.boxOper.visible = false;
    view.labScoreName.text = '排名';
    view.btnCha.label = '挑 战';
    view.btnCha.pos(view.width / 2, 664);
    this.onClick({
      btnCha: () => SysRef.ladderManager.challenge(this._info),
    });
  }

  override renderInfo(): void {
    const { view, _info: rival } = this;
    const { entry, robot, name } = rival;
    view.imgHead.resID = rival.head;
    showBorder(view.imgBorder, entry.headframeid, robot);
    view.labName.text = entry.botid ? name : SysRef.othersManager.getPlatformName(name);
    view.labClan.text = entry.clanname || '暂无';
    view.labLev.text = rival.lev;
    view.labCP.text = StrTools.getShortStr(rival.power);
    view.labScore.text = entry.rank + 1;
    view.labFormat.text = '天梯阵容';
    view.listCard.array = rival.heroes;
  }
}
