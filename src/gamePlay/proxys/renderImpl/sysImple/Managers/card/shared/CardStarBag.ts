import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { yingxiongbeibaoUI } from '#src/gamePlay/ui/card/yingxiongbeibaoUI';
import { ManagerBase } from '../../ManagerBase';
import { CardCmd } from '../cmd/CardCmd';
import { starRisen, taskDone } from '../star/UpStarSucPanel';
import { candidatesFor, type ShownCandidate, type StarPool } from './StarPool';

/** A row of the list, with its tick. */
export interface StarBagRow extends ShownCandidate {
  ticked: boolean;
}

/** The window in which heroes and items are ticked for one pool of a star's cost. */
export class CardStarBag extends ManagerBase<yingxiongbeibaoUI> {
  private pool!: StarPool;
  private rows: StarBagRow[] = [];

  constructor() {
    super(yingxiongbeibaoUI, 'yingxiong.json');
  }

  override initManager(): void {
    SendMsgTools.addOperMsgHandler(CardCmd.REQ_UPSTAR, this.starDone);
  }

  /** What the list offers may have been given for it. */
  private readonly starDone: OperHandler = (_cmd, result) => {
    if (result === starRisen || result === taskDone) this.closeMe();
  };

  showMe(pool: StarPool): void {
    this.pool = pool;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.confirm });
  }

  override afterOpen(): void {
    const { index, owner } = this.pool;
    this.rows = owner.choice
      .left(index, candidatesFor(this.pool))
      .map((one) => ({ ...one, ticked: owner.choice.has(index, one.id) }))
      .filter(this.isWanted, this);
    this.view.listCard.array = this.rows;
    this.view.listCard.scrollTo(0);
    this.view.imgNull.visible = this.rows.length === 0;
    this.showCount();
  }

  /** Of an item there are no more units to tick than the pool has room for. */
  private isWanted({ item, ticked }: StarBagRow, at: number, all: readonly StarBagRow[]): boolean {
    return ticked || item === undefined || all[at - this.pool.count]?.item !== item;
  }

  /** A tap on a row. */
  toggle(row: StarBagRow): void {
    if (!row.free) {
      row.card?.disOper(true);
      return;
    }
    if (!row.ticked && this.ticked.length >= this.pool.count) {
      SendMsgTools.message('已达最大数量');
      return;
    }
    row.ticked = !row.ticked;
    this.view.listCard.refresh();
    this.showCount();
  }

  private get ticked(): StarBagRow[] {
    return this.rows.filter((row) => row.ticked);
  }

  private showCount(): void {
    this.view.labCnt.text = `${this.ticked.length}/${this.pool.count}`;
  }

  private confirm(): void {
    const { index, hero, owner } = this.pool;
    owner.choice.put(index, !!hero, this.ticked);
    this.closeMe();
    owner.refreshCardData();
  }
}
