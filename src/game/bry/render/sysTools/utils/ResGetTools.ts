import type { Picture, Sprite } from '#engine';
import { LoaderNotice } from '#src/game/resource/loader/LoaderNotice';
import { BRYRender } from '../../BRYRender';

type EffectID = string | number | null | undefined;

/** Makes the effects. The avatar side, which stands above the toolkit, enters its own. */
export interface EffectMaker {
  /** An effect of frames that plays already; a cycle time of 0 leaves the configured one. */
  getEffect(id: EffectID, motion: string, loop: boolean, cycleT: number): Sprite;
  /** A skeleton effect that plays already; without `loop` it removes itself at its end. */
  getSkEffect(id: EffectID, motion: string, loop: boolean, cycleT: number): Sprite;
  /** Loads an effect of frames and keeps it until the end of the run. */
  holdEffect(id: string, motion: string): void;
}

/**
 * Pictures of the base UI and effects in one line. An effect id of none, "" or "0" shows none.
 *
 * An effect stands in the middle of its box. The box needs a written size for that, or its middle
 * moves with what is put inside, the effect itself included; figures are written as 0 x 0.
 */
export class ResGetTools {
  static effects: EffectMaker | null = null;

  /** The highlight of each target. */
  private static readonly tipEffects = new WeakMap<Sprite, Sprite>();

  /** Nothing while the picture is not held. */
  static getBaseUI(picName: string): Picture['texture'] {
    let found: Picture['texture'] = null;
    BRYRender.resourceLoader.handleLogicCommand(LoaderNotice.BASE_UI_GET, {
      id: picName,
      backFunction: (texture: Picture['texture']) => {
        found = texture;
      },
    });
    return found;
  }

  static playEffect(
    box: Sprite,
    effID: EffectID,
    motion = 'start',
    loop = false,
    cycleT = 0,
    center = true,
  ): Sprite | null {
    if (!hasEffect(effID) || !ResGetTools.effects) return null;
    return show(box, ResGetTools.effects.getEffect(effID, motion, loop, cycleT), center);
  }

  static playSkEffect(
    box: Sprite,
    effID: EffectID,
    motion = 'texiao',
    loop = false,
    cycleT = 0,
    center = true,
  ): Sprite | null {
    if (!hasEffect(effID) || !ResGetTools.effects) return null;
    return show(box, ResGetTools.effects.getSkEffect(effID, motion, loop, cycleT), center);
  }

  /** Shows or hides the one highlight of a target, and returns it. */
  static showTipOperEff(target: Sprite, visible: boolean, effectId = '40002'): Sprite | null {
    const made = ResGetTools.tipEffects.get(target) ?? null;
    if (!visible) {
      made?.removeSelf();
      return made;
    }
    if (made) return target.addChild(made);
    const effect = ResGetTools.playEffect(target, effectId, 'start', true);
    if (effect) ResGetTools.tipEffects.set(target, effect);
    return effect;
  }

  static addCPBgEff(box: Sprite): Sprite | null {
    return ResGetTools.showTipOperEff(box, true, '40038');
  }
}

/** An empty cell of a table names none, as "0" does. */
function hasEffect(id: EffectID): boolean {
  return String(id || '0') !== '0';
}

function show(box: Sprite, effect: Sprite, center: boolean): Sprite {
  if (center) effect.pos(box.width >> 1, box.height >> 1);
  return box.addChild(effect);
}
