interface CharacterClass {
  name: string;
  symbol: string;
  portrait: string;
}

const kinds: readonly CharacterClass[] = [
  { name: '野蛮人', symbol: 'zhanshi.png', portrait: 'yemanrenicon.png' },
  { name: '女巫', symbol: 'fashi.png', portrait: 'nvwuicon.png' },
  { name: '亚马逊', symbol: 'jianshi.png', portrait: 'yamaxunicon.png' },
  { name: '通用', symbol: '', portrait: '' },
];

/** The classes of roles and equipment. */
export class ClassType {
  static readonly BAR = 0;
  static readonly SOR = 1;
  static readonly AMA = 2;
  static readonly ALL = 3;

  static toName(type: number): string {
    return kinds[type]?.name ?? '未知职业';
  }

  /** A picture of the base UI. */
  static toSimbol(classType: number): string {
    return kinds[classType]?.symbol ?? '';
  }

  /** A picture of the icons. */
  static toPortrait(classType: number): string {
    return kinds[classType]?.portrait ?? '';
  }
}
