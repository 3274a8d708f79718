import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { itemOf } from '../item/itemOf';
import { CoinType } from '../shop/CoinType';

/** So many of an item, or so much of a currency, that something costs. */
export class Price {
  private constructor(
    private readonly isCoin: boolean,
    /** A `CoinType`, or the id of an item. */
    readonly id: number,
    readonly amount: number,
  ) {}

  static coin(type: number, amount: number): Price {
    return new Price(true, type, amount);
  }

  static item(id: number, count: number): Price {
    return new Price(false, id, count);
  }

  /** The price in a cell of a table such as "2_100", whole or split already; null for none. */
  static coinIn(cell: string | readonly (string | number)[]): Price | null {
    const [type, amount] = pairOf(cell);
    return type ? Price.coin(type, amount) : null;
  }

  static itemIn(cell: string | readonly (string | number)[]): Price | null {
    const [id, count] = pairOf(cell);
    return id ? Price.item(id, count) : null;
  }

  /** The items of a cell such as "203001_5|203002_1". */
  static itemsIn(cell: string): Price[] {
    return cell.split('|').flatMap((pair) => Price.itemIn(pair) ?? []);
  }

  /** Whether the other is the same price. */
  is({ isCoin, id, amount }: Price): boolean {
    return isCoin === this.isCoin && id === this.id && amount === this.amount;
  }

  /** The price of several at once. */
  times(count: number): Price {
    return new Price(this.isCoin, this.id, this.amount * count);
  }

  // ---- what the player has ----

  get owned(): number {
    const { isCoin, id } = this;
    return isCoin ? CoinType.getCoinNum(id) : MyLogicData.data.bag.getItemCountByBaseId(id);
  }

  get enough(): boolean {
    return this.owned >= this.amount;
  }

  /** How many times the player can pay it. */
  get affordable(): number {
    return this.amount > 0 ? Math.floor(this.owned / this.amount) : Number.POSITIVE_INFINITY;
  }

  // ---- how it looks ----

  /** The item, or the one that stands for the currency. */
  get item(): ItemRecord {
    return itemOf(this.isCoin ? CoinType.getCoinItem(this.id) : this.id);
  }

  get name(): string {
    return (this.isCoin ? CoinType.getCoinName(this.id) : this.item.baseInfo?.name) ?? '';
  }

  /** File name of the icon. */
  get icon(): string {
    return iconFile(this.item.baseInfo);
  }

  /** What is needed: "12.5万". */
  get needed(): string {
    return StrTools.getCostStr(this.amount);
  }

  /** What the player has: "999万". */
  get balance(): string {
    return StrTools.getCurrencyStr(this.owned);
  }

  /** What the player has of what is needed: "3/5". */
  get text(): string {
    const { balance, needed } = this;
    // What the balance leaves out may be just what makes it enough.
    const isJust = this.enough && balance === StrTools.getCurrencyStr(this.amount);
    return `${isJust ? needed : balance}/${needed}`;
  }

  // ---- where it leads ----

  /** Tells what it is paid with. */
  explain(): void {
    doors.showPlainItemTip?.(this.item);
  }

  /** Opens the place to get more. */
  getMore(): void {
    if (this.isCoin) CoinType.getCoinWay(this.id);
    else doors.showWaysToGet?.(this.id);
  }
}

function pairOf(cell: string | readonly (string | number)[]): [id: number, amount: number] {
  const [id = 0, amount = 0] = typeof cell === 'string' ? cell.split('_') : cell;
  return [Number(id), Number(amount)];
}
