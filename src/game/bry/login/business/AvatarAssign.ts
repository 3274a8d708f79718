import type { RoleEntry } from './RoleEntry';
import { AvatarLoginVO } from './vo/AvatarLoginVO';

/** Keeps the roles of the account, and what the game server is asked with. */
export class AvatarAssign {
  roles: readonly RoleEntry[] = [];
  readonly avatarLoginVO = new AvatarLoginVO();

  setCanSelectAvatarList(list: readonly RoleEntry[]): void {
    this.roles = list;
  }
}
