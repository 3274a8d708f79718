import type { SimpleCret } from '#src/gamePlay/proxys/logicImpl/materias/SimpleCret';
import { AvatarScene } from '../AvatarScene';
import type { RoleTpl } from '../role/RoleData';
import { EffectAnimation } from './EffectAnimation';
import { EffectManager } from './EffectManager';

export interface MagicData {
  /** Tells it from the data of a role. */
  bSingle: true;
  cret: SimpleCret;
  point: { x: number; y: number };
  templateInfo?: RoleTpl | null;
}

/** Magic on the ground. It lasts until it is taken away. */
export class MagicEffect extends EffectAnimation {
  private deadEffect = 0;

  override init({ templateInfo }: MagicData): void {
    this.deadEffect = templateInfo?.deadEffectID ?? 0;
    this.changeSkin(String(templateInfo?.modelId ?? ''), 'start');
    this.play(0, true);
  }

  /** What is left to see when it ends. */
  showDeadEffect(): void {
    if (!this.deadEffect) return;
    const bomb = EffectManager.getEffect(this.deadEffect, 'bomb');
    AvatarScene.current.groundMagicLayer.addChild(bomb).pos(this.x, this.y);
  }
}
