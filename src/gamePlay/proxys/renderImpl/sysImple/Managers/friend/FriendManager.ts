import { escapeMarkup, type List, timer } from '#engine';
import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { haoyouUI } from '#src/gamePlay/ui/friend/haoyouUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { CoinType } from '../shop/CoinType';
import { FriendAddPanel } from './FriendAddPanel';
import { FriendCell } from './FriendCell';
import { FriendCmd } from './FriendCmd';
import { FriendEvent } from './FriendEvent';
import { PersonCell, type Relation } from './PersonCell';
import { Relations, tabTypes } from './Relations';
import { RelationType } from './RelationType';

const { FRIEND, APPLICANT, GIFT } = RelationType;

/** Constants: how many there can be, and how many gifts a day. */
const most = { friends: 29, blocked: 30, applicants: 31, given: 32, taken: 34 };

const timesEvery = 500;

const noGifts: netData.stSyncGiftLog = { Give: 0, Recieve: 0, names: [] };

/** What floats up when a relation changes. */
const news: { readonly [event: number]: ((name: string) => string) | undefined } = {
  [FriendEvent.ONLINE]: (name) => `你的好友${name}上线了`,
  [FriendEvent.OFFLINE]: (name) => `你的好友${name}下线了`,
  [FriendEvent.ADD]: (name) => `${name}与你成为了好友`,
  [FriendEvent.LOST]: (name) => `${name}与你不再是好友`,
  [FriendEvent.BLOCKED]: (name) => `你屏蔽了${name}`,
  [FriendEvent.DIS_BLOCKED]: (name) => `你解除了对${name}的屏蔽`,
};

/** The player's friends, their gifts, applicants and those whom the player has blocked. */
export class FriendManager extends ManagerBase<haoyouUI> {
  private readonly relations = new Relations();
  private _giftLog = noGifts;
  private _delMode = false;

  constructor() {
    super(haoyouUI, 'haoyou.json');
  }

  override initManager(): void {
    this.hear(FriendCmd.UPDATE_RELATION_LIST, this.takeList);
    this.hear(FriendCmd.INFO_ADD_RELATION, this.putRelation);
    this.hear(FriendCmd.INFO_DEL_RELATION, this.dropRelation);
    this.hear(FriendCmd.INFO_FRIEND_OL, this.tellNews);
    this.hear(FriendCmd.INFO_GIFT_LOG, this.takeGiftLog);
    // It hears who is recommended.
    FriendAddPanel.getMe();
  }

  // ---- for other screens ----

  /** Asks somebody to be a friend, blocks him, or accepts an applicant: by the list. */
  addRelationReq(btType: number, szName: string): void {
    this.sendRpcNotice(FriendCmd.REQ_ADD_RELATION, { btType, szName, dwOnlyId: 0 });
  }

  delRelationReq(btType: number, szName: string): void {
    this.sendRpcNotice(FriendCmd.REQ_DEL_RELATION, { btType, szName, dwOnlyId: 0 });
  }

  /** Asks one of those who are recommended, or all. */
  addFriendFromRec(name = ''): void {
    this.sendRpcNotice(FriendCmd.REQ_ADD_FROM_REC, { name });
  }

  isRelation(name: string, type: number = FRIEND): boolean {
    return !!this.relations.get(type, name);
  }

  /** Whether the friend has got a gift today. */
  giftSent(name: string): boolean {
    return this._giftLog.names.includes(name);
  }

  giveGifts(sznames: string[]): void {
    this.sendRpcNotice(FriendCmd.REQ_GIVE_GIFT, { sznames });
  }

  takeGifts(sznames: string[]): void {
    this.sendRpcNotice(FriendCmd.REQ_GET_GIFT, { sznames });
  }

  checkDelFriend({ szName }: Relation): void {
    MessageBox.showMsg(`是否与${escapeMarkup(szName)}解除好友关系？`, () =>
      this.delRelationReq(FRIEND, szName),
    );
  }

  /** Friends can be removed now. */
  get delMode(): boolean {
    return this._delMode;
  }

