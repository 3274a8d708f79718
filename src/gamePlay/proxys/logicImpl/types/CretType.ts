/*
 * Tells kinds of creatures apart, monsters by the range of their template id and others by the
 * `btCretType` of their record.
 */
import type { CretRecord } from '../materias/CretRecord';
import type { CretTpl } from '../materias/CretTpl';
import { firstMonster, QueryTools } from '../QueryTools';

/** Kinds of creatures. */
export class CretType {
  static readonly ALL = 0;
  static readonly PLAYER = 1;
  static readonly NPC = 2;
  static readonly MONSTER = 3;
  static readonly PET = 4;
  static readonly DROPITEMS = 5;
  static readonly TROOPS = 6;

  /**
   * Text that is not a number becomes NaN, which gives false.
   */
  static isMonster(baseID: number | string): boolean {
    return Number(baseID) >= firstMonster;
  }

  static getTpl(id: number | string): CretTpl | null {
    return QueryTools.getCretTpl(id);
  }

  /**
   * A creature without `feature` is of no type.
   */
  static isType(type: number | string, cret: CretRecord): boolean {
    return cret.feature?.btCretType === Number(type);
  }
}
