import type { RoleBase } from '../role/RoleBase';
import { RoleBeatenEffect } from './RoleBeatenEffect';

/** A blast; whoever makes it puts it in its place. */
export class ExplodeEffect extends RoleBeatenEffect {
  protected override standOn({ x, y }: RoleBase): void {
    this.pos(x, y);
  }
}
