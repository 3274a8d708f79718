import { Ease, type Sprite, tweener } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { yingxiongxinxiUI } from '#src/gamePlay/ui/card/yingxiongxinxiUI';
import type { Card } from '../cardBase/Card';
import { showStars } from '../cardBase/showStars';

const swollen = 1.8;
const shrinkTime = 600;

/** Level, tier and stars beside the figure. A level or a tier that has just risen is large at first. */
export class HeroRank {
  /** What is shown; none before a hero has come. */
  private before: Pick<Card, 'Level' | 'Insqua'> | null = null;

  constructor(private readonly view: yingxiongxinxiUI) {}

  /** Another hero is shown from now on. */
  forget(): void {
    this.before = null;
  }

  show({ Level, Insqua, Star }: Card): void {
    const { labLevel, imgIns, labIns, listStar } = this.view;
    const { before } = this;
    this.before = { Level, Insqua };
    labLevel.text = Level;
    imgIns.visible = Insqua > 0;
    labIns.text = `${StrTools.num2Char(Insqua)}\n阶`;
    showStars(listStar, Star);
    if (before && Level > before.Level) swell(labLevel);
    if (before && Insqua > before.Insqua) swell(imgIns);
  }
}

function swell(control: Sprite): void {
  control.scaleX = control.scaleY = swollen;
  tweener.to(control, { scaleX: 1, scaleY: 1 }, shrinkTime, { ease: Ease.circIn, replace: true });
}
