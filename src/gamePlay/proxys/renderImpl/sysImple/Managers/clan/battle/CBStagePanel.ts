import { timer } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { guildwar2UI } from '#src/gamePlay/ui/clan/guildwar2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { restText } from './seasonTexts';

/** The stages of a season, with what they bring to all members. */
export class CBStagePanel extends ManagerBase<guildwar2UI> {
  constructor() {
    super(guildwar2UI, 'guildWar.json');
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.listStageRwd.array = [...SysRef.clanBattleManager.stageTplArr];
  }

  override afterOpen(): void {
    this.renderRest();
    timer.frameLoop(1, this, this.renderRest);
  }

  override afterClose(): void {
    timer.clear(this, this.renderRest);
  }

  private renderRest(): void {
    const summary = SysRef.clanBattleManager.sumInfo;
    this.view.labRestT.text = summary ? restText(summary, MyLogicData.data.serverNow) : '';
  }
}
