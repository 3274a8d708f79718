import { TabNav } from '#src/game/bry/render/sysTools/comp/TabNav';
import { SysRef } from '../../SysRef';
import { ClanCmd } from './ClanCmd';
import { ClanCreatePanel } from './ClanCreatePanel';
import { ClanFinderPanel, flipApplication } from './ClanFinderPanel';
import { ClanSearchPanel } from './ClanSearchPanel';
import { MyClanData } from './MyClanData';

/** The clans that the player can join. */
export class ClanListPanel extends ClanFinderPanel {
  protected override readonly title = '家族列表';

  /** Whether the window is there, on any of its pages. */
  static get isShown(): boolean {
    return Boolean(ClanListPanel.getMe().sharedView?.stage);
  }

  static closeFinder(): void {
    for (const page of [ClanListPanel.getMe(), ClanCreatePanel.getMe(), ClanSearchPanel.getMe()]) {
      page.closeMe();
    }
  }

  override initManager(): void {
    this.hear(ClanCmd.RET_CLAN_LIST, this.showClans);
    this.hear(ClanCmd.UPDATE_CLAN_LIST_ITEM, ({ ClanId }) => {
      if (this.view) flipApplication(this.view.listGuild, ClanId);
    });
    const pages = [this, ClanCreatePanel.getMe(), ClanSearchPanel.getMe()];
    for (const [tab, box] of ['boxList', 'boxCreate', 'boxSearch'].entries()) {
      TabNav.addCoInfo('tabCreateGuild', tab, pages[tab]!, box);
    }
  }

  override initPanel(): void {
    super.initPanel();
    const { cNotFullMem } = this.view;
    cNotFullMem.on('click', this, this.askForClans);
    this.view.on('undisplay', this, () => {
      cNotFullMem.selected = false;
    });
  }

  /** The clan may have come while the window was loading. */
  override afterOpen(): void {
    super.afterOpen();
    if (MyClanData.ClanDB) {
      this.closeMe();
      SysRef.clanManager.openMe();
    } else this.askForClans();
  }

  private askForClans(): void {
    const { selected: notFull } = this.view.cNotFullMem;
    if (this.isOpen) this.sendRpcNotice(ClanCmd.REQ_CLAN_LIST, { notFull });
  }

  private showClans({ ClanMsg }: netData.stCertSendClan2Player): void {
    if (!this.view) return;
    this.view.listGuild.array = ClanMsg;
    this.view.labNoGuildTip1.visible = ClanMsg.length === 0;
  }
}
