/*
 * Chooses the class of a role from the kind of its creature, and for monsters and pets also from
 * the type in their template. The role comes back without its data, so the caller still has to
 * pass them to it.
 */
import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { MonsterType } from '#src/gamePlay/proxys/logicImpl/types/MonsterType';
import { MonsterRole } from './MonsterRole';
import { NPCRole } from './NPCRole';
import { PetRole } from './PetRole';
import { PlayerRole } from './PlayerRole';
import type { RoleBase } from './RoleBase';
import type { RoleData } from './RoleData';
import { StuffRole } from './StuffRole';

/** Monsters that stand about like NPCs. */
const standing = 8;

/**
 * A type that is missing here becomes a plain MonsterRole, so only the exceptions need an entry.
 */
const monsters: { readonly [type: number]: new () => RoleBase } = {
  [MonsterType.PET]: PetRole,
  [MonsterType.NORMAL_ACTIVE]: PetRole,
  [MonsterType.ASSISTANT]: PetRole,
  [standing]: NPCRole,
  [MonsterType.STUFF]: StuffRole,
};

/** The role that fits a creature of the map; none for what is no creature. */
export function makeRole({ cret, templateInfo }: RoleData): RoleBase | null {
  // Without a creature or its feature the value is undefined, which ends in the default case and
  // gives null.
  switch (cret?.feature?.btCretType) {
    case CretType.PLAYER:
      return new PlayerRole();
    case CretType.NPC:
      return new NPCRole();
    case CretType.MONSTER:
    case CretType.PET:
      // A missing template counts as type -1, which has no entry, so even a creature of kind PET
      // becomes a MonsterRole then.
      return new (monsters[templateInfo?.type ?? -1] ?? MonsterRole)();
    default:
      return null;
  }
}
