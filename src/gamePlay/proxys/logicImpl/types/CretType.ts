import type { CretRecord } from '../materias/CretRecord';
import { firstMonster } from '../QueryTools';

/** Kinds of creatures. */
export class CretType {
  static readonly PLAYER = 1;
  static readonly NPC = 2;
  static readonly MONSTER = 3;
  static readonly PET = 4;
  static readonly DROPITEMS = 5;
  static readonly TROOPS = 6;

  static isMonster(baseID: number | string): boolean {
    return Number(baseID) >= firstMonster;
  }

  static isType(type: number | string, cret: CretRecord): boolean {
    return cret.feature?.btCretType === Number(type);
  }
}
