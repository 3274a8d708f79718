import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { combine2UI } from '#src/gamePlay/ui/combine/combine2UI';
import { ManagerBase } from '../ManagerBase';
import { CombineCmd } from './CombineCmd';

/** Asks before all equipment for one place is combined. */
export class AllComPanel extends ManagerBase<combine2UI> {
  private items: ItemRecord[] = [];
  private position = 0;
  private gold = 0;

  constructor() {
    super(combine2UI);
  }

  showPanel(items: ItemRecord[], position: number, gold: number): void {
    this.items = items;
    this.position = position;
    this.gold = gold;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnSure: this.confirm, btnCancel: this.closeMe });
  }

  override afterOpen(): void {
    const { listItem, labTip } = this.view;
    listItem.array = this.items;
    listItem.scrollTo(0);
    labTip.text = `${this.gold}以及材料合成以下装备`;
  }

  private confirm(): void {
    const request = { isbatch: true, srcequipid: 0, targetnum: 0, equippos: this.position };
    this.sendRpcNotice(CombineCmd.REQ_EQUIP_COM, request);
    this.closeMe();
  }
}
