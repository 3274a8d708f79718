/*
 * Shows a rune with its attributes and skills, and passes it to `RuneBagPanel` when the button is
 * tapped. The panel knows the slot and the card, so the cell hands over the rune alone.
 */
import type { Button, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { AttrCell } from '../Others/runtime/AttrCell';
import type { IconGridNameCellL } from '../Others/runtime/IconGridNameCellL';
import { RuneBagPanel } from './RuneBagPanel';
import type { SkillBox } from './SkillBox';
import type { Rune } from './shared/Rune';

interface Controls {
  boxItem: IconGridNameCellL;
  attr: List<AttrCell>;
  skill: List<SkillBox>;
  btnOper: Button;
}

/** A rune that can be put on, or the one that is worn. */
export class RuneBagBox extends Cell<Rune, Controls> {
  override built(): void {
    super.built();
    this.controls.btnOper.on('click', this, this.operate);
  }

  protected override showRecord({ data }: Rune): void {
    const { boxItem, attr, skill, btnOper } = this.controls;
    boxItem.dataSource = data;
    attr.array = data.attrs;
    skill.array = data.skills;
    // The panel's `operate` goes by the same `equip`, so the label names the request that a tap
    // will send.
    btnOper.label = data.equip ? '卸 下' : '穿 戴';
  }

  private operate(): void {
    if (this.dataSource) RuneBagPanel.getMe().operate(this.dataSource);
  }
}
