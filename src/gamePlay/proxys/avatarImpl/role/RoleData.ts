import type { Point } from '#engine';
import type { CretRecord } from '#src/gamePlay/proxys/logicImpl/materias/CretRecord';

export type ModelID = number | string;

/** What a role reads of a row of a creature. Only the tables of a game with maps have these. */
export interface RoleTpl {
  /** A `MonsterType`. */
  type?: number;
  /** In ten-thousandths. */
  scaleModel?: number;
  /** Effect on the ground below a boss. */
  auraEff?: string;
  dieSound?: string;
  /** Effect and its motion, joined by "-". */
  respawnEff?: string;
  modelId?: ModelID;
  title?: string;
  /** Where it looks: the first of NPCs, the second of monsters. */
  dir?: number;
  direction?: number;
  deadEffectID?: number;
}

/** What a role sprite is made from. */
export interface RoleData {
  /** None for the figures of panels. */
  cret?: CretRecord;
  templateInfo?: RoleTpl | null;
  dir?: number;
  point?: Point;
  /** Models by `ModelType`, when no creature has them. */
  arModels?: ModelID[];
  /** A single body, of monsters and of figures on panels. */
  szModel?: ModelID;
  /** What the creature is called besides its name; "0" or nothing for most. */
  szTitle?: string;
}
