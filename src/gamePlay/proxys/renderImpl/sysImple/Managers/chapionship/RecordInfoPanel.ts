import { chapionship6UI } from '#src/gamePlay/ui/chapionship/chapionship6UI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { askRecord } from './askRecord';
import { type Fight, sidesOf } from './sides';

/** A fight of the brackets with both teams; it stands in their place. */
export class RecordInfoPanel extends ManagerBase<chapionship6UI> {
  private fight: Fight | null = null;

  constructor() {
    super(chapionship6UI, 'chapionship.json');
  }

  showPanel(fight: Fight): void {
    this.fight = fight;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ uiStage: SysRef.chapionTop32Panel.view.boxInfo, noTween: true });
    this.onClick({ btnLook: () => askRecord(this.fight!.fightid) });
  }

  override afterOpen(): void {
    const { view } = this;
    const [attacker, enemy] = sidesOf(this.fight!);
    this.hideTrees(true);
    view.boxLeft.dataSource = attacker.team;
    view.boxRight.dataSource = enemy.team;
    view.boxWin.dataSource = attacker;
    view.boxLost.dataSource = enemy;
  }

  override afterClose(): void {
    this.hideTrees(false);
  }

  private hideTrees(hidden: boolean): void {
    const { boxTop, boxInfo } = SysRef.chapionTop32Panel.view;
    boxTop.visible = !hidden;
    boxInfo.visible = hidden;
  }
}
