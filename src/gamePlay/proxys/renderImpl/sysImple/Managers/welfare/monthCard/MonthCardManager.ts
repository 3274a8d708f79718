import type { Button, Label, List, Picture, RichLabel, Sprite } from '#engine';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { yuekaUI } from '#src/gamePlay/ui/welfare/yuekaUI';
import { SysRef } from '../../../SysRef';
import { FunID } from '../../funcOpen/FunID';
import { BtnID } from '../../funEntrance/BtnID';
import { itemsOf } from '../../item/itemsOf';
import { ManagerBase } from '../../ManagerBase';
import { IntroPanel } from '../../messageBox/IntroPanel';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { moneyText } from '../../price/moneyText';
import { RechargeType } from '../../recharge/shared/RechargeType';
import { sellForMoney } from '../../recharge/shared/sellForMoney';
import { activationOf } from './activationOf';
import { MonthCardCmd } from './MonthCardCmd';
import { MonthCardTpl } from './MonthCardTpl';

const help = 1021;

/** The controls of one card. */
interface CardControls {
  name: Label;
  total: Label;
  /** What the purchase gives, and what each day does. */
  bought: List;
  daily: List;
  buy: Button;
  get: Button;
  tip: Picture;
  desc: RichLabel;
  left: RichLabel;
  arrow: Sprite;
}

/** The page that sells two cards, which give ingots on each of many days. */
export class MonthCardManager extends ManagerBase<yuekaUI> {
  private readonly _info = new Map<number, netData.pbMonthCardInfo>();

  constructor() {
    super(yuekaUI, 'fuli.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.MONTH_CARD, MonthCardTpl);
    this.bePageOf(SysRef.welfareManager, 'tabWelfare', 'month', 'boxContent');
    this.hear(MonthCardCmd.MSG_INFO, this.updateInfo);
  }

  override initPanel(): void {
    const { view } = this;
    this.onClick({
      btnGet1: () => this.take(RechargeType.MONTHCARD_S),
      btnGet2: () => this.take(RechargeType.MONTHCARD_L),
      btnTip: () => IntroPanel.getMe().showIntro(help),
    });
    KQBling.register(view.boxArrow1);
    KQBling.register(view.boxArrow2);
  }

  override afterOpen(): void {
    this.renderPanel();
    this.checkTip();
  }

  private take(type: number): void {
    this.sendRpcNotice(MonthCardCmd.REQ_GET_PRIZE, { type });
  }

  private updateInfo({ info }: netData.pbMonthCardInfos): void {
    for (const record of info) this._info.set(record.monthcardtype, record);
    this.renderPanel();
    this.checkTip();
  }

  private renderPanel(): void {
    const { view } = this;
    if (!view) return;
    this.renderCard(RechargeType.MONTHCARD_S, {
      name: view.labName1,
      total: view.labRwd1,
      bought: view.listRwd11,
      daily: view.listRwd12,
      buy: view.btnDone1,
      get: view.btnGet1,
      tip: view.imgTip1,
      desc: view.labDesc1,
      left: view.labGet1,
      arrow: view.boxArrow1,
    });
    this.renderCard(RechargeType.MONTHCARD_L, {
      name: view.labName2,
      total: view.labRwd2,
      bought: view.listRwd21,
      daily: view.listRwd22,
      buy: view.btnDone2,
      get: view.btnGet2,
      tip: view.imgTip2,
      desc: view.labDesc2,
      left: view.labGet2,
      arrow: view.boxArrow2,
    });
  }

  private renderCard(type: number, controls: CardControls): void {
    const { name, total, bought, daily, buy, get, tip, desc, left, arrow } = controls;
    const record = this._info.get(type);
    const rows = TplTable.getTbl(TplType.MONTH_CARD).getTplUnits({ type });
    const { row, active, renewable } = activationOf(rows, record);
    const [goods] = TplTable.getTbl(TplType.RECHARGE).getTplUnits({ chargeType: type });
    if (!row || !goods) return;
    const items = itemsOf(row.ybShow);
    const taken = record?.todayget !== 0;
    name.text = row.name;
    total.text = `总计可领元宝${row.ybTotal.split('_')[1]}`;
    bought.array = [{ ...items[0]!, dwCount: goods.yb }];
    daily.array = items;
    desc.innerHTML = `之后${RTTool.cStr(row.days, textColor.good)}天每天可领`;
    left.innerHTML = active ? `还可领${RTTool.cStr(record!.left, textColor.good)}天` : '';
    get.visible = active;
    get.disabled = taken;
    get.label = taken ? '已领取' : '领取';
    tip.visible = active && !taken;
    buy.visible = !active;
    arrow.visible = renewable;
    sellForMoney(buy, goods.id, { price: moneyText(goods.needMoney) });
  }

  protected override checkTip(): void {
    const open = SysRef.funcopenManager.sysAvailable(FunID.MONTH_CARD);
    const cards = [...this._info.values()];
    const tip = open && cards.some(({ left, todayget }) => left > 0 && todayget === 0);
    SysRef.actEntranceManager.setBtnState(BtnID.WELFARE, open, this);
    RDBinder.sendTip(this, RDType.MONTH_CARD, tip);
    RDBinder.sendTip(this, RDType.WELFARE, tip);
  }
}
