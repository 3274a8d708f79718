import type { Label, Picture } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { GameAction } from '../../Others/GameAction';
import type { ClanTask } from './clanTasks';

interface Controls {
  time: Label;
  desc: Label;
  val: Label;
  finish: Picture;
  btnAct: ScaleButton;
}

/** A task for the clan, and the way to where it is done. */
export class ClanTaskCell extends Cell<ClanTask, Controls> {
  override built(): void {
    super.built();
    this.controls.btnAct.on('click', this, () => {
      if (this.dataSource) GameAction.doAction(this.dataSource.row.actID);
    });
  }

  protected override showRecord({ row, done, finished }: ClanTask): void {
    const { time, desc, val, finish, btnAct } = this.controls;
    time.text = `${done}/${row.num}`;
    desc.text = row.desc;
    val.text = `+${row.rwd}`;
    finish.visible = finished;
    btnAct.visible = !finished;
  }
}
