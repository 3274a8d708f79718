import type { Sprite } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { LayerType } from '../type/LayerType';

/** One effect of a skill, as the cells of its row name it: "310101_0_130_2". */
export interface EffectItem {
  id: number;
  pivotX: number;
  pivotY: number;
  /** A `LayerType`. */
  layer: number;
}

/** The effects of a cell; "0" and an id of 0 are none. */
export function effectsIn(cell: string | undefined): EffectItem[] {
  return StrTools.splitAsInts(cell)
    .map(([id = 0, pivotX = 0, pivotY = 0, layer = LayerType.ON_MODEL_FOOT]) => ({
      id,
      pivotX,
      pivotY,
      layer,
    }))
    .filter(({ id }) => id);
}

/** Starts an effect on the zero point of a layer, or of a unit's own container. */
export function playSkillEffect(
  box: Sprite,
  { id, pivotX, pivotY, layer }: EffectItem,
  isSkeleton: boolean,
  loop = false,
): Sprite | null {
  const effect = isSkeleton
    ? ResGetTools.playSkEffect(box, id, 'texiao', loop, 0, false)
    : ResGetTools.playEffect(box, id, 'start', loop, 0, false);
  if (!effect) return null;
  if (pivotX || pivotY) {
    effect.pivotX = pivotX;
    effect.pivotY = pivotY;
  }
  if (layer === LayerType.ON_MODEL_FOOT) box.setChildIndex(effect, 0);
  return effect;
}

/** Starts an effect that flies over the others until somebody ends it. */
export function playMissile(box: Sprite, item: EffectItem, isSkeleton: boolean): Sprite | null {
  return playSkillEffect(box, { ...item, layer: LayerType.ABOVE_ALL }, isSkeleton, true);
}
