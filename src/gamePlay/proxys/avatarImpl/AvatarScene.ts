import { Sprite } from '#engine';
import type { EffectAnimation } from './effect/EffectAnimation';
import type { RoleBase } from './role/RoleBase';

/** The layers in which the roles of a map live, and who is there. */
export class AvatarScene {
  /** The scene that everybody draws into; `AvatarProxy` puts itself here. */
  static current = new AvatarScene();

  readonly avatarLayer = new Sprite();

  // From the lowest layer to the topmost one.

  /** What lies on the ground: ponds, and the marks below bosses. */
  readonly lowMapEffectLayer = this.addLayer();
  readonly roleShadowLayer = this.addLayer();
  readonly groundMagicLayer = this.addLayer();
  readonly dropItemLayer = this.addLayer();
  /** Roles, and what may hide behind them. */
  readonly roleLayer = this.addLayer();
  /** Clouds and birds. */
  readonly highMapEffectLayer = this.addLayer();

  /** The roles by the temporary ids of their creatures. */
  readonly avatarList = new Map<number, RoleBase>();

  /** The effects of skills that play right now. */
  readonly skillEffectList = new Set<EffectAnimation>();

  // What the player does not want to see.

  hideDrama = false;
  hideGuildSame = false;
  hideGuildOther = false;
  hideBeauty = false;
  hideSkill = false;

  private picked: RoleBase | null = null;

  /** The role that the player has chosen. */
  get chosenRole(): RoleBase | null {
    return this.picked;
  }

  set chosenRole(role: RoleBase | null) {
    if (role === this.picked) return;
    if (this.picked) this.picked.chosen = false;
    this.picked = role;
    if (role && !this.hideDrama) role.chosen = true;
  }

  addSkillEffect<E extends EffectAnimation>(effect: E): E {
    this.skillEffectList.add(effect);
    return effect;
  }

  removeSkillEffect(effect: EffectAnimation): void {
    this.skillEffectList.delete(effect);
  }

  private addLayer(): Sprite {
    return this.avatarLayer.addChild(new Sprite().size(0, 0));
  }
}
