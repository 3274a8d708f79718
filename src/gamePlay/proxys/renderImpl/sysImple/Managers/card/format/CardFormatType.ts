/** The line-ups that the server keeps. Those of the ring have three teams, each a type. */
export class CardFormatType {
  static readonly HUNT = 0;
  static readonly ARENA = 1;
  static readonly CHAPION = 2;
  static readonly LADDER = 3;
  static readonly CSARENA_DEF = 4;
  static readonly CSARENA_ATK = 7;
  static readonly KINGS_ROAD = 10;

  /** Places in a team. */
  static readonly MAX_NUM = 6;

  /** What "7.20" calls the line-ups of three teams. */
  static readonly MULTI_CS_ARENA_DEF = 0;
  static readonly MULTI_CS_ARENA_ATK = 1;

  static readonly ADV_ENDLESS_PRAC = 1;
  static readonly ADV_HERO_EXPD = 2;
  static readonly ADV_GOD_RIFT = 3;

  /** The line-up that is shown of another player. */
  static CURTYPE = 0;

  static getFmtName(type: number): string {
    return names[type] ?? '战斗';
  }

  /** Whether opponents need not see the team. */
  static needHide(type: number): boolean {
    return type >= CardFormatType.CSARENA_DEF && type < CardFormatType.CSARENA_ATK;
  }
}

const defence = '跨服擂台防守';
const attack = '跨服擂台进攻';

const names = [
  '冒险',
  '竞技场',
  '冠军赛',
  '天梯赛',
  defence,
  defence,
  defence,
  attack,
  attack,
  attack,
  '跨服段位',
];
