import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { ClanCmd } from './ClanCmd';
import { ClanFinderPanel, flipApplication } from './ClanFinderPanel';
import { limitClanName } from './clanChoices';

/** Finds clans by their names. */
export class ClanSearchPanel extends ClanFinderPanel {
  protected override readonly title = '家族查找';

  override initManager(): void {
    this.hear(ClanCmd.RET_SEARCH_CLAN, this.showFound);
    this.hear(ClanCmd.UPDATE_CLAN_LIST_ITEM, ({ ClanId }) => {
      if (this.view) flipApplication(this.view.listGuild1, ClanId);
    });
  }

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    limitClanName(view.iSearch);
    this.showForm(true);
    view.on('undisplay', this, () => {
      view.iSearch.text = '';
    });
    this.onClick({ btnSearch: this.search, btnBack2Search: () => this.showForm(true) });
  }

  private search(): void {
    const keystring = this.view.iSearch.text;
    if (!keystring) {
      SendMsgTools.message('公会名不能为空');
      return;
    }
    this.sendRpcNotice(ClanCmd.REQ_SEARCH_CLAN, { keystring });
    this.showForm(false);
  }

  private showForm(form: boolean): void {
    this.view.boxSearchOper.visible = form;
    this.view.boxSearchRet.visible = !form;
  }

  private showFound({ infos }: netData.stFindClanByKeyRet): void {
    if (!this.view) return;
    this.view.listGuild1.array = infos;
    this.view.labNoGuildTip.visible = infos.length === 0;
  }
}
