import { MonsterRole } from './MonsterRole';
import { RoleType } from './RoleType';

/** It lets clicks through to what lies behind it. */
export class PetRole extends MonsterRole {
  override readonly roleType = RoleType.PET;
}
