import { yuanlishuijing6UI } from '#src/gamePlay/ui/crystal/yuanlishuijing6UI';
import { SysRef } from '../../SysRef';
import { CardTool } from '../card/cardBase/CardTool';
import { ManagerBase } from '../ManagerBase';

/** Shows how far the crystal has lifted a hero. */
export class LCCardAddedTip extends ManagerBase<yuanlishuijing6UI> {
  private onlyid = 0;
  private level = 0;

  constructor() {
    super(yuanlishuijing6UI, 'yuanlishuijing.json');
  }

  showCard(onlyid: number, level: number): void {
    this.onlyid = onlyid;
    this.level = level;
    this.openMe();
  }

  override beforeOpen(): boolean {
    return CardTool.getCard(this.onlyid) !== null;
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  /** The hero may have its new level by now; its slot knows the old one. */
  override afterOpen(): void {
    const { boxCard, labOrigLev, labCurLev } = this.view;
    const card = CardTool.getCard(this.onlyid)!;
    const before = SysRef.levCrystalManager.levelBefore(this.onlyid) ?? card.Level;
    boxCard.dataSource = CardTool.genCard(card.CardID, this.level);
    labOrigLev.text = `Lv.${before}`;
    labCurLev.text = `Lv.${this.level}`;
  }
}
