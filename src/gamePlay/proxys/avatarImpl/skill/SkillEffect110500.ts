/*
 * Shows the cast effect on the caster, turned towards the target, and then leaves three images of
 * the caster along that line. The constructor does the whole cast: it fixes the places at once and
 * hands them to timers, which call leaveImage.
 */
import { timer } from '#engine';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { AvatarScene } from '../AvatarScene';
import { IllusionRoleEffect } from '../effect/IllusionRoleEffect';
import { RoleBaseEffect } from '../effect/RoleBaseEffect';
import type { RoleBase } from '../role/RoleBase';

const images = [1, 2, 3];
const imageDistance = 100;

/** A cast that leaves images of the caster on the way to the target. */
export class SkillEffect110500 {
  constructor(
    private readonly caster: RoleBase,
    target: RoleBase | null,
    mainId: string,
    motion: string,
  ) {
    // Without a target there is no direction, so neither the effect nor the images appear.
    if (!target) return;
    const { x, y } = caster;
    const effect = new RoleBaseEffect(caster, mainId, motion, false).show();
    effect.rotation = MyMath.getAngleByTwoPoint(caster, target);
    effect.y += caster.beatenAnchorY;
    // The rotation above takes degrees, but Math.cos and Math.sin need radians.
    const angle = MyMath.getRadianByTwoPoint(caster, target);
    for (const image of images) {
      // The distances do not depend on the target: if it stands straight to the right, the images
      // lie at x + 100, x + 200 and x + 300, after 5, 35 and 65 ms.
      const way = imageDistance * image;
      const place = [x + way * Math.cos(angle), y + way * Math.sin(angle)] as const;
      timer.once(30 * (image - 1) + 5, this, this.leaveImage, [...place], false);
    }
  }

  private leaveImage(x: number, y: number): void {
    const { caster } = this;
    // The caster may have left the map since the timer was set.
    if (!caster.parent) return;
    AvatarScene.current.roleLayer.addChildAt(new IllusionRoleEffect(caster), 0).pos(x, y);
  }
}
