import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import { FightType } from './FightType';

const names: { readonly [kind: number]: string | undefined } = {
  [FightType.HOT]: '热门',
  [FightType.ARENA]: '竞技场',
  [FightType.CHAPION]: '冠军赛',
  [FightType.LADDER]: '跨服天梯',
  [FightType.FIGHT]: '切磋',
};

/** What stands after the numbers of a filter, and further after a single one. */
const units: { readonly [kind: number]: readonly [string, string] | undefined } = {
  [FightType.ARENA]: ['名', '以后'],
  [FightType.FIGHT]: ['级', '以上'],
};

const stages: { readonly [stage: number]: string | undefined } = { 1: '4强赛', 2: '32强赛' };

const everything = '0';

/** What can be done with battle videos, the `opttype` of "2.70", and what their kinds are called. */
export class VideoOperType {
  static readonly REQ_INFO = 0;
  static readonly REQ_REPLAY = 1;
  static readonly REQ_LIKE = 2;
  static readonly REQ_SHARE = 3;
  static readonly REQ_COLLECT = 4;
  static readonly REQ_CANCEL = 5;

  /** The name of a kind, or with `con` that of one of its filters. */
  static getDesc(kind: number, filter = '', con = false): string {
    if (!con) return names[kind] ?? '';
    if (!(kind in names)) return '';
    if (filter === everything || kind === FightType.LADDER) return '全部';
    const numbers = readInts(filter);
    if (kind === FightType.CHAPION) return VideoOperType.getChapionDesc(numbers[0]!);
    const [unit, further] = units[kind] ?? ['', ''];
    return numbers.length > 1 ? numbers.join('-') + unit : numbers[0] + unit + further;
  }

  static getChapionDesc(stage: number): string {
    return stages[stage] ?? '';
  }
}
