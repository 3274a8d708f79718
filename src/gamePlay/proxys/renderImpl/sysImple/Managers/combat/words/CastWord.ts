/*
 * Puts a portrait beside the text of a flying word and takes its instances from a pool of their
 * own.
 */
import { create, pool } from '#engine';
import { RoundImg } from '#src/game/bry/render/sysTools/comp/RoundImg';
import { ToggleWord } from './ToggleWord';

const poolName = 'CastWord';
const portraitSize = 64;

/** The name of a skill beside the portrait of its caster. */
export class CastWord extends ToggleWord {
  /**
   * Field initialisers run right after `super`, so the portrait exists when the constructor lays
   * it out.
   */
  private readonly portrait = this.addChild(create(RoundImg));

  constructor(poolName: string) {
    super(poolName);
    const { label, strip, portrait } = this;
    label.pos(60, 5);
    label.height = portraitSize;
    label.fontSize = 30;
    label.valign = 'middle';
    strip.height = portraitSize;
    portrait.size(portraitSize, portraitSize);
  }

  static override getIns(): CastWord {
    return pool.take(poolName, () => create(CastWord, poolName));
  }

  /** The portrait is an icon. */
  setCastInfo(icon: string, text: string, color?: string): void {
    // Both are set at each use, since a pooled word may still show its last caster.
    this.portrait.resID = icon;
    this.setWord(text, color);
  }
}
