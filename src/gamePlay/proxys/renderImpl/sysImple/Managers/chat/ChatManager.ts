import { looseEquals, numbered, timer } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { talkUI } from '#src/gamePlay/ui/chat/talkUI';
import { PfApi } from '#src/pf/PfApi';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { waysBack } from '../combat/shared/waysBack';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { OperType } from '../video/OperType';
import { ChatCfgTpl } from './ChatCfgTpl';
import { ChatChannels } from './ChatChannels';
import {
  type ChatLine,
  heardLine,
  isOfficial,
  madeLine,
  messageOf,
  type OwnLine,
} from './ChatLine';
import { ChatSpecialType } from './ChatSpecialType';
import { ChatType } from './ChatType';
import { CityChatTpl } from './CityChatTpl';
import { openChatDoors } from './chatDoors';
import { ChatCmd } from './cmd/ChatCmd';
import { LineFlow } from './LineFlow';
import { OperTipTpl } from './OperTipTpl';
import { type PMTarget, PMTargets } from './PMTargets';
import { spokenText } from './spokenText';

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    /** Adds a line to the chat that the client has made. */
    [ChatCmd.ADD_NOTICE_CHAT]: { notice: OwnLine };
  }
}

const { WORLD, PRIVATE, GUILD, CITY, CS, SYS_BOX } = ChatType;

/** The channels of the tabs. */
const tabs: readonly number[] = [SYS_BOX, WORLD, CITY, PRIVATE, GUILD, CS];

/** Lines of these types float over the screen and are not kept. */
const floating: readonly number[] = [
  ChatType.SYSTEM_SINGLE,
  ChatType.SYSTEM_FLY,
  ChatType.OPER_FLY,
];

/** Milliseconds between two drawings of new lines, however many come. */
const drawEvery = 100;
const dotEvery = 500;

/** The chat window and what is said in it; brings the texts for the results of requests too. */
export class ChatManager extends ManagerBase<talkUI> {
  private readonly channels = new ChatChannels();
  private readonly partners = new PMTargets((id) => this.isMe(id));

  /** The newest portraits of other players, by their ids. */
  private readonly heads = new Map<string, number>();

  /** The channel on the screen; none while the window is closed. */
  private shown: number | null = null;

  /** The partner whose talk is on the screen. */
  private partner: PMTarget | null = null;

  /** What the next opening shows. */
  private nextType = WORLD;
  private nextPartner: netData.Id | null = null;

  /** The player's words that are being checked. */
  private checked: string | null = null;

  /** Lines have come for what is on the screen. */
  private news = false;

  // Made in `initPanel`.
  private flow: LineFlow | null = null;
  private talk: LineFlow | null = null;

  constructor() {
    super(talkUI, 'talk.json');
  }

