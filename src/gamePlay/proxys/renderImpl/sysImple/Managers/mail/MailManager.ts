import { timer } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { youjianUI } from '#src/gamePlay/ui/mail/youjianUI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { MailCmd } from './MailCmd';
import { MailPanel } from './MailPanel';
import { timeLeft } from './mailTimes';

type Mail = netData.stMailSummary;

/** Results that change the list. */
const taken = 12;
const thrownAway = 18;

const sweepEvery = 1000;

/** The main screen shows the first count a little later than all else. */
const firstCountAfter = 1500;

/** The list of letters. */
export class MailManager extends ManagerBase<youjianUI> {
  /** The most that counts show. */
  private static readonly MAXCNT = 50;

  /** Those that wait first, then the newest. */
  private _mailArr: Mail[] = [];

  /** Letters that have come since the last list. */
  private _addMailCnt = 0;
  private _first = true;

  /** The letters that were read are being thrown away. */
  private _isAllDel = false;

  constructor() {
    super(youjianUI, 'youjian.json');
  }

  override initManager(): void {
    this.hear(MailCmd.RET_MAIL_LIST, this.takeList);
    this.hear(MailCmd.RET_MAIL_INFO, this.takeLetter);
    this.hear(MailCmd.MSG_NEW_MAIL, this.newMail);
    SendMsgTools.addOperMsgHandler(MailCmd.RESULT, (_code, result) => this.handleResult(result));
  }

  override initPanel(): void {
    this.view.listMail.on('change', this, this.readSelected);
    this.onClick({
      btnReturn: this.closeMe,
      btnGet: this.takeAll,
      btnDel: this.throwReadAway,
    });
  }

  override afterOpen(): void {
    this.render();
    this.view.listMail.scrollTo(0);
    this.sendRpcNotice(MailCmd.REQ_MAIL_LIST);
    timer.loop(sweepEvery, this, this.sweep);
  }

  override afterClose(): void {
    timer.clear(this, this.sweep);
    this.checkCount();
  }

  // ---- what the server tells ----

  private takeList({ mails }: netData.stMailQueryRet): void {
    this._mailArr = mails;
    this._addMailCnt = 0;
    this.changed();
  }

  private takeLetter({ MailDetail: letter }: netData.stMailQueryDetailRet): void {
    if (!letter) return;
    MailPanel.getMe().showDetail(letter);
    const mail = this._mailArr.find(({ dwMailID }) => dwMailID === letter.dwMailID);
    if (mail) mail.boRead = letter.boRead;
    this.changed();
  }

  private newMail({ newmails }: netData.stMailGetNewMail): void {
    this._addMailCnt += newmails;
    this.checkCount();
    if (this.isOpen) this.sendRpcNotice(MailCmd.REQ_MAIL_LIST);
  }

  private handleResult(result: number): void {
    const readGone = this._isAllDel;
    this._isAllDel = false;
    if (result !== taken && result !== thrownAway) return;
    if (readGone && this._mailArr.every(({ boRead }) => boRead)) this.closeMe();
    // The letter asks for the list when it closes.
    const letter = MailPanel.getMe();
    if (letter.isOpen) letter.closeMe();
    else this.sendRpcNotice(MailCmd.REQ_MAIL_LIST);
  }

  // ---- the list ----

  private changed(): void {
    this._mailArr.sort((a, b) => Number(a.boRead) - Number(b.boRead) || b.tSendTime - a.tSendTime);
    if (this.isOpen) this.render();
    this.checkCount();
  }

  private render(): void {
    const { listMail, labMailCnt, btnGet, btnDel, imgNothing } = this.view;
    const { length } = this._mailArr;
    listMail.array = this._mailArr;
    labMailCnt.text = Math.min(length, MailManager.MAXCNT);
    btnGet.disabled = length === 0;
    btnDel.disabled = !this._mailArr.some(({ boRead }) => boRead);
    imgNothing.visible = length === 0;
  }

  /** Letters are thrown away when their time is over; the times of the others go on. */
  private sweep(): void {
    const left = this._mailArr.filter((mail) => timeLeft(mail) >= 0);
    if (left.length < this._mailArr.length) {
      this._mailArr = left;
      this.render();
    } else this.view.listMail.refresh();
  }

  private readSelected(): void {
    const { listMail } = this.view;
    const mail = this._mailArr[listMail.selectedIndex];
    if (!mail) return;
    // The same letter can be tapped again.
    listMail.selectedIndex = -1;
    this.sendRpcNotice(MailCmd.REQ_MAIL_INFO, { dwMailID: mail.dwMailID });
  }

  /** That empties the mailbox: a letter without items that nobody has read is worth a question. */
  private takeAll(): void {
    const take = () => this.sendRpcNotice(MailCmd.REQ_GET_ALLMAIL, {});
    const losesWords = this._mailArr.some(({ boRead, boAccessory }) => !boRead && !boAccessory);
    if (losesWords) MessageBox.showMsg('领取后邮箱将被清空，未读的信件也会删除，是否继续？', take);
    else take();
  }

  private throwReadAway(): void {
    if (this._mailArr.some(({ boRead, boAccessory }) => boRead && boAccessory)) {
      SendMsgTools.message('还有附件未领取,不可删除');
      return;
    }
    const forget = () => {
      this._isAllDel = false;
    };
    if (this.sendRpcNotice(MailCmd.DEL_READ_MAIL, {}, forget)) this._isAllDel = true;
  }

  // ---- the count on the main screen ----

  private checkCount(): void {
    if (this._first) timer.once(firstCountAfter, this, this.showCount);
    else this.showCount();
    this._first = false;
  }

  private showCount(): void {
    const waiting = this._mailArr.filter(({ boRead, boAccessory }) => !boRead || boAccessory);
    const count = Math.min(waiting.length + this._addMailCnt, MailManager.MAXCNT);
    SysRef.actEntranceManager.refreshMailTip(count, count > 0);
  }
}
