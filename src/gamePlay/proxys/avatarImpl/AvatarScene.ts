import { type Point, Sprite } from '#engine';
import { MapUtil } from '../mapImpl/engine/MapUtil';
import type { EffectAnimation } from './effect/EffectAnimation';
import type { MasterRole } from './role/MasterRole';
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

  /** The player's own role. */
  master: MasterRole | null = null;

  /** The effects of skills that play right now. */
  readonly skillEffectList = new Set<EffectAnimation>();

  // What the player does not want to see.

  hideDrama = false;
  hideGuildSame = false;
  hideGuildOther = false;
  hideBeauty = false;
  hideSkill = false;

  private picked: RoleBase | null = null;
  private hovered: RoleBase | null = null;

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

  /** The role under the pointer. */
  get mouseOverRole(): RoleBase | null {
    return this.hovered;
  }

  set mouseOverRole(role: RoleBase | null) {
    if (role === this.hovered) return;
    if (this.hovered) this.hovered.mouseOver = false;
    this.hovered = role;
    if (role) role.mouseOver = true;
  }

  getRole(tmpId: number | undefined): RoleBase | null {
    return this.avatarList.get(tmpId ?? 0) ?? null;
  }

  // Where roles are, and null for those that are not there.

  getRolePixPoint(tmpId: number): Point | null {
    const role = this.getRole(tmpId);
    return role && { x: role.x, y: role.y };
  }

  getRoleGridPoint(tmpId: number): Point | null {
    const pixel = this.getRolePixPoint(tmpId);
    return pixel && MapUtil.pix2Grid(pixel);
  }

  getMasterPixPoint(): Point | null {
    return this.master && { x: this.master.x, y: this.master.y };
  }

  getMasterGridPoint(): Point | null {
    return this.master && MapUtil.pix2Grid(this.master, true);
  }

  roleIsMoving(tmpId: number): boolean {
    return this.getRole(tmpId)?.isMoving ?? false;
  }

  roleCanMove(tmpId: number): boolean {
    return this.getRole(tmpId)?.canMove ?? false;
  }

  /** Whether a role walks to that cell already. */
  cretSameDest({ x, y }: Point, tmpId: number): boolean {
    const role = this.getRole(tmpId);
    const end = role?.isMoving ? role.destGridPoint : null;
    return end?.x === x && end.y === y;
  }

  /** Milliseconds that a motion of the player's own role takes, 0 without one. */
  getMasterMotionCycleTime(motion: string | undefined): number {
    return this.master?.doll.getMotionT(motion ?? '') ?? 0;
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
