import { guildwar4UI } from '#src/gamePlay/ui/clan/guildwar4UI';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { ManagerBase } from '../../ManagerBase';

/** What the best clan and the best player of a season get. */
export class CBTopRwdPanel extends ManagerBase<guildwar4UI> {
  constructor() {
    super(guildwar4UI, 'guildWar.json');
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    const [first] = SysRef.clanBattleManager.stageTplArr;
    view.listClanRwd.array = ItemTool.splitAsItems(first?.topClanRwd ?? '');
    view.listPlayerRwd.array = ItemTool.splitAsItems(first?.topPlayerRwd ?? '');
  }
}