  set delMode(value: boolean) {
    this._delMode = value;
    this.view.btnDelFriend.label = value ? '取消删除' : '删除好友';
    this.view.listFriends.refresh();
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.FRIEND);
  }

  override initPanel(): void {
    const { view } = this;
    const { othersManager } = SysRef;
    view.tabFriendFunc.on('change', this, this.friendTypeSelected);
    othersManager.bindWealth(WealthType.FRIEND_POINT, view.labFriendPoint);
    othersManager.bindWealth(WealthType.FRIEND_POINT, view.labFriendPoint1);
    view.imgPoint.skin = view.imgPoint1.skin = CoinType.getCoinIcon(CoinType.SHIP_POINT);
    RDBinder.bindRD(view.imgTipApp, RDType.FRIEND_APP, view.labAppNum1);
    RDBinder.bindRD(view.imgTipGift, RDType.FRIEND_GIFT, view.labGiftNum1);
    this.onClick({
      btnAddFriend: () => FriendAddPanel.getMe().showMe(this.relations.of(FRIEND)),
      btnDelFriend: () => {
        this.delMode = !this.delMode;
      },
      btnSendAllGift: this.giveAll,
      btnGetAllGift: this.takeAll,
      btnAgree: () => this.sendRpcNotice(FriendCmd.REQ_ALLDISPOSE, { nType: 1 }),
      btnRefuse: () => this.sendRpcNotice(FriendCmd.REQ_ALLDISPOSE, { nType: 2 }),
    });
  }

  override afterOpen(): void {
    const { tabFriendFunc } = this.view;
    if (tabFriendFunc.selectedIndex < 0) tabFriendFunc.selectedIndex = 0;
    else this.friendTypeSelected();
    // Other tabs and the recommendations look up who is a friend.
    if (this.shownType !== FRIEND) this.askFor(FRIEND);
    this.sendRpcNotice(FriendCmd.REQ_REFRESH_REC);
    timer.loop(timesEvery, this, this.showTimes);
  }

  override afterClose(): void {
    timer.clear(this, this.showTimes);
    this.delMode = false;
  }

  private get shownType(): number {
    return tabTypes[this.view.tabFriendFunc.selectedIndex]!;
  }

  private friendTypeSelected(): void {
    const { boxFriends, boxApplicants, boxGiftList, boxBlocked, tabFriendFunc } = this.view;
    [boxFriends, boxApplicants, boxGiftList, boxBlocked].forEach((page, index) => {
      page.visible = index === tabFriendFunc.selectedIndex;
    });
    if (this.shownType === FRIEND) this.delMode = false;
    this.askFor(this.shownType);
    this.renderList();
    const { listFriends, listApp, listGifts, listBlocked } = this.view;
    for (const list of [listFriends, listApp, listGifts, listBlocked]) list.scrollTo(0);
  }

  private askFor(btType: number): void {
    this.sendRpcNotice(FriendCmd.REQ_RELATION_LIST, { btType });
  }

  private renderList(): void {
    const { view } = this;
    const type = this.shownType;
    const list = this.relations.of(type);
    const show = (cells: List, note: { visible: boolean }) => {
      // Whoever comes meanwhile stands below: nobody is refused in the place of another.
      cells.array = type === APPLICANT ? keepPlaces(cells, list, ({ szName }) => szName) : list;
      note.visible = list.length === 0;
    };
    if (type === FRIEND) {
      view.labFriendNum.text = `好友数 ${list.length}/${constantOf(most.friends)}`;
      show(view.listFriends, view.labNoFriendTip);
    } else if (type === APPLICANT) {
      view.labAppNum.text = `申请者 ${list.length}/${constantOf(most.applicants)}`;
      show(view.listApp, view.labNoAppTip);
    } else if (type === GIFT) {
      view.labGiftNum.text = `礼物数 ${list.length}`;
      show(view.listGifts, view.labNoGiftTips);
    } else {
      view.labBlockNum.text = `黑名单 ${list.length}/${constantOf(most.blocked)}`;
      show(view.listBlocked, view.labNoBlockTip);
    }
  }

  private showTimes(): void {
    for (const list of [this.view.listFriends, this.view.listGifts]) {
      for (const cell of list.cells) if (cell instanceof PersonCell) cell.renderOffT();
    }
  }

  // ---- what the server tells ----

  private takeList({ btType, friendlist }: netData.stRelationGetListRet): void {
    this.relations.set(btType, friendlist);
    this.changed(btType);
  }

  private putRelation({ btType, friendinfo }: netData.stRelationListAddorChange): void {
    if (friendinfo) this.relations.put(btType, friendinfo);
    this.changed(btType);
  }

  private dropRelation({ btType, szName }: netData.stRelationListDelete): void {
    this.relations.drop(btType, szName);
    this.changed(btType);
  }

  private changed(type: number): void {
    if (this.isOpen && type === this.shownType) this.renderList();
    const panel = FriendAddPanel.getMe();
    if (type === FRIEND && panel.isOpen) panel.showMe(this.relations.of(FRIEND), true);
    this.checkTip();
  }

  private tellNews({ onlineState, szName }: netData.stUpadateRelationState): void {
    const text = news[onlineState]?.(szName);
    if (text) SendMsgTools.message(text);
  }

  private takeGiftLog(log: netData.stSyncGiftLog): void {
    this._giftLog = log;
    for (const cell of this.view?.listFriends.cells ?? []) {
      if (cell instanceof FriendCell) cell.renderGiftState();
    }
    this.checkTip();
  }

  // ---- gifts ----

  private get takingsLeft(): number {
    return constantOf(most.taken) - this._giftLog.Recieve;
  }

  private giveAll(): void {
    const left = constantOf(most.given) - this._giftLog.names.length;
    const names = this.relations.of(FRIEND).map(({ szName }) => szName);
    const waiting = names.filter((name) => !this.giftSent(name)).slice(0, Math.max(left, 0));
    if (left <= 0) SendMsgTools.message('已达今日最大赠送次数');
    else if (waiting.length > 0) this.giveGifts(waiting);
    else SendMsgTools.message('没有需要赠送礼物的好友');
  }

  private takeAll(): void {
    const left = Math.max(this.takingsLeft, 0);
    const names = this.relations.of(GIFT).map(({ szName }) => szName);
    if (left === 0) SendMsgTools.message('当日领取礼物次数不足');
    else if (names.length > 0) this.takeGifts(names.slice(0, left));
    else SendMsgTools.message('没有可以领取的礼物');
  }

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.FRIEND);
    const gifts = this.relations.of(GIFT).length;
    const applicants = this.relations.of(APPLICANT).length;
    const giftTip = open && gifts > 0 && this.takingsLeft > 0;
    const appTip = open && applicants > 0;
    RDBinder.sendTip(this, RDType.FRIEND_APP, appTip, applicants);
    RDBinder.sendTip(this, RDType.FRIEND_GIFT, giftTip, gifts);
    RDBinder.sendTip(this, RDType.FRIEND, appTip || giftTip);
  }
}
