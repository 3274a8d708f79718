import { timer } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yuanlishuijing2UI } from '#src/gamePlay/ui/crystal/yuanlishuijing2UI';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { CoinType } from '../shop/CoinType';
import type { LCBuffInfo } from './LCBuffTpl';
import { LCStuffMakePanel } from './LCStuffMakePanel';
import { LevCrystalCmd } from './LevCrystalCmd';
import { type Progress, progressOf } from './refining';

const help = 1026;
const step = 300;

/** So long the player thinks about taking pills too early. */
const thinkingTime = 3;

/** Makes pills of hero experience, one after the other. */
export class LCStuffPanel extends ManagerBase<yuanlishuijing2UI> {
  /** The level of the star bonus. */
  private level = 0;
  private pills: netData.stSyncTurnHeroExpToItemData | null = null;

  constructor() {
    super(yuanlishuijing2UI, 'yuanlishuijing.json');
  }

  override initManager(): void {
    this.hear(LevCrystalCmd.UPDATE_CRYSTAL_INFO, ({ attrLev }) => {
      this.level = attrLev;
      if (this.isOpen) this.renderPanel();
    });
    this.hear(LevCrystalCmd.UPDATE_STUFF_INFO, this.takePills);
  }

  /** The row of the present bonus: how many pills can be made at once. */
  get tpl(): LCBuffInfo | null {
    return TplTable.getTbl(TplType.LC_BUFF).findTplInfo(this.level);
  }

  /** Hero experience for one pill. */
  get price(): Price {
    return Price.coin(CoinType.CARD_EXP, constantOf(250));
  }

  private takePills(pills: netData.stSyncTurnHeroExpToItemData): void {
    this.pills = pills.nBegintime === 0 ? null : pills;
    if (this.pills) timer.loop(step, this, this.showProgress);
    else timer.clear(this, this.showProgress);
    this.showProgress();
    if (this.isOpen) this.renderPanel();
  }

  /** A better bonus also speeds up what is being made. */
  private get progress(): Progress | null {
    const { pills, tpl } = this;
    return pills && tpl && progressOf(pills, tpl.stuffT, MyLogicData.data.serverNow);
  }

  // ---- the window ----

  override initPanel(): void {
    this.place({ free: true });
    RDBinder.bindRD(this.view.imgTipGetStuff, RDType.LC_STUFF);
    this.onClick({
      btnGet: this.checkGetStuff,
      btnGetStuff: this.checkGetStuff,
      btnMake: () => LCStuffMakePanel.getMe().openMe(),
      btnIntro: () => IntroPanel.getMe().showIntro(help),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  private renderPanel(): void {
    const { view, price, tpl } = this;
    view.labTransRate.text = `${price.amount}英雄经验`;
    showPrice(price, view.labExp, view.imgExp);
    view.labLev.text = `${this.level}级`;
    view.labMakeT.text = `${tpl?.stuffT ?? 0}秒`;
    view.btnGet.visible = this.pills !== null;
    view.btnMake.visible = this.pills === null;
    this.showProgress();
  }

  private showProgress(): void {
    const { progress } = this;
    const ready = !!progress && progress.left === 0 && SysRef.lcBuffManager.checkAv();
    RDBinder.sendTip(this, RDType.LC_STUFF, ready);
    if (!this.isOpen) return;
    const { view } = this;
    const { finished = 0, left = 0, leftOfOne = 0, share = 0 } = progress ?? {};
    view.boxStuff.dataSource = itemOf(constantOf(260), finished);
    view.labDone.text = this.pills ? `${finished}/${this.pills.nNum}` : '尚未炼制';
    view.labRestExp.text = StrTools.getCurrencyStr(this.restExp);
    view.labRestT.text = TimerServer.formatByMiniSec('[hour]:[mm]:[ss]', left * 1000, true);
    view.labUnitT.text = TimerServer.formatByMiniSec('[mm]:[ss]', leftOfOne * 1000, true);
    view.progUnitT.value = share;
  }

  /** What is in the pills that are not finished. */
  private get restExp(): number {
    const { progress, pills } = this;
    return progress && pills ? (pills.nNum - progress.finished) * this.price.amount : 0;
  }

  private checkGetStuff(): void {
    const take = () => this.sendRpcNotice(LevCrystalCmd.REQ_GET_STUFF);
    if (!this.progress) SendMsgTools.message('当前没有炼制的丹药');
    else if (this.progress.left === 0) take();
    else {
      const question = `当前剩余经验${this.restExp}，未完成提炼，是否取回？`;
      MessageBox.showMsg(question, take, { thinkingTime });
    }
  }
}
