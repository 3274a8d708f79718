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
  static readonly ALL = 3;

  /** A picture of the base UI. */
  static toSimbol(classType: number): string {
    return kinds[classType]?.symbol ?? '';
  }
}
