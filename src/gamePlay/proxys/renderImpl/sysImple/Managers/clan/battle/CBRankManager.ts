import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { guildwar1UI } from '#src/gamePlay/ui/clan/guildwar1UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { MyClanData } from '../MyClanData';
import { CBInfoType } from './CBInfoType';
import { ClanBattleCmd } from './ClanBattleCmd';

const clanTab = 0;

/** The ranks of the war: clans by their points, and players by their merit. */
export class CBRankManager extends ManagerBase<guildwar1UI> {
  constructor() {
    super(guildwar1UI, 'guildWar.json');
  }

  override initManager(): void {
    this.hear(ClanBattleCmd.UPDATE_CLAN_RANK, (answer) => {
      if (!this.view) return;
      const { listClan, boxMyClanRankInfo } = this.view;
      const { all, own } = ranked(answer, MyClanData.ClanName);
      listClan.array = all;
      boxMyClanRankInfo.dataSource = own;
    });
    this.hear(ClanBattleCmd.UPDATE_PLAYER_RANK, (answer) => {
      if (!this.view) return;
      const { listPlayer, boxMyRankInfo } = this.view;
      const { all, own } = ranked(answer, LoginInfo.loginRole);
      listPlayer.array = all;
      boxMyRankInfo.dataSource = own;
    });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.tabRankType.selectedIndex = clanTab;
    this.view.tabRankType.on('change', this, this.typeChange);
  }

  override afterOpen(): void {
    this.typeChange();
  }

  typeChange(): void {
    const { tabRankType, boxClanList, boxPlayerList } = this.view;
    const showsClans = tabRankType.selectedIndex === clanTab;
    boxClanList.visible = showsClans;
    boxPlayerList.visible = !showsClans;
    const kind = showsClans ? CBInfoType.CLAN_RANK : CBInfoType.PLAYER_RANK;
    SysRef.clanBattleManager.reqUIInfo(kind);
  }
}

interface Answer<R> {
  ranks: R[];
  myInfo: R | null;
}

/** Numbers the rows; the own record has the place of its name, 0 for none. */
function ranked<R extends { szName: string }>({ ranks, myInfo }: Answer<R>, name: string) {
  const all = ranks.map((row, index) => ({ ...row, rank: index + 1 }));
  const rank = all.findLast(({ szName }) => szName === name)?.rank ?? 0;
  return { all, own: myInfo && { ...myInfo, rank } };
}
