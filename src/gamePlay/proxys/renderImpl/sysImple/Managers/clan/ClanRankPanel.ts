import { guild4UI } from '#src/gamePlay/ui/clan/guild4UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ClanCmd } from './ClanCmd';

/** All clans, by their strength. */
export class ClanRankPanel extends ManagerBase<guild4UI> {
  private clans: readonly netData.stClanSynopsis[] = [];

  constructor() {
    super(guild4UI, 'guild.json');
  }

  override initManager(): void {
    this.hear(ClanCmd.RET_RANK_LIST, ({ infos }) => {
      this.clans = infos;
      this.renderList();
    });
  }

  override initPanel(): void {
    this.place({ friend: SysRef.clanManager });
    this.renderList();
  }

  override afterOpen(): void {
    this.sendRpcNotice(ClanCmd.REQ_CLAN_LIST, { notFull: false });
  }

  private renderList(): void {
    if (!this.view) return;
    this.view.listClan.array = this.clans.map((clan, index) => ({ ...clan, rank: index + 1 }));
  }
}
