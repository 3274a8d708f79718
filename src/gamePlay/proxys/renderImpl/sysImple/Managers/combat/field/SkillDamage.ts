import { type BmpFontLabel, type Box, combatTweener, type TweenValues } from '#engine';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';

const countTime = 200;
const shakeWay = 6;

/** The damage that one side takes by one action, counted up beside the field. */
export class SkillDamage {
  private sum = 0;

  /** The value that shows now; it runs after the sum. */
  shown = 0;

  constructor(
    private readonly box: Box,
    private readonly label: BmpFontLabel,
  ) {}

  add(damage: number): void {
    const { box, label } = this;
    box.visible = true;
    this.sum += damage;
    const step = () => {
      label.text = Math.trunc(this.shown);
    };
    const values: TweenValues<SkillDamage> = { shown: this.sum };
    combatTweener.to(this, values, countTime, { replace: true, step });
    KQTween.shake(label, 0, shakeWay, countTime, true);
  }

  clear(): void {
    combatTweener.clearAll(this);
    this.sum = 0;
    this.shown = 0;
    this.label.text = '';
    this.box.visible = false;
  }
}
