import { Sprite } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';

const barWidth = 63;
const barHeight = 6;
const grid = '1,1,1,1,0';

/** The least and the greatest share of the hit points that the mana covers. */
const manaShare = { least: 0.25, most: 0.5 };

/** The hit points over a head, with the own role's mana at their end. */
export class HPBar extends Sprite {
  private readonly hp: IconApe;
  private readonly mp: IconApe | null;

  private curHP = 0;
  private fraction = 0;
  private curMP = 0;
  private mpOpen = false;

  constructor(pictureName: string, myRole = false) {
    super();
    this.size(barWidth, barHeight);
    this.pivotX = barWidth / 2;
    this.addPart('bg_xueliang_xiao.png', barWidth);
    this.hp = this.addPart(pictureName, barWidth + 1);
    this.mp = myRole ? this.addPart('xuetiao_lan.png', barWidth + 1) : null;
    this.hpChange(0, 0);
  }

  hpChange(now: number, max: number): void {
    this.curHP = now;
    this.fraction = max > 0 ? now / max : 0;
    this.hp.clip = { x: 0, y: 0, width: barWidth * this.fraction, height: barHeight };
    this.mpChange();
  }

  /** -1 draws the same mana again. */
  mpChange(now = -1): void {
    if (now !== -1) this.curMP = now;
    if (!this.mp) return;
    const { least, most } = manaShare;
    const share = this.curMP > 0 ? Math.min(Math.max(this.curMP / this.curHP, least), most) : 0;
    const filled = barWidth * this.fraction;
    this.mp.visible = this.mpOpen;
    this.mp.x = (1 - share) * filled + 1;
    this.mp.clip = { x: 0, y: 0, width: filled * share, height: barHeight };
  }

  /** Whether the mana shows. */
  setMPOpen(open: boolean): void {
    this.mpOpen = open;
    this.mpChange();
  }

  private addPart(name: string, width: number): IconApe {
    const part = this.addChild(new IconApe(name, true, false));
    part.sizeGrid = grid;
    part.size(width, barHeight);
    return part;
  }
}
