import { AvatarScene } from '../AvatarScene';
import { EffectAnimation } from './EffectAnimation';

/** An effect of the map that moves by itself. */
export abstract class MovableEffect extends EffectAnimation {
  private static readonly all = new Set<MovableEffect>();

  constructor(mainId: string, motion: string, loop: boolean) {
    super();
    this.changeSkin(mainId, motion);
    this.play(0, loop);
    MovableEffect.all.add(this);
  }

  /** One step of all of them; those that end in it are left out. */
  static updatePos(): void {
    for (const effect of MovableEffect.all) effect._updatePos();
  }

  /** Ends with the scene, and is drawn among the roles. */
  show(): this {
    AvatarScene.current.addSkillEffect(this);
    return AvatarScene.current.roleLayer.addChild(this);
  }

  override destroy(children = true): void {
    MovableEffect.all.delete(this);
    super.destroy(children);
  }

  protected abstract _updatePos(): void;
}
