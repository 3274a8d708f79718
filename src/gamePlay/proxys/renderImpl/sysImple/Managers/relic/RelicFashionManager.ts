/*
 * Keeps the skins of relics and shows them one at a time in a window, where a skin is woken by an
 * item or by tasks and then put on a relic. The skins are set up once base loading is over, and
 * the server's state message updates them. selectIndex says which skin is shown and the stored
 * relic who would wear it; renderPanel derives the rest from these. Taps only send requests, and
 * the window changes when results or new states arrive.
 */
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { type OperParam, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { shenqipifuUI } from '#src/gamePlay/ui/relic/shenqipifuUI';
import { SysRef } from '../../SysRef';
import { AttrType } from '../attr/AttrType';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { GameAction } from '../Others/GameAction';
import { followOwned } from '../price/followOwned';
import { Price } from '../price/Price';
import { RelicFashionActPanel } from './RelicFashionActPanel';
import { RelicFashionCmd } from './RelicFashionCmd';
import { RelicFashionTpl } from './RelicFashionTpl';
import { isActive, type RelicSkin, RelicSkins, restOf } from './RelicSkins';
import { relicRow } from './Relics';
import { RelicTaskBox } from './RelicTaskBox';
import type { RelicInfo } from './RelicTpl';

/**
 * The operation result that opens the announcement; with other results the window is just drawn
 * again.
 */
const woken = 5;
const restFormat = '到期时间：[day]天[hh]小时[mm]分';
const colors = { enough: textColor.goodLight, lacking: textColor.badLight };

/** The looks of relics, which also make them stronger. */
export class RelicFashionManager extends ManagerBase<shenqipifuUI> {
  /**
   * Null until base loading is over; until then getAttrs gives an empty list.
   */
  private skins: RelicSkins | null = null;

  /** The relic that would wear the skin, and the place of the skin that is shown. */
  private relic: RelicInfo | null = null;
  private selectIndex = 0;

  constructor() {
    super(shenqipifuUI, 'shenqi.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.RELIC_FASHION, RelicFashionTpl);
    this.hear(RelicFashionCmd.UPDATE_INFO, this.handleInfoUpdate);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.skins = new RelicSkins();
    });
    SendMsgTools.addOperMsgHandler(RelicFashionCmd.RET_OPER, (code, result, param) =>
      this.handleOperRet(code, result, param),
    );
  }

  /** What the player's skins add to the levels of all relics. */
  getAttrs(): AttrEntry[] {
    return this.skins?.attrs ?? [];
  }

  open4Use(relic: RelicInfo): void {
    this.relic = relic;
    this.openMe();
  }

  handleOperRet(_code: string, result: number, param?: OperParam | null): void {
    // nParam1 names the skin. Without a param it becomes NaN, which equals no id, so no skin is
    // found and no announcement opens.
    const skin = this.skins?.all.find(({ tpl }) => tpl.id === Number(param?.nParam1));
    if (result === woken && skin) RelicFashionActPanel.getMe().showActived(skin.tpl);
    else this.renderPanel();
  }

  private handleInfoUpdate({ infos }: netData.stSyncGodWeaponFeatureInfo): void {
    this.skins?.take(infos);
    this.renderPanel();
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.RELIC_FASHION);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.labDesc.style = { fontSize: 26, color: HTMLColor.NORMAL_COFFEE, align: 'center' };
    this.onClick({
      btnPre: () => this.turn(-1),
      btnNext: () => this.turn(1),
      btnUse: this.wear,
      btnItemOper: this.wakeByItem,
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  private get shown(): RelicSkin {
    // Needs the skins to be set up and selectIndex to be a place in their list; turn keeps it
    // there.
    return this.skins!.all[this.selectIndex]!;
  }

  private get wearer(): RelicInfo {
    // When no relic was handed over by open4Use, the one on the relic screen is meant.
    return this.relic ?? relicRow(SysRef.relicManager.CurrRelic.index)!;
  }

  /** After the last one comes the first. */
  private turn(step: number): void {
    const { length } = this.skins!.all;
    // Adding the length keeps the sum from going below 0. With 4 skins, a step back from 0 gives
    // (0 - 1 + 4) % 4 = 3, and a step on from 3 gives 8 % 4 = 0.
    this.selectIndex = (this.selectIndex + step + length) % length;
    this.renderPanel();
  }

  private renderPanel(): void {
    // Server messages also come while there is no window to draw.
    if (!this.view) return;
    const { labName, imgPic, labDesc, boxActived, boxItemAct, boxTaskAct } = this.view;
    const { shown } = this;
    const { tpl } = shown;
    const active = isActive(shown);
    labName.text = tpl.name;
    imgPic.resID = pictureFile(tpl.pic);
    imgPic.gray = !active;
    labDesc.innerHTML = tpl.attr
      .map(({ type, value }) => AttrType.toDesc(type, value, ''))
      .join(',');
    // Exactly one of the three boxes shows: the wearer for an active skin, otherwise the item or
    // the tasks, as actByItem says.
    boxActived.visible = active;
    boxItemAct.visible = !active && !!tpl.actByItem;
    boxTaskAct.visible = !active && !tpl.actByItem;
    this.showRest(active);
    if (active) this.showWearer();
    else if (boxItemAct.visible) this.showItem();
    else this.showTasks();
  }

  /** A skin may be lent for a while. */
  private showRest(active: boolean): void {
    const { labRestT } = this.view;
    const { tpl, ins } = this.shown;
    const lent = active && !!tpl.avT;
    labRestT.visible = lent;
    // The rest is multiplied by 1000 for countDown. ins may be missing for a skin that was never
    // woken, so it is read only when the skin is active and has an avT. At the end the panel is
    // drawn anew, which asks isActive again.
    const time = lent ? restOf(ins!) * 1000 : 0;
    countDown(labRestT, time, { format: restFormat, ended: () => this.renderPanel() });
  }

  private showWearer(): void {
    const { btnUse, labUsedTip } = this.view;
    // Only the relic in question counts: a skin worn by another relic still offers the button.
    const worn = this.shown.ins!.dwGwId === this.wearer.id;
    btnUse.visible = !worn;
    labUsedTip.visible = worn;
    labUsedTip.text = `已幻化：${this.wearer.name}`;
  }

  private showItem(): void {
    const { imgReqItem, labReqItemNum, labReqDesc, btnItemOper } = this.view;
    const { tpl } = this.shown;
    const price = Price.itemIn(tpl.reqItem)!;
    imgReqItem.dataSource = price.item;
    labReqDesc.text = tpl.getItemDesc;
    // Text, colour and button label are set together in the callback, so they agree on whether the
    // player owns enough.
    followOwned(labReqItemNum, () => {
      labReqItemNum.text = price.text;
      labReqItemNum.color = price.enough ? colors.enough : colors.lacking;
      btnItemOper.label = price.enough ? '激活' : '前往获取';
    });
  }

  private showTasks(): void {
    const { listTask, progTask, labTaskNum } = this.view;
    const { tpl, ins } = this.shown;
    // The order is both the bit of the task in nTask and the nTaskIndex that RelicFashionTaskCell
    // sends, so it must stay the place in reqTask.
    const tasks = tpl.reqTask.map((id, order) => ({
      ...RelicTaskBox.genCellData(id),
      order,
      fashionID: tpl.id,
    }));
    // Each task has one bit. With three tasks and nTask 5, binary 101, the tasks 0 and 2 are done,
    // which gives 2/3; without ins none is.
    const done = tasks.filter(({ order }) => ((ins?.nTask ?? 0) >> order) & 1).length;
    listTask.array = tasks;
    progTask.value = done / tasks.length;
    labTaskNum.text = `${done}/${tasks.length}`;
  }

  private wakeByItem(): void {
    const { id: nId, reqItem, actID } = this.shown.tpl;
    // Asked again at the tap, so it follows what the player owns now. With too few items the
    // button runs the skin's own action instead of sending a request.
    if (Price.itemIn(reqItem)!.enough) {
      this.sendRpcNotice(RelicFashionCmd.REQ_ACTIVE, { nId, nTaskIndex: 0 });
    } else {
      GameAction.doAction(actID);
    }
  }

  private wear(): void {
    const request = { nId: this.shown.tpl.id, nGodWeaponId: this.wearer.id };
    this.sendRpcNotice(RelicFashionCmd.REQ_USE, request);
  }
}
