/*
 * Offers one summon for each camp and sends the selected one to the summon manager. The rows are
 * read once when the panel is built, and the list selection is the only record of the choice.
 * Changes of bag or wealth refresh the balance, while a change of selection refreshes the button
 * and the VIP hint.
 */
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { longshenjitan4UI } from '#src/gamePlay/ui/wish/longshenjitan4UI';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';
import { ManagerBase } from '../ManagerBase';
import { Price } from '../price/Price';
import { CoinType } from '../shop/CoinType';
import type { SummonInfo } from '../summon/SummonTpl';
import { SummonType } from '../summon/SummonType';

/**
 * The position in this list picks the picture, so the order must match the numbering of the image
 * files.
 */
const kinds: readonly number[] = [
  SummonType.BOUND_FIRE,
  SummonType.BOUND_WATER,
  SummonType.BOUND_WIND,
  SummonType.BOUND_THUNDER,
  SummonType.BOUND_YIN,
  SummonType.BOUND_YANG,
];
const one = 0;

/** Summons of the best heroes of a camp, for the points that wishes bring. */
export class StarSummonManager extends ManagerBase<longshenjitan4UI> {
  private rows: SummonInfo[] = [];

  constructor() {
    super(longshenjitan4UI, 'longshenjitan.json');
  }

  override initManager(): void {
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.renderOwned);
    this.onCall(UINotice.UPDATE_WEALTH, this.renderOwned);
  }

  override initPanel(): void {
    const { listItems } = this.view;
    const table = TplTable.getTbl(TplType.SUMMON);
    // Takes the first row of each kind. A kind without a row adds nothing, so `rows` can be
    // shorter than `kinds`, but it keeps the same positions as the list cells.
    this.rows = kinds.flatMap((type) => table.getTplUnits({ type })[0] ?? []);
    this.place({ free: true });
    this.onClick({
      btnDone: this.summon,
      imgIcon: () => this.price?.explain(),
    });
    listItems.on('change', this, this.renderChoice);
    listItems.array = this.rows.map((row) => {
      const price = Price.coinIn(row.srcCost);
      // The number comes from `kinds` and not from the cell, so a missing row does not shift the
      // pictures. The kind at position 2 gets `img_job2.png`, and `img_job21.png` when selected.
      const picture = `ui/longshenjitan/img_job${kinds.indexOf(row.type)}`;
      return {
        icon: `${picture}.png`,
        selectBox: { skin: `${picture}1.png` },
        cost: price?.amount,
        costImg: price && CoinType.getCoinIcon(price.id),
      };
    });
  }

  override afterOpen(): void {
    this.renderOwned();
    this.renderChoice();
  }

  override afterClose(): void {
    // The next visit starts without a choice, so `btnDone` is disabled until one is made.
    this.view.listItems.selectedIndex = -1;
  }

  private get chosen(): SummonInfo | undefined {
    // With nothing selected the index is -1, which yields undefined.
    return this.rows[this.view.listItems.selectedIndex];
  }

  /** All of them are paid in one currency. */
  private get price(): Price | null {
    // The first row stands for all; a kind paid in another currency would show the wrong balance
    // here.
    return Price.coinIn(this.rows[0]?.srcCost ?? '');
  }

  private renderOwned(): void {
    if (!this.isOpen) return;
    this.view.imgIcon.resID = this.price?.icon;
    this.view.labHave.text = this.price?.balance;
  }

  private renderChoice(): void {
    const { view, chosen } = this;
    view.labVIP.text = chosen?.vipLev ? `vip${chosen.vipLev}可召唤` : '';
    // A player whose VIP level equals the required one may summon.
    view.btnDone.disabled = !chosen || MyLogicData.VipLev < chosen.vipLev;
  }

  private summon(): void {
    const { chosen } = this;
    if (chosen) SysRef.summonManager?.ask(chosen.type, one);
    else SendMsgTools.message('请先选择占卜的类型');
  }
}
