import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { EditorImg } from '#src/game/bry/render/sysTools/comp/EditorImg';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import type { Chapter } from './ClanBossManager';

interface Controls {
  icon: EditorImg;
  labChapter: Label;
  kill: Picture;
  lock: Picture;
}

/** A chapter in the row of bosses. */
export class ClanBossBox extends Cell<Chapter, Controls> {
  protected override showRecord({ row, killed, locked }: Chapter): void {
    const { icon, labChapter, kill, lock } = this.controls;
    const boss = QueryTools.getCretTpl(row.bossID);
    icon.resID = boss && `${boss.icon}.png`;
    icon.gray = killed;
    labChapter.text = row.desc;
    kill.visible = killed;
    lock.visible = locked;
  }
}
