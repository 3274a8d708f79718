import type { Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { DivinationInfo } from './DivinationTpl';

export interface Diviner {
  row: DivinationInfo;
  /** The one who divines next. */
  current: boolean;
  last: boolean;
}

interface Controls {
  head: Picture;
  select: Picture;
  arrow: Sprite;
  name: Label;
}

/** One of those who read the stars; the one who is called shines. */
export class DivineBox extends Cell<Diviner, Controls> {
  protected override showRecord({ row, current, last }: Diviner): void {
    const { head, select, arrow, name } = this.controls;
    head.skin = `ui/zhanbu/${row.res}.png`;
    select.skin = `ui/zhanbu/${row.res}_1.png`;
    head.visible = !current;
    select.visible = current;
    arrow.visible = !last;
    name.text = row.name;
  }
}
