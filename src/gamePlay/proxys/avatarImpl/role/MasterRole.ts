import { PlayerRole } from './PlayerRole';
import { RoleType } from './RoleType';

/** The player's own role on the map. */
export class MasterRole extends PlayerRole {
  override readonly roleType = RoleType.MASTER;
}
