import type { RoleBase } from '../role/RoleBase';
import { MovableEffect } from './MovableEffect';

/** An effect at the feet of a role; `follow` lets it go with the role, and end with it. */
export class RoleBaseEffect extends MovableEffect {
  private readonly leader: RoleBase | null;

  constructor(role: RoleBase, mainId: string, motion: string, follow: boolean, loop = false) {
    super(mainId, motion, loop);
    this.leader = follow ? role : null;
    this.standOn(role);
  }

  protected override _updatePos(): void {
    if (!this.leader) return;
    if (this.leader.parent) this.standOn(this.leader);
    else this.dispose();
  }

  protected standOn({ x, y }: RoleBase): void {
    this.pos(x, y);
  }
}
