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
  static readonly equipEnum: readonly number[] = [
    EquipType.WEP,
    EquipType.ARMOR,
    EquipType.HELM,
    EquipType.BOOTS,
  ];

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

const kinds: { readonly [slot: number]: { name: string; icon: string } | undefined } = {
  [EquipType.WEP]: { name: '武器', icon: 'wuqi.png' },
  [EquipType.ARMOR]: { name: '盔甲', icon: 'yifu.png' },
  [EquipType.BOOTS]: { name: '靴子', icon: 'xiezi.png' },
  [EquipType.HELM]: { name: '头盔', icon: 'toukui.png' },
};
