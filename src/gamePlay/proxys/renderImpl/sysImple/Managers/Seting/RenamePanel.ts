/*
 * Lets the player type a new role name, checks it here and asks the server for it; the name
 * changes only when the answer grants it. A granted name goes into the login info and the role's
 * data and is then announced, after which this window and the player's card close. An answer that
 * a card is lacking offers the way to buy one. One flag, shared by the setter, the drawing and a
 * granted name, tells whether the change is free.
 */
import { create, Label } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { CretVK } from '#src/gamePlay/proxys/logicImpl/materias/CretVK';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { gaimingUI } from '#src/gamePlay/ui/Seting/gaimingUI';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { QualityType } from '../item/QualityType';
import { ManagerBase } from '../ManagerBase';
import { MessageBox } from '../messageBox/MessageBox';
import { followOwned } from '../price/followOwned';
import { SetingCmd } from './SetingCmd';

/**
 * Key of the constant that gives the item which a rename costs.
 */
const card = 103;

/**
 * Counted in UTF-8, where each character of the text below takes 3 bytes, so ten such characters
 * just fit.
 */
const mostBytes = 30;
const widest = '一二三四五';

const done = 0;
const noCard = 3;

/** Gives the role another name; the first time is free. */
export class RenamePanel extends ManagerBase<gaimingUI> {
  /** None before the player's data have come. */
  private first: boolean | null = null;

  constructor() {
    super(gaimingUI);
  }

  set First(value: boolean) {
    this.first = value;
  }

  override initManager(): void {
    this.hear(SetingCmd.RET_RENAME, this.renamed);
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnDone: this.rename });
    followOwned(this.view.labOwn, () => this.renderPanel());
  }

  override afterOpen(): void {
    this.view.inputName.text = '';
    this.renderPanel();
  }

  /** Shows what the name costs. */
  renderPanel(): void {
    const { labFirst, boxCost, labCost, labOwn } = this.view;
    // Worked out from the count of renames only while nothing is held. Afterwards the held value
    // wins, so the false set by a granted name stands whatever the count says.
    this.first ??= MyLogicData.data.RenameTime <= 0;
    labFirst.visible = this.first;
    boxCost.visible = !this.first;
    const { dwBaseId, baseInfo } = itemOf(constantOf(card));
    const owned = MyLogicData.data.bag.getItemCountByBaseId(dwBaseId);
    labCost.text = `${baseInfo?.name}*1`;
    labCost.color = QualityType.getColor(baseInfo?.quality ?? 0);
    labOwn.text = owned;
    labOwn.color = owned > 0 ? textColor.good : textColor.badLight;
  }

  private rename(): void {
    const { text } = this.view.inputName;
    if (text === '') SendMsgTools.message('改名失败,请输入您中意的名字');
    else if (this.isTooLong(text)) SendMsgTools.message('角色名过长');
    else this.sendRpcNotice(SetingCmd.REQ_RENAME, { newname: text });
  }

  /**
   * Either limit is enough to refuse a name. 一二三四五六 has 18 bytes and passes the first, but at the
   * input's font size it is wider than five such characters.
   */
  private isTooLong(name: string): boolean {
    if (new TextEncoder().encode(name).length > mostBytes) return true;
    const { fontSize } = this.view.inputName;
    const [width, limit] = [name, widest].map((text) => widthOf(text, fontSize));
    return width! > limit!;
  }

  private renamed({ thecode, newname }: netData.stQueryChangeNameRet): void {
    if (newname) SendMsgTools.message(StrTools.cutSrvSuffix(newname));
    SendMsgTools.msgByOper(SetingCmd.RET_RENAME, thecode);
    if (thecode === done) this.takeName(newname);
    else if (thecode === noCard) {
      const buy = () => openDoor('buyItem', constantOf(card));
      MessageBox.showMsg('改名卡不足，请前往购买', buy, { title: '提 示', confirm: '前 往' });
    }
    if (this.isOpen) this.renderPanel();
  }

  private takeName(name: string): void {
    this.first = false;
    // Must come before the notice below: the player's card takes the name from here when it hears
    // the notice.
    LoginInfo.loginRole = name;
    MyLogicData.role.sv(CretVK.NAME, name);
    this.call(UINotice.UPDATE_PALYER_NAME, { name });
    this.closeMe();
    SysRef.roleInfoManager.closeMe();
  }
}

/**
 * Measures with a label of its own that is destroyed after reading, so the font size must be that
 * of the input.
 */
function widthOf(text: string, fontSize: number): number {
  const label = create(Label);
  Object.assign(label, { fontSize, text });
  const { textWidth } = label;
  label.destroy();
  return textWidth;
}
