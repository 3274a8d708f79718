import { guildwar5UI } from '#src/gamePlay/ui/clan/guildwar5UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { CBInfoType } from './CBInfoType';
import { ClanBattleCmd } from './ClanBattleCmd';

/** The clans that have won past seasons. */
export class CBTopListPanel extends ManagerBase<guildwar5UI> {
  constructor() {
    super(guildwar5UI, 'guildWar.json');
  }

  override initManager(): void {
    this.hear(ClanBattleCmd.UPDATE_TOP_LIST, ({ infos }) => {
      if (!this.view) return;
      const { listClan, imgNull } = this.view;
      listClan.array = infos;
      listClan.scrollTo(infos.length - 1);
      imgNull.visible = infos.length === 0;
    });
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    SysRef.clanBattleManager.reqUIInfo(CBInfoType.TOP_LIST);
  }
}