  override initManager(): void {
    openChatDoors();
    this.registerTplParser(TplType.OPER_TIP, OperTipTpl);
    this.registerTplParser(TplType.CHAT_CFG, ChatCfgTpl);
    this.registerTplParser(TplType.CITY, CityChatTpl);
    this.hear(ChatCmd.MSG_CHAT_INFO, this.hearLine);
    this.hear(ChatCmd.MSG_CS_CACHE, this.hearLines);
    this.onCall(ChatCmd.ADD_NOTICE_CHAT, this.addNotice);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.refreshInput);
    waysBack.set(OperType.CHAT, () => this.openMe());
    timer.loop(dotEvery, this, this.checkTip);
  }

  // ---- for other screens ----

  /** The partners of private talks. */
  get pmTargets(): readonly PMTarget[] {
    return this.partners.list;
  }

  get pmUnread(): number {
    return this.partners.unread;
  }

  openWithType(chatType: number): void {
    this.nextType = chatType;
    this.openMe();
  }

  /** Opens the talk with a partner, whom the caller has added. */
  open4PM(onlyId: netData.Id): void {
    this.nextPartner = onlyId;
    this.openMe();
  }

  checkAddPMTarget(target: Omit<PMTarget, 'unread'>): void {
    this.partners.add(Object.assign(target, { unread: 0 }));
    this.news ||= this.shown === PRIVATE;
  }

  /** What was said stays, for the case that the partner comes back. */
  checkDelPMTarget(onlyId: netData.Id): void {
    this.partners.remove(onlyId);
    this.news ||= this.shown === PRIVATE;
  }

  /** Whether the player's level lets him speak on a channel; with `tip` he is told when not. */
  checkChannel(chatType: number, tip = false): boolean {
    const { reqLev = 0, typeName } = TplTable.getTbl(TplType.CHAT_CFG).getTplInfo(chatType) ?? {};
    const locked = MyLogicData.getLevel() < reqLev;
    if (locked && tip) SendMsgTools.message(`${typeName}${reqLev}级开启`);
    return !locked;
  }

  /** Says a line that shares something, and opens the channel on which it stands. */
  share(line: OwnLine): void {
    const { btChatType, dwDestOnlyId = 0 } = line;
    if (!this.checkChannel(btChatType, true)) return;
    this.sendRpcNotice(ChatCmd.MSG_CHAT_INFO, messageOf(line));
    if (btChatType === PRIVATE) this.open4PM(dwDestOnlyId);
    else this.openWithType(btChatType);
  }

  /** Adds a line that the client has made as if it had been received. */
  sendMsg(line: OwnLine): void {
    this.pushMsg2Type(madeLine(line));
  }

  /** The newest portrait of a speaker or of a partner, 0 for none. */
  getHead(record: ChatLine | PMTarget): number {
    const id = 'dwOnlyId' in record ? record.dwOnlyId : record.dwSrcOnlyId;
    if (this.isMe(id)) return MyLogicData.role.feature?.head ?? 0;
    return this.heads.get(String(id)) ?? 0;
  }

  isMe(id: netData.Id): boolean {
    return looseEquals(id, MyLogicData.data.OnlyId);
  }

  // ---- lines come ----

  private hearLine(message: netData.stCretChat): void {
    const shared = message.chatspecialtype === ChatSpecialType.RECORD_SHARE;
    if (shared && this.isMe(message.dwSrcOnlyId)) {
      SendMsgTools.message('分享成功，可以到对应频道查看录像。');
    }
    this.pushMsg2Type(heardLine(message));
  }

  /** What was said before; after a reconnection the player has read most of it. */
  private hearLines({ chatmsgs }: netData.pbSendChatCacheToPlayer): void {
    const lines = chatmsgs.map(heardLine).filter((line) => !this.channels.has(line));
    for (const line of lines) this.pushMsg2Type(line);
  }

  /** Texts for dark grounds have a green that is too light for paper. */
  private addNotice({ notice }: { notice: OwnLine }): void {
    this.sendMsg({
      ...notice,
      szChatMsg: notice.szChatMsg.replace(HTMLColor.NORMAL_GREEN, HTMLColor.WORD_GREEN),
    });
  }

  private pushMsg2Type(line: ChatLine): void {
    this.updateHead(line);
    if (floating.includes(line.btChatType)) {
      SendMsgTools.message(line.szChatMsg);
      return;
    }
    const channel = ChatChannels.channelOf(line.btChatType);
    this.channels.add(line);
    if (channel === PRIVATE) this.countPrivate(this.partners.meet(line));
    else if (channel !== this.shown) this.channels.countUnread(channel);
    this.news ||= channel === this.shown;
  }

  private countPrivate(partner: PMTarget | undefined): void {
    const seen = this.shown === PRIVATE && partner === this.partner;
    if (partner && !seen) partner.unread++;
  }

  /** A player's newest portrait stands at all that he has said on the channel. */
  private updateHead(message: ChatLine): void {
    const { btChatType, dwSrcOnlyId, headId } = message;
    if (isOfficial(message) || looseEquals(dwSrcOnlyId, 0) || this.isMe(dwSrcOnlyId)) return;
    this.heads.set(String(dwSrcOnlyId), headId);
    for (const line of this.channels.linesOf(ChatChannels.channelOf(btChatType))) {
      if (looseEquals(line.dwSrcOnlyId, dwSrcOnlyId)) line.headId = headId;
    }
  }

  // ---- the window ----

  override initPanel(): void {
    const { view } = this;
    const { inputWords, tabType, listPMTargets } = view;
    this.onClick({ btnSend: this.checkSendMsg });
    inputWords
      .on('enter', this, this.checkSendMsg)
      .on('input', this, this.showTyped)
      .on('focus', this, this.showTyped)
      .on('blur', this, this.showTyped);
    tabType.on('change', this, this.onSelect);
    listPMTargets.on('change', this, this.pmTargetSelected);
    this.flow = new LineFlow(view.pMsg, view.boxMsg, layoutOf);
    this.talk = new LineFlow(view.pPMMsg, view.boxPMMsg, layoutOf);
  }

  override afterOpen(): void {
    this.showType = this.nextPartner === null ? this.nextType : PRIVATE;
    timer.loop(drawEvery, this, this.drawNews);
  }

  override afterClose(): void {
    timer.clear(this, this.drawNews);
    this.shown = null;
    this.checked = null;
    this.nextType = WORLD;
  }

  /** Switches to a channel, or to the world's where the player has no access. */
  set showType(chatType: number) {
    const { tabType } = this.view;
    const channel = accessible(chatType) ? chatType : WORLD;
    const index = tabs.indexOf(channel);
    if (tabType.selectedIndex === index) this.showChannel(channel);
    else tabType.selectedIndex = index;
  }

  private onSelect(): void {
    this.showType = tabs[this.view.tabType.selectedIndex]!;
  }

  private showChannel(channel: number): void {
    const { pMsg, imgChat, boxPM, listPMTargets } = this.view;
    const inPrivate = channel === PRIVATE;
    this.shown = channel;
    this.refreshInput();
    pMsg.visible = !inPrivate;
    imgChat.visible = !inPrivate;
    boxPM.visible = inPrivate;
    if (inPrivate) {
      this.partner = this.partners.find(this.nextPartner ?? 0) ?? null;
      this.nextPartner = null;
    }
    this.draw();
    (inPrivate ? this.talk : this.flow)!.showNewest();
    if (inPrivate) listPMTargets.scrollTo(listPMTargets.selectedIndex);
  }

  /** However many lines have come, they are drawn together. */
  private drawNews(): void {
    if (this.news) this.draw();
    else this.checkTabTip();
  }

  private draw(): void {
    this.news = false;
    if (this.shown === PRIVATE) this.drawPartners();
    else this.renderMsgOfType(this.shown!);
    this.checkTabTip();
  }

  private renderMsgOfType(channel: number): void {
    this.channels.read(channel);
    this.flow!.show(this.channels.linesOf(channel));
  }

  /** One of the partners is always selected, the first one if no other. */
  private drawPartners(): void {
    const { listPMTargets, imgContent } = this.view;
    const { list } = this.partners;
    if (!this.partner || !list.includes(this.partner)) this.partner = list[0] ?? null;
    imgContent.visible = list.length > 0;
    listPMTargets.array = list;
    listPMTargets.selectedIndex = this.partner ? list.indexOf(this.partner) : -1;
    this.drawTalk();
  }

  private pmTargetSelected(): void {
    const chosen = this.partners.list[this.view.listPMTargets.selectedIndex];
    if (!chosen || chosen === this.partner) return;
    this.partner = chosen;
    this.drawTalk();
  }

  private drawTalk(): void {
    const { partner } = this;
    this.talk!.show(partner ? this.getMsgOfPM(partner) : []);
    if (!partner?.unread) return;
    partner.unread = 0;
    this.view.listPMTargets.refresh();
  }

  private getMsgOfPM({ dwOnlyId }: PMTarget): ChatLine[] {
    return this.channels
      .linesOf(PRIVATE)
      .filter((line) =>
        [line.dwSrcOnlyId, line.dwDestOnlyId].some((id) => looseEquals(id, dwOnlyId)),
      );
  }

  // ---- speaking ----

  private checkSendMsg(): void {
    const { inputWords } = this.view;
    inputWords.focus = false;
    const words = inputWords.text;
    if (words === '' || words === this.checked) return;
    // The answer may come late, when the player is on another channel.
    const address = this.addressOfWords();
    this.checked = words;
    PfApi.getMe().checkContentSensitive(words, (sensitive) => {
      this.checked = null;
      if (sensitive) SendMsgTools.message('聊天内容含有敏感词');
      else this.sendMsg2Srv(words, address);
    });
  }

  /** To whom the player speaks; to nobody without a partner. */
  private addressOfWords(): Omit<OwnLine, 'szChatMsg'> | null {
    const { partner, shown } = this;
    const line = { btChatType: shown!, dwSrcOnlyId: MyLogicData.data.OnlyId };
    if (shown === CS) return { ...line, szName: LoginInfo.loginRole };
    if (shown !== PRIVATE) return line;
    return partner && { ...line, szTargetName: partner.szName, dwDestOnlyId: partner.dwOnlyId };
  }

  private sendMsg2Srv(words: string, address: Omit<OwnLine, 'szChatMsg'> | null): void {
    if (StrTools.hasBannedWords(words)) SendMsgTools.message('输入内容存在非法字符');
    const { inputWords } = this.view;
    // The player may be writing something else by now.
    if (inputWords.text === words) inputWords.text = '';
    if (!address) return;
    const text = spokenText(StrTools.filtBannedWords(words), limitOf(address.btChatType));
    this.sendRpcNotice(ChatCmd.MSG_CHAT_INFO, messageOf({ ...address, szChatMsg: text }));
  }

  /** Says whether the player may speak here, and what it costs. */
  private refreshInput(): void {
    if (!this.view || this.shown === null) return;
    const { imgBan, boxSend, boxCost, labCsNum, inputWords, btnSend } = this.view;
    const banned = this.shown === SYS_BOX;
    const level = levelFor(this.shown);
    const mute = MyLogicData.getLevel() < level;
    const { reqGold = 0 } = TplTable.getTbl(TplType.CHAT_CFG).getTplInfo(this.shown) ?? {};
    imgBan.visible = banned;
    boxSend.visible = !banned;
    boxCost.visible = !banned && reqGold > 0;
    labCsNum.text = reqGold;
    inputWords.prompt = mute ? `角色达到${level}级后可开启发言功能 ` : '请在此输入内容...';
    inputWords.editable = !mute;
    inputWords.maxChars = limitOf(this.shown);
    btnSend.disabled = mute;
  }

  /** The keyboard of a phone can cover the field. */
  private showTyped(): void {
    const { imgInput, textInput, inputWords } = this.view;
    imgInput.visible = inputWords.focus;
    textInput.text = inputWords.text;
  }

  // ---- dots ----

  private checkTabTip(): void {
    numbered(this.view, 'tip').forEach((dot, index) => {
      const channel = tabs[index]!;
      dot.visible = (channel === PRIVATE ? this.pmUnread : this.channels.unreadOf(channel)) > 0;
    });
  }

  protected override checkTip(): void {
    const unread = this.channels.unreadSum + this.pmUnread;
    RDBinder.sendTip(this, RDType.CHAT, unread > 0, unread);
  }
}

