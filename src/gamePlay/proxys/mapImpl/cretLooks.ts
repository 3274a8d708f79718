/*
 * Works out the template row, model, title and facing with which a creature is shown, and renames
 * mirrored roles. looksOf chooses by the creature type and returns a new object, with wornBy
 * reading model and title from the row. nameMirrored is a separate step that writes to the
 * creature itself.
 */
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ModelID, RoleTpl } from '../avatarImpl/role/RoleData';
import type { Cret } from '../logicImpl/materias/Cret';
import { CretVK } from '../logicImpl/materias/CretVK';
import { CretType } from '../logicImpl/types/CretType';
import { MonsterType } from '../logicImpl/types/MonsterType';

interface Looks {
  templateInfo: RoleTpl | null;
  szModel?: ModelID;
  szTitle?: string;
  dir: number;
}

/** How a creature comes to the map; each kind tells it in another way. */
export function looksOf(cret: Cret): Looks {
  const { btCretType, dwCretTypeId = 0, Feature } = cret.feature ?? {};
  switch (btCretType) {
    case CretType.PLAYER:
      // A player's model id is the sex as a string, not a field of a template row.
      return { templateInfo: cret.getTplInfo(), szModel: String(Feature?.sex), dir: 0 };
    case CretType.NPC: {
      const row = TplTable.getTbl(TplType.NPC).getTplInfo(dwCretTypeId);
      return { ...wornBy(row), dir: row?.dir ?? 0 };
    }
    case CretType.MONSTER:
    case CretType.PET: {
      const row: RoleTpl | null = cret.getTplInfo();
      // The first direction that is set and not negative wins. 0 is a real direction, so it must
      // not be skipped: a creature with 0 keeps it even if its row says 3, while one with -1 takes
      // the 3.
      const dir = [cret.dir, row?.direction].find((one = -1) => one >= 0) ?? 0;
      return { ...wornBy(row), dir };
    }
    default:
      return { templateInfo: cret.getTplInfo(), dir: 0 };
  }
}

/** The mirrored role of a player has that player's name. */
export function nameMirrored(cret: Cret): void {
  const mirrored = MonsterType.isMirrored(cret.getTplInfo()?.type);
  const kinds = [CretType.MONSTER, CretType.PET];
  if (mirrored && kinds.some((kind) => CretType.isType(kind, cret))) {
    cret.sv(CretVK.NAME, cret.feature?.szMasterName);
  }
}

/**
 * Without a row, model and title stay undefined.
 */
function wornBy(templateInfo: RoleTpl | null) {
  const { modelId: szModel, title } = templateInfo ?? {};
  return { templateInfo, szModel, szTitle: title === '0' ? '' : title };
}
