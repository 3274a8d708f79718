import type { Button, CheckBox, List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { AttrCell } from '../Others/runtime/AttrCell';
import type { IconGridNameCellL } from '../Others/runtime/IconGridNameCellL';
import type { SkillBox } from '../Rune/SkillBox';
import { GemBagDerive } from './GemBagDerive';
import { GemBagPanel } from './GemBagPanel';
import { type Gem, itemOfGem, skillsOf } from './shared/Gem';

interface Controls {
  boxItem: IconGridNameCellL;
  attr: List<AttrCell>;
  skill: List<SkillBox>;
  btnOper: Button;
  checkState: CheckBox;
}

/** A row of the gem lists: with a button in that of a piece of equipment, with a mark to choose. */
export class GemBagBox extends Cell<Gem, Controls> {
  override built(): void {
    super.built();
    this.controls.btnOper.on('click', this, this.operate);
    this.controls.checkState.on('click', this, this.choose);
  }

  protected override showRecord(gem: Gem): void {
    const { boxItem, attr, skill, btnOper, checkState } = this.controls;
    const choosing = GemBagPanel.getMe().isOpen;
    boxItem.dataSource = itemOfGem(gem);
    attr.array = gem.tpl.attr;
    skill.array = skillsOf(gem.tpl);
    btnOper.visible = !choosing;
    btnOper.label = gem.inlay ? '卸 下' : '镶 嵌';
    checkState.visible = choosing;
    checkState.selected = !!gem.select;
  }

  private operate(): void {
    if (this.dataSource) GemBagDerive.getMe().operate(this.dataSource);
  }

  private choose(): void {
    if (this.dataSource) GemBagPanel.getMe().changeState(this.dataSource);
  }
}
