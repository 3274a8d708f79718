import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { baoshibeibaoUI } from '#src/gamePlay/ui/gem/baoshibeibaoUI';
import { placeChoice } from '../item/placeChoice';
import { ManagerBase } from '../ManagerBase';
import { BagOperType } from './BagOperType';
import type { Gem } from './shared/Gem';

const most = 2;

/** Lets the player choose gems out of a list, which get their marks; closing it is the answer. */
export class GemBagPanel extends ManagerBase<baoshibeibaoUI> {
  private gems: Gem[] = [];
  private mode = -1;
  private answer: ((chosen: Gem[]) => void) | null = null;

  constructor() {
    super(baoshibeibaoUI, '', false);
  }

  /** Takes one of the `BagOperType`: only for materials more than one can be chosen. */
  showMe(gems: Gem[], mode: number, answer: (chosen: Gem[]) => void): void {
    this.gems = gems;
    this.mode = mode;
    this.answer = answer;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.view.listBag.array = this.gems;
    placeChoice(this.view, false);
  }

  override afterClose(): void {
    const { answer, chosen } = this;
    this.answer = null;
    answer?.(chosen);
  }

  /** A tap on the mark of a gem. */
  changeState(gem: Gem): void {
    if (this.mode !== BagOperType.UP_MAT) this.unmarkOthers(gem);
    if (gem.select || this.chosen.length < most) gem.select = !gem.select;
    else SendMsgTools.message(`最多只能选择${most}个宝石`);
    this.view.listBag.refresh();
  }

  private unmarkOthers(gem: Gem): void {
    for (const other of this.chosen) if (other !== gem) other.select = false;
  }

  private get chosen(): Gem[] {
    return this.gems.filter(({ select }) => select);
  }
}
