/*
 * Dresses a figure from its model slots, turns it, and starts it standing or already dead. `init`
 * in `RoleFigure` runs `initDoll` first and `initShadow` last. A later death also plays a sound
 * chosen by job.
 */
import { playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { LifeState } from '#src/gamePlay/proxys/logicImpl/types/LifeState';
import { ImpactSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/ImpactSoundRes';
import type { ChildRole } from './ChildRole';
import { RoleBase } from './RoleBase';
import { RoleType } from './RoleType';
import { shadowPicture } from './shadowPicture';

/** By the job of the creature. */
const deathSounds = [ImpactSoundRes.DEATH_BAR, ImpactSoundRes.DEATH_SOR, ImpactSoundRes.DEATH_AMA];

/** The figure of a player on the map, and of every fighter in a battle. */
export class PlayerRole extends RoleBase {
  /**
   * Typed as string so that subclasses can report another type, as `PlayerUIRole` does.
   */
  override readonly roleType: string = RoleType.PLAYER;

  /** Follows the player. */
  childRole: ChildRole | null = null;

  protected override initDoll(): void {
    this.wear(this.models);
    if (this.data.dir !== undefined) this.changeDir(this.data.dir);
    if (this.data.cret?.lifeState === LifeState.DEAD) this.toDead(true);
    else this.toStand();
  }

  /**
   * Index 0 draws it beneath the doll; as a child it travels along, so `moveShadow` skips it.
   */
  protected override initShadow(): void {
    this.shadow = this.addChildAt(shadowPicture('touying.png', true), 0);
  }

  /**
   * Job 0 gives `DEATH_BAR`; with `direct`, as from `initDoll`, no sound plays.
   */
  override toDead(direct = false): void {
    super.toDead(direct);
    const { job } = this.data.cret?.feature?.Feature ?? {};
    if (!direct && job !== undefined) playSound(deathSounds[job]);
  }

  updateNameColor(): void {
    this.refreshNameColor();
  }

  override destroy(children = true): void {
    super.destroy(children);
    this.childRole?.dispose();
  }
}
