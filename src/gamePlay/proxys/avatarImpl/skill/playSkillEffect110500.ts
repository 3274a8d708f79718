/*
 * Plays the cast effect on the caster, turned towards the target, and sets three timers that leave
 * images of the caster along the way. The places are worked out at the cast, so the line stays put
 * even if the caster walks on.
 */
import { timer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { AvatarScene } from '../AvatarScene';
import { IllusionRoleEffect } from '../effect/IllusionRoleEffect';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import type { RoleBase } from '../role/RoleBase';

const images = [1, 2, 3];
const imageDistance = 100;

/** The cast of skill 110500: images of the caster lie on the way to the target. */
export function playSkillEffect110500(
  caster: RoleBase,
  target: RoleBase | null,
  mainId: string,
  motion: string,
): void {
  if (!target) return;
  const { x, y } = caster;
  const effect = new RoleBaseEffect(caster, mainId, motion, false).show();
  // Degrees here, radians for the sines below; the two are not interchangeable.
  effect.rotation = MyMath.getAngleByTwoPoint(caster, target);
  effect.y += caster.beatenAnchorY;
  const angle = MyMath.getRadianByTwoPoint(caster, target);
  for (const image of images) {
    const way = imageDistance * image;
    const place = [x + way * Math.cos(angle), y + way * Math.sin(angle)] as const;
    // The caster is handed over as the this of leaveImage. The images follow after 5, 35 and 65
    // ms, at 100, 200 and 300 from the start.
    timer.once(30 * (image - 1) + 5, caster, leaveImage, [...place], false);
  }
}

/**
 * Index 0 puts the image behind everything else in the layer; a caster that has left the map
 * leaves none.
 */
function leaveImage(this: RoleBase, x: number, y: number): void {
  if (this.parent)
    AvatarScene.current.roleLayer.addChildAt(new IllusionRoleEffect(this), 0).pos(x, y);
}
