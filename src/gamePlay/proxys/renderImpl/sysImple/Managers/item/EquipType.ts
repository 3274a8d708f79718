import { ClassType } from '#src/gamePlay/proxys/logicImpl/types/ClassType';

/** The slots for equipment. */
export class EquipType {
  static readonly WEP = 0;
  static readonly ARMOR = 1;
  static readonly BOOTS = 2;
  static readonly HELM = 3;
  static readonly JEWEL = 4;
  static readonly RUNE = 5;
  static readonly RUNE2 = 6;
  static readonly TYPE_NUM = 7;

  /** The order in which the worn pieces are shown. */
  static readonly equipEnum: readonly number[] = [0, 1, 3, 2];

  static jobEquals(a: number, b: number): boolean {
    return a === b || a === ClassType.ALL || b === ClassType.ALL;
  }
}
