import { MonsterRole } from './MonsterRole';
import { RoleType } from './RoleType';

/** A thing on the map. */
export class StuffRole extends MonsterRole {
  override readonly roleType = RoleType.STUFF;
}
