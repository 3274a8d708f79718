import { RankType } from './RankType';

/** The windows of rankings: how far players have come, and how strong their heroes are. */
export const progress = 1;
export const growth = 2;

interface Ranking {
  kind: number;
  /** What the places go by. */
  caption: string;
  /** The kind of the achievements that belong to it. */
  achievements?: number;
}

/** In the order of the tabs. */
export const rankings: { readonly [mainType: number]: readonly Ranking[] } = {
  [progress]: [
    { kind: RankType.CP, caption: '战斗力', achievements: 4 },
    { kind: RankType.STAGE, caption: '剧情进度', achievements: 0 },
    { kind: RankType.LEVEL, caption: '等级', achievements: 3 },
    { kind: RankType.ENDLESS, caption: '层数' },
    { kind: RankType.ARENA, caption: '积分' },
  ],
  [growth]: [
    { kind: RankType.WATER, caption: '英雄战力', achievements: 5 },
    { kind: RankType.FIRE, caption: '英雄战力', achievements: 6 },
    { kind: RankType.WIND, caption: '英雄战力', achievements: 7 },
    { kind: RankType.THUNDER, caption: '英雄战力', achievements: 8 },
    { kind: RankType.YIN, caption: '英雄战力', achievements: 9 },
    { kind: RankType.YANG, caption: '英雄战力', achievements: 10 },
  ],
};
