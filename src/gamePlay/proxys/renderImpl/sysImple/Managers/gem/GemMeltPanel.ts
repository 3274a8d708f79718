import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { baoshichongzhuUI } from '#src/gamePlay/ui/gem/baoshichongzhuUI';
import { ManagerBase } from '../ManagerBase';

/** Tells what comes back for the gems that are to be melted, and asks once more. */
export class GemMeltPanel extends ManagerBase<baoshichongzhuUI> {
  protected readonly title: string = '宝石分解';
  protected readonly action: string = '分 解';

  private worth: ItemRecord[] = [];
  private confirmed: (() => void) | null = null;

  constructor() {
    super(baoshichongzhuUI, '', false);
  }

  showMe(worth: ItemRecord[], confirmed: () => void): void {
    this.worth = worth;
    this.confirmed = confirmed;
    this.openMe();
  }

  override initPanel(): void {
    const { labFrameTitle, btnOper } = this.view;
    this.place({ free: true });
    labFrameTitle.text = this.title;
    btnOper.label = this.action;
    this.onClick({ btnOper: this.confirm, btnCancel: this.closeMe });
  }

  override afterOpen(): void {
    this.view.listRwd.array = this.worth;
    this.view.listRwd.scrollTo(0);
  }

  override afterClose(): void {
    this.confirmed = null;
  }

  private confirm(): void {
    this.confirmed?.();
    this.closeMe();
  }
}
