import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { playSound } from '#src/gamePlay/proxys/logicImpl/commands';
import { ImpactSoundRes } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/ImpactSoundRes';
import { RoleBase } from './RoleBase';
import { RoleType } from './RoleType';

/** By the job of the creature. */
const deathSounds = [ImpactSoundRes.DEATH_BAR, ImpactSoundRes.DEATH_SOR, ImpactSoundRes.DEATH_AMA];

/** The figure of a player on the map, and of every fighter in a battle. */
export class PlayerRole extends RoleBase {
  override readonly roleType: string = RoleType.PLAYER;

  protected override initDoll(): void {
    for (const [type, model] of [...this.models].entries()) this.changeModel({ type, model });
    if (this.data.dir !== undefined) this.changeDir(this.data.dir);
    if (this.data.cret?.lifeState === 1) this.toDead(true);
    else this.toStand();
  }

  protected override initShadow(): void {
    const shadow = new IconApe('touying.png', true);
    shadow.anchorX = 0.5;
    shadow.anchorY = 0.5;
    this.shadow = this.addChildAt(shadow, 0);
  }

  override toDead(direct = false): void {
    super.toDead(direct);
    const { job } = this.data.cret?.feature?.Feature ?? {};
    if (!direct && job !== undefined) playSound(deathSounds[job]);
  }
}
