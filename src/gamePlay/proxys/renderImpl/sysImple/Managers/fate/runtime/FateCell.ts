import type { Label, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { QualityType } from '../../item/QualityType';
import type { Fortune } from '../shared/Fortune';

export interface FateControls {
  ctn: IconApe;
  lev?: Label;
  name?: Label;
}

/** Base of the cells that show a fortune: its icon, or the effect of the best ones, and its name. */
export abstract class FateCell<R, C extends FateControls = FateControls> extends Cell<R, C> {
  private effect: Sprite | null = null;
  private playing = 0;

  override built(): void {
    super.built();
    this.on('click', this, this.onMouseClick);
  }

  abstract onMouseClick(): void;

  protected override showNothing(): void {
    this.showFortune(null);
  }

  protected showFortune(fortune: Fortune | null): void {
    const { ctn, lev, name } = this.controls;
    const color = fortune ? QualityType.getColor(fortune.item.quality) : '';
    const effect = fortune?.tpl.eff ?? 0;
    ctn.resID = fortune && !effect ? `${fortune.item.icon}.png` : '';
    this.play(effect);
    if (name) Object.assign(name, { text: fortune?.tpl.name ?? '', color });
    if (lev) lev.text = fortune && !fortune.noLevel ? levelOf(fortune) : '';
  }

  private play(effect: number): void {
    if (effect === this.playing) return;
    this.effect?.destroy();
    this.effect = ResGetTools.playSkEffect(this.controls.ctn, effect, 'start', true);
    this.playing = effect;
  }
}

function levelOf({ tpl }: Fortune): string {
  return tpl.isExpProp ? '经验' : `${tpl.level}级`;
}
