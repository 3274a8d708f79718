import { ClassType } from '#src/gamePlay/proxys/logicImpl/types/ClassType';

const kinds: { readonly [slot: number]: { name: string; icon: string } | undefined } = {
  0: { name: '武器', icon: 'wuqi.png' },
  1: { name: '盔甲', icon: 'yifu.png' },
  2: { name: '靴子', icon: 'xiezi.png' },
  3: { name: '头盔', icon: 'toukui.png' },
};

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

  static getEquipType(slot: number): string {
    return kinds[slot]?.name ?? '';
  }

  /** A picture of the base UI for the empty slot. */
  static getTypeIcon(slot: number): string {
    return kinds[slot]?.icon ?? '';
  }

  static jobEquals(a: number, b: number): boolean {
    return a === b || a === ClassType.ALL || b === ClassType.ALL;
  }
}
