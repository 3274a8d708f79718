/*
 * Copies the units, config, motion and direction of a role's doll into a new one, then fades from
 * 0.9 to 0.1 in two seconds and destroys itself. Position and layer are left to the caller.
 */
import { Sprite, tweener } from '#engine';
import { DollAnimation } from '../animation/doll/DollAnimation';
import type { RoleBase } from '../role/RoleBase';

/** The image of a role that it leaves behind for a moment. */
export class IllusionRoleEffect extends Sprite {
  constructor({ doll }: RoleBase) {
    super();
    const image = this.addChild(new DollAnimation());
    for (const { unitName, resID } of doll.aniUnitArr) image.changeUnitSkin(unitName, resID);
    image.changeConfig(doll.config);
    image.changeMotion(doll.motion, doll.loop);
    image.changeDir(doll.dir);
    this.alpha = 0.9;
    tweener.to(this, { alpha: 0.1 }, 2000, { end: () => this.destroy() });
  }
}
