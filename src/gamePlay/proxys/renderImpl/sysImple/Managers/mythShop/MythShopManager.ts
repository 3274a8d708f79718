import { Ease, timer, tweener } from '#engine';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { UINotice } from '#src/game/bry/render/UINotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { mysticalshopUI } from '#src/gamePlay/ui/mythShop/mysticalshopUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { PrivilegeType } from '../Others/PrivilegeType';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { CoinType } from '../shop/CoinType';
import { MythShopCmd } from './MythShopCmd';
import { MythShopTpl } from './MythShopTpl';
import { MythShopType } from './MythShopType';
import { offersOf } from './shared/Offer';

/** Global constants. */
const mostFree = 11;
const refreshPrice = 12;

const keeper = '101450';

const tipTime = 500;
const letterTime = 50;
const bubble = { wait: 1000, grow: 100, stay: 2000 };

/** The mystic shop: a few goods, each sold once, and others after every refresh. */
export class MythShopManager extends ManagerBase<mysticalshopUI> {
  /** What the server has told last. */
  private info: netData.stSyncRsGoods | null = null;

  /** What the shopkeeper says, and how much of it has been heard. */
  private words: readonly string[] = [];
  private said = 0;

  constructor() {
    super(mysticalshopUI, 'shop.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.MYTH_SHOP, MythShopTpl);
    this.hear(MythShopCmd.INFO_MYTH_GOODS, this.checkUpdateGoods);
    this.onCall(UINotice.VIP_LEV_CHANGE, this.renderGoods);
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.MYTH_SHOP);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ noTween: true });
    this.onClick({
      btnRefresh: this.refresh,
      btnRefreshByYB: this.refresh,
    });
    this.words = [...view.labWords.text];
    const price = Price.coin(CoinType.YB, constantOf(refreshPrice));
    view.btnRefreshByYB.label = `${price.needed}刷新`;
    view.imgYB.resID = price.icon;
    const figure = ModelType.getPanelFigure(keeper);
    if (figure) view.imgModel.addChild(figure);
  }

  override afterOpen(): void {
    this.greet();
    this.renderGoods();
    const nothing = { goods: [], nStype: 0, parm1: 0, parm2: 0, parm3: 0 };
    this.sendRpcNotice(MythShopCmd.REQ_MYTH_GOODS, { nType: MythShopType.MYTH_SHOP, ...nothing });
  }

  override afterClose(): void {
    this.hush();
  }

  // ---- goods ----

  private checkUpdateGoods(info: netData.stSyncRsGoods): void {
    if (info.nType !== MythShopType.MYTH_SHOP) return;
    if (!this.info) timer.loop(tipTime, this, this.checkTip);
    this.info = info;
    this.renderGoods();
    if (this.view) this.countToFree(info);
  }

  private renderGoods(): void {
    const { view, info } = this;
    if (!view || !info) return;
    const [free, most] = [info.parm1, constantOf(mostFree)];
    const mostPaid = SysRef.othersManager.getVIPTimeByType(PrivilegeType.MYTH_SHOP_PAY_T);
    view.listGoods.array = offersOf(info.goods);
    view.btnRefresh.label = `刷新(${free}/${most})`;
    view.btnRefresh.visible = free > 0;
    view.btnRefreshByYB.visible = view.imgYB.visible = free <= 0;
    view.labPayChance.text = `${mostPaid - info.parm3}/${mostPaid}`;
  }

  private countToFree({ parm1: free, parm2: seconds }: netData.stSyncRsGoods): void {
    const { labCD4Chance } = this.view;
    const ended = () => {
      labCD4Chance.text = '00:00:00';
    };
    const waits = free < constantOf(mostFree) && seconds > 0;
    countDown(labCD4Chance, waits ? 1000 * seconds : 0, { format: '[hh]:[mm]:[ss]', ended });
    if (!waits) ended();
  }

  /** The server takes a free refresh as long as there is one. */
  private refresh(): void {
    this.sendRpcNotice(MythShopCmd.REQ_CHANGE_GOODS);
  }

  protected override checkTip(): void {
    const full = (this.info?.parm1 ?? 0) >= constantOf(mostFree);
    const open = SysRef.funcopenManager.sysAvailable(FunID.MYTH_SHOP);
    RDBinder.sendTip(this, RDType.MYTH_SHOP, open && full);
  }

  // ---- the shopkeeper ----

  private greet(): void {
    this.hush();
    timer.once(bubble.wait, this, this.beginSpeech);
  }

  private beginSpeech(): void {
    const end = () => timer.loop(letterTime, this, this.sayNext);
    const grown = { scaleX: 1, scaleY: 1 };
    tweener.to(this.view.imgWords, grown, bubble.grow, { ease: Ease.backOut, end });
  }

  private sayNext(): void {
    this.said++;
    this.view.labWords.text = this.words.slice(0, this.said).join('');
    if (this.said < this.words.length) return;
    timer.clear(this, this.sayNext);
    timer.once(bubble.stay, this, this.endSpeech);
  }

  private endSpeech(): void {
    this.view.labWords.text = '';
    tweener.to(this.view.imgWords, { scaleX: 0, scaleY: 0 }, bubble.grow);
  }

  private hush(): void {
    const { imgWords, labWords } = this.view;
    for (const step of [this.beginSpeech, this.sayNext, this.endSpeech]) timer.clear(this, step);
    tweener.clearAll(imgWords);
    imgWords.scale(0);
    labWords.text = '';
    this.said = 0;
  }
}
