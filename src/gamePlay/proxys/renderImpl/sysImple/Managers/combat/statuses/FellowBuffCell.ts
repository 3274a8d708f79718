import type { List } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import type { StatusRecord } from '#src/gamePlay/proxys/logicImpl/materias/StatusRecord';
import { CardTool } from '../../card/cardBase/CardTool';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import type { BuffIconCell } from './BuffIconCell';
import { BuffListPanel } from './BuffListPanel';

interface Controls {
  boxGrid: FlatCardGrid;
  listBuffs: List<BuffIconCell>;
}

/** A unit of a battle with its statuses; a tap explains them. */
export class FellowBuffCell extends Cell<Cret, Controls> {
  private shown: StatusRecord[] = [];

  override built(): void {
    super.built();
    this.on('click', this, this.showBuffs);
  }

  /** The fallen are grey and have no statuses. */
  protected override showRecord(unit: Cret): void {
    const { boxGrid, listBuffs } = this.controls;
    const alive = (unit.curHP ?? 0) > 0;
    boxGrid.dataSource = CardTool.genCard(unit.feature?.dwCretTypeId ?? 0, unit.level);
    boxGrid.gray = !alive;
    const states = alive ? Object.values(unit.states) : [];
    this.shown = states.filter(({ templateInfo }) => templateInfo?.show);
    this.shown.sort((a, b) => (b.dwRestRound ?? 0) - (a.dwRestRound ?? 0));
    listBuffs.array = this.shown;
  }

  private showBuffs(): void {
    BuffListPanel.getMe().showBuffs(this.shown);
  }
}
