/*
 * Keeps each companion 70 to the left of its owner. Living companions are held in a static set,
 * and one call of `updateInstancesPos` moves them all; until `bindOwer` has been called, a
 * companion stays where it is.
 */
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { MotionCfg } from '../animation/MotionCfg';
import { CatchUp } from '../publics/CatchUp';
import { RoleBase } from './RoleBase';
import { RoleType } from './RoleType';

/** How far behind its owner it stays. */
const distance = 70;

/** A companion that follows a player. */
export class ChildRole extends RoleBase {
  private static readonly all = new Set<ChildRole>();

  override readonly roleType = RoleType.CHILD;

  private readonly catchUp = new CatchUp(this);
  private owner: RoleBase | null = null;
  private moving = false;

  constructor() {
    super();
    ChildRole.all.add(this);
  }

  /** One step of all of them. */
  static updateInstancesPos(): void {
    for (const child of ChildRole.all) child.follow();
  }

  override init(): this {
    this.initShadow();
    this.toStand();
    return this;
  }

  bindOwer(owner: RoleBase): void {
    this.owner = owner;
  }

  override destroy(children = true): void {
    // The static set would otherwise keep the destroyed child and go on stepping it.
    ChildRole.all.delete(this);
    super.destroy(children);
  }

  protected override initShadow(): void {
    this.addGroundShadow();
  }

  private follow(): void {
    if (!this.owner?.stage) return;
    const goal = { x: this.owner.x - distance, y: this.owner.y };
    // Taken before the step, because a child that has reached the goal no longer has a direction
    // to it.
    const dir = MyMath.getDirByTwoPoint(this, goal);
    const moving = this.catchUp.follow(goal);
    this.moveShadow();
    if (moving) this.changeDir(dir);
    // The motion changes only at a start or a stop, so a run is not begun anew with each step.
    if (moving === this.moving) return;
    this.moving = moving;
    if (moving) this.toRun(MotionCfg.RUN, -1);
    else this.toStand();
  }
}
