import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { guildjiangliUI } from '#src/gamePlay/ui/clan/guildjiangliUI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';

/** What every activity level brings. */
export class ClanActRwdPanel extends ManagerBase<guildjiangliUI> {
  constructor() {
    super(guildjiangliUI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ friend: SysRef.clanTaskManager });
    this.view.listRwd.array = TplTable.getTbl(TplType.CLAN_ACT_UP).getTplUnits();
  }
}
