import type { Button, Label, List } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrCell } from '../../Others/runtime/AttrCell';
import { FateEquipTip } from '../FateEquipTip';
import { type Fortune, powerOf } from '../shared/Fortune';
import { FateCell, type FateControls } from './FateCell';

interface Controls extends FateControls {
  attrs: List<AttrCell>;
  rank: Label;
  btnOper: Button;
}

/** A fortune that can be put on, or the one that is worn, with what it gives. */
export class FateEquipCell extends FateCell<Fortune, Controls> {
  override built(): void {
    super.built();
    this.controls.btnOper.on('click', this, this.operate);
  }

  override onMouseClick(): void {}

  protected override showRecord(fortune: Fortune): void {
    const { attrs, rank, btnOper } = this.controls;
    this.showFortune(fortune);
    attrs.array = fortune.tpl.attrs;
    rank.text = `战力：${StrTools.getShortStr(powerOf([fortune.tpl]))}`;
    btnOper.label = FateEquipTip.getMe().isWorn(fortune) ? '卸 下' : '佩 戴';
  }

  private operate(): void {
    if (this.dataSource) FateEquipTip.getMe().operate(this.dataSource);
  }
}
