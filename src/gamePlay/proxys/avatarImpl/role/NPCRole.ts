/*
 * Behaves exactly like `MonsterRole` except for the type it reports.
 */
import { MonsterRole } from './MonsterRole';
import { RoleType } from './RoleType';

export class NPCRole extends MonsterRole {
  override readonly roleType = RoleType.NPC;
}
