import { create, type Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { iconFile } from '#src/game/bry/render/sysTools/utils/iconFile';
import type { Cret } from '#src/gamePlay/proxys/logicImpl/materias/Cret';
import { FellowGrid } from '../../grid/FellowGrid';

interface Controls {
  imgDeadTip: Picture;
  imgCombat: Picture;
}

/** Without a `belong` the head would have no frame. */
const framedByQuality = 1;

/** The head of a reserve, and whether it is fighting or has fallen. */
export class AlterCell extends Cell<Cret, Controls> {
  private head: FellowGrid | null = null;

  protected override showRecord(cret: Cret): void {
    this.showHead(cret);
    const alive = cret.curHP! > 0;
    this.controls.imgDeadTip.visible = !alive;
    this.controls.imgCombat.visible = alive && cret.onCombat === true;
  }

  private showHead(cret: Cret): void {
    const row = cret.getTplInfo();
    if (this.head) this.head.visible = row !== null;
    if (!row) return;
    const baseInfo = { quality: row.quality, belong: framedByQuality };
    const info = { baseInfo, templateInfo: { icon: iconFile(row) } };
    if (this.head) this.head.info = info;
    else this.head = this.addChildAt(create(FellowGrid, info), 0);
  }
}
