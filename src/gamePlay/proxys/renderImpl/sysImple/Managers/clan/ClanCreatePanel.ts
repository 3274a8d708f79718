import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { PfApi } from '#src/pf/PfApi';
import { ClanCmd } from './ClanCmd';
import { ClanFinderPanel } from './ClanFinderPanel';
import { chosenJoin, limitClanName, offerJoinChoices } from './clanChoices';

const longestDeclaration = 200;

/** Founds a clan. */
export class ClanCreatePanel extends ClanFinderPanel {
  protected override readonly title = '创建家族';

  /** What was typed stays until the window has been closed. */
  private begun = false;

  override initPanel(): void {
    super.initPanel();
    const { view } = this;
    limitClanName(view.iName);
    view.iNotice.maxChars = longestDeclaration;
    view.btnCreate.label = `${this.row?.reqYB ?? 0}元宝创建家族`;
    offerJoinChoices(view);
    this.reset();
    view.on('undisplay', this, this.reset);
    this.onClick({ btnCreate: this.found });
  }

  override afterOpen(): void {
    super.afterOpen();
    if (this.begun) return;
    this.begun = true;
    const samples = this.row?.notice.split('|') ?? [];
    this.view.iNotice.text = samples[Math.floor(Math.random() * samples.length)] ?? '';
  }

  private get row() {
    return TplTable.getTbl(TplType.CLAN).getTplInfo(1);
  }

  private reset(): void {
    const { iName, iNotice, boxVerify, boxLevel, boxCP } = this.view;
    this.begun = false;
    iName.text = iNotice.text = '';
    boxVerify.selectedIndex = boxLevel.selectedIndex = boxCP.selectedIndex = 0;
  }

  private found(): void {
    const szClanName = this.view.iName.text;
    const szNotice = this.view.iNotice.text;
    const {
      approval: bAuto,
      level: levLimit = 0,
      power: scoreValLimit = 0,
    } = chosenJoin(this.view);
    PfApi.getMe().checkContentSensitive(szClanName, (sensitive) => {
      if (sensitive) {
        SendMsgTools.message('名称中含有敏感词');
        return;
      }
      const clan = { szClanName, szNotice, clanLev: 1, dwClanId: 0 };
      this.sendRpcNotice(ClanCmd.REQ_CLAN_CREATE, { ...clan, levLimit, scoreValLimit, bAuto });
    });
  }
}
