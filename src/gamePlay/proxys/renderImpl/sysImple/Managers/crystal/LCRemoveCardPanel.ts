import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { yuanlishuijing1UI } from '#src/gamePlay/ui/crystal/yuanlishuijing1UI';
import { CardTool } from '../card/cardBase/CardTool';
import { ManagerBase } from '../ManagerBase';
import type { CrystalSlot } from './CrystalSlot';
import { LevCrystalCmd } from './LevCrystalCmd';

/** Asks whether a hero is to leave the crystal, and shows what level it gets back. */
export class LCRemoveCardPanel extends ManagerBase<yuanlishuijing1UI> {
  private slot!: CrystalSlot;

  constructor() {
    super(yuanlishuijing1UI, 'yuanlishuijing.json');
  }

  removeCard(slot: CrystalSlot): void {
    this.slot = slot;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnCancel: this.closeMe, btnConfirm: this.confirm });
  }

  override afterOpen(): void {
    const { boxCurCard, boxOrigCard, labCurLev, labOrigLev, labCDDesc } = this.view;
    const { card, before } = this.slot;
    boxCurCard.dataSource = card;
    labCurLev.text = `Lv.${card!.Level}`;
    boxOrigCard.dataSource = CardTool.genCard(card!.CardID, before);
    labOrigLev.text = `Lv.${before}`;
    const format = '[hour]:[mm]:[ss]后槽位可重新添加英雄';
    labCDDesc.text = TimerServer.formatByMiniSec(format, constantOf(242) * 1000, true);
  }

  private confirm(): void {
    if (!this.isOpen) return;
    this.sendRpcNotice(LevCrystalCmd.REQ_REMOVE_CARD, { cellIndex: this.slot.index });
    this.closeMe();
  }
}
