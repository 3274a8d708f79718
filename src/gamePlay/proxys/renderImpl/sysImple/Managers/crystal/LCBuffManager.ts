/*
 * Keeps the bonus level and the star count that the server last told, and works out from two
 * tables what they give to the heroes and what the next level costs. A new record fills both
 * fields first; then the attributes are reported as changed, the open page is drawn again and the
 * tip is checked. The upgrade button merely sends a request, so the level on the page changes only
 * with the next record.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yuanlishuijingjiachengUI } from '#src/gamePlay/ui/crystal/yuanlishuijingjiachengUI';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCmd } from '../card/cmd/CardCmd';
import { ItemCmd } from '../item/ItemCmd';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import type { BuffAttr } from './LCBuffAttrCell';
import { LCBuffStarTpl } from './LCBuffStarTpl';
import { type LCBuffInfo, LCBuffTpl } from './LCBuffTpl';
import { LevCrystalCmd } from './LevCrystalCmd';

const help = 1025;
/**
 * The most heroes that the page lists.
 */
const shown = 6;

/** What the stars of the crystal's heroes give to all heroes, and its page beside the crystal. */
export class LCBuffManager extends ManagerBase<yuanlishuijingjiachengUI> {
  /**
   * Both stay 0 until the first record arrives.
   */
  private level = 0;
  private stars = 0;

  constructor() {
    super(yuanlishuijingjiachengUI, 'yuanlishuijing.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.LC_BUFF, LCBuffTpl);
    this.registerTplParser(TplType.LC_BUFF_STAR, LCBuffStarTpl);
    this.hear(LevCrystalCmd.UPDATE_CRYSTAL_INFO, this.takeRecord);
    this.onCall(CardCmd.BAG_REFRESH, this.renderHeroes);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.checkTip);
    this.onCall(UINotice.UPDATE_WEALTH, this.checkTip);
    // The method is handed over together with its owner, because it reads the level and the stars
    // through this.
    CardTool.bindBounsAttrByID(this.getAttrs, this);
    this.bePageOf(SysRef.levCrystalManager, 'tabLevCrystalSys', 1, 'boxBufflev');
  }

  /** Enough stars open the bonus, and the making of pills. */
  checkAv(): boolean {
    return this.stars >= constantOf(249);
  }

  /** What every hero of the player gains by the bonus. */
  getAttrs(): AttrEntry[] {
    return this.attrsOf(this.rowOf(this.level)).map(({ type, value, added }) => {
      return { type, value: value + added };
    });
  }

  private takeRecord({ attrLev, starVal }: netData.stSyncCrystalHeroData): void {
    // Compared before the fields are overwritten, so a record that repeats the known values does
    // not report changed attributes. The report has to follow the assignments, as getAttrs reads
    // both fields.
    const changed = attrLev !== this.level || starVal !== this.stars;
    this.level = attrLev;
    this.stars = starVal;
    if (changed) CardTool.attrsChanged();
    if (this.isOpen) this.renderPanel();
    this.checkTip();
  }

  private rowOf(level: number): LCBuffInfo | null {
    return TplTable.getTbl(TplType.LC_BUFF).findTplInfo(level);
  }

  /** That of the most stars that have been reached. */
  private get rate(): number {
    const rows = TplTable.getTbl(TplType.LC_BUFF_STAR).getTplUnits();
    // Takes the last row whose id the stars have reached, which is the highest one only while the
    // rows stand in ascending order. Below the first row the rate is 0.
    return rows.findLast(({ id }) => id <= this.stars)?.rate ?? 0;
  }

  /**
   * The rate counts in ten-thousandths, and each share is rounded down by itself: a value of 250
   * at a rate of 1500 gains floor(37.5) = 37. Without a row the list is empty.
   */
  private attrsOf(row: LCBuffInfo | null): BuffAttr[] {
    const { rate } = this;
    return (row?.attrs ?? []).map(({ type, value }) => {
      return { type, value, added: Math.floor((value * rate) / 10_000) };
    });
  }

  /**
   * The item price and the coin price of the next level. Both are null when the table has no
   * further level, and checkTip then counts them as not affordable.
   */
  private get prices(): [Price | null, Price | null] {
    const next = this.rowOf(this.level + 1);
    return next ? [Price.itemIn(next.reqItem), Price.coinIn(next.reqRes)] : [null, null];
  }

  /**
   * Runs after each record and whenever items or wealth change, since any of these can make the
   * next level affordable. The tip needs the bonus to be open and both prices to be covered.
   */
  protected override checkTip(): void {
    const rises = this.checkAv() && this.prices.every((price) => price?.enough);
    RDBinder.sendTip(this, RDType.LC_BUFF, rises);
  }

  // ---- the page ----

  override beforeOpen(): boolean {
    if (this.checkAv()) return true;
    SendMsgTools.message(`加成功能需要水晶英雄历史总星级${constantOf(249)}开启`);
    return false;
  }

  override initPanel(): void {
    this.onClick({
      btnBuffIntro: () => IntroPanel.getMe().showIntro(help),
      btnUpgradeBuff: () => this.sendRpcNotice(LevCrystalCmd.REQ_UPGRADE_BUFF),
    });
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  /**
   * At the last level there is no next row: its box is hidden, its list stays empty and the button
   * is disabled. The rate is shown in whole percent, so 1500 reads as 15%.
   */
  private renderPanel(): void {
    const { view, level } = this;
    const next = this.rowOf(level + 1);
    view.labCurBuffLev.text = next ? `${level}级` : `${level}级（已满级）`;
    view.listCurBuffAttr.array = this.attrsOf(this.rowOf(level));
    view.labNoBuff.visible = level === 0;
    view.boxNext.visible = next !== null;
    view.labNextBuffLev.text = `${level + 1}级`;
    view.listNextBuffAttr.array = this.attrsOf(next);
    view.labBuffStarRate.text = `水晶英雄历史最高总星级为：${this.stars}，属性加成:${Math.floor(this.rate / 100)}%`;
    const [items, money] = this.prices;
    showPrice(items, view.labBuffStuff, view.imgBuffStuff, { none: '--' });
    showPrice(money, view.labBuffGold, view.imgBuffGold, { none: '--' });
    view.btnUpgradeBuff.disabled = next === null;
    this.renderHeroes();
  }

  /** Those of the most stars. */
  private renderHeroes(): void {
    // The bag can also change while the page is closed, and then there is nothing to draw.
    if (!this.isOpen) return;
    // Sorted as a copy, because sort would otherwise reorder the bag's own array.
    const heroes = [...SysRef.cardBagManager.Cards].sort((a, b) => b.Star - a.Star);
    this.view.listHero.array = heroes.slice(0, shown);
  }
}
