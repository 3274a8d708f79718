import type { RoleBase } from '../role/RoleBase';
import { RoleBaseEffect } from './RoleBaseEffect';

/** An effect where a role is hit. */
export class RoleBeatenEffect extends RoleBaseEffect {
  protected override standOn({ x, y, beatenAnchorY }: RoleBase): void {
    this.pos(x, y + beatenAnchorY);
  }
}
