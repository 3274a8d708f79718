import type { PointerInfo } from '#engine';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { buffUI } from '#src/gamePlay/ui/combat/buffUI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { FellowBuffCell } from './FellowBuffCell';

/** All units of a battle with their statuses, as they are when it opens. */
export class CombatBuffPanel extends ManagerBase<buffUI> {
  constructor() {
    super(buffUI);
  }

  /** A tap on a unit explains its statuses, one beside them closes the window. */
  override mouse_click({ chain }: PointerInfo): void {
    if (!chain.some((node) => node instanceof FellowBuffCell)) this.closeMe();
  }

  override afterOpen(): void {
    const { listSelf, listFoe, labSelfName, labTargetName } = this.view;
    const field = SysRef.combatChlgManager.curField;
    const units = field?.chlgInfo
      ? [...field.stageDic.values()].flatMap(({ cret }) => cret ?? [])
      : [];
    const inOrder = (a: Cret, b: Cret) => a.index! - b.index!;
    listSelf.array = units.filter((unit) => unit instanceof Role).sort(inOrder);
    listFoe.array = units.filter((unit) => !(unit instanceof Role)).sort(inOrder);
    labSelfName.text = field?.getAtkerName() ?? '';
    labTargetName.text = field?.getTargetName() ?? '';
  }
}