/** The layout of a line: bubbles for players, the player's own at the right. */
function layoutOf(line: ChatLine): string {
  if (isOfficial(line)) return 'SysMsgItem';
  return SysRef.chatManager.isMe(line.dwSrcOnlyId) ? 'ChatItemR' : 'ChatItemL';
}

/** Two channels want something of the player, who is led there. */
function accessible(chatType: number): boolean {
  const { roleInfoManager, clanManager } = SysRef;
  if (chatType === CITY && !roleInfoManager?.AreaID) {
    MessageBox.showMsg('尚未设置所在地，请前往设置', () => openManager(roleInfoManager));
    return false;
  }
  if (chatType === GUILD && MyLogicData.guildName === '') {
    MessageBox.showMsg('当前没有公会，请先加入公会', () => openManager(clanManager));
    return false;
  }
  return tabs.includes(chatType);
}

/** The level that speaking needs. The rows are counted: behind a missing one nothing is asked. */
function levelFor(chatType: number): number {
  const rules = TplTable.getTbl(TplType.CHAT_CFG);
  for (let id = 1; id < chatType; id++) if (!rules.getTplInfo(id)) return 0;
  return rules.getTplInfo(chatType)?.reqLev ?? 0;
}

/** GBK bytes that a line may have; a channel that tells of none is like the world's. */
function limitOf(chatType: number): number {
  const rules = TplTable.getTbl(TplType.CHAT_CFG);
  return rules.getTplInfo(chatType)?.limit || (rules.getTplInfo(WORLD)?.limit ?? 0);
}
