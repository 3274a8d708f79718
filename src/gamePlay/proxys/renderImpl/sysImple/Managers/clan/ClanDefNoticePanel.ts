import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { guild11UI } from '#src/gamePlay/ui/clan/guild11UI';
import { PfApi } from '#src/pf/PfApi';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { ClanCmd } from './ClanCmd';
import { MyClanData } from './MyClanData';
import { noticeText } from './noticeText';

/** Lets officers write the clan's notice. */
export class ClanDefNoticePanel extends ManagerBase<guild11UI> {
  /** The notice before. */
  private before = '';

  constructor() {
    super(guild11UI, 'guild.json');
  }

  override initPanel(): void {
    this.place({ friend: SysRef.clanManager });
    this.view.inputMsg.on('input', this, this.showLength);
    this.onClick({
      btnCancel: this.closeMe,
      btnEnter: this.publish,
    });
  }

  override afterOpen(): void {
    this.before = noticeText(MyClanData.ClanDB?.szNotice);
    this.view.inputMsg.text = this.before;
    this.showLength();
  }

  private showLength(): void {
    const { inputMsg, labNum } = this.view;
    labNum.text = `(${[...inputMsg.text].length}/${inputMsg.maxChars})`;
  }

  private publish(): void {
    const { text } = this.view.inputMsg;
    if (text === this.before) {
      SendMsgTools.message('公告内容无改动');
      return;
    }
    PfApi.getMe().checkContentSensitive(text, (sensitive) => {
      if (sensitive) SendMsgTools.message('内容包含敏感词');
      else {
        const szNotice = StrTools.replaceEscape(text);
        this.sendRpcNotice(ClanCmd.REQ_CLAN_NOTICE_DEF, { szNotice });
      }
    });
  }
}
