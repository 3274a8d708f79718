import { type Deed, deeds } from '#sandbox/players/deedKinds';
import { doneAt } from './doneAt';
import type { ComputedRow } from './tables';

// The climbing plan: seven days with goals of three kinds and with offers, and a track of boxes that the
// points of the goals open. Its two editions are alike.

/** The rows of the events: the first day, which the others follow, and the track. */
const editions = [
  { firstDay: 501, track: 11 },
  { firstDay: 601, track: 19 },
];

const days = [0, 1, 2, 3, 4, 5, 6];

interface Goal {
  deed: Deed;
  /** What is to be done on the first day, and how much more on each one after it. */
  first: number;
  more: number;
  text(count: number): string;
}

const goal = (
  deed: Deed,
  [first, more]: [number, number],
  text: (count: number) => string,
): Goal => ({ deed, first, more, text });

const adventure = [
  goal('stages', [10, 8], (count) => `通过冒险第${count}关`),
  goal('earnings', [2, 3], (count) => `领取冒险收益${count}次`),
  goal('quickHunts', [1, 2], (count) => `快速作战${count}次`),
];

const growth = [
  goal('heroLevel', [20, 12], (count) => `一位英雄升到${count}级`),
  goal('heroLevels', [5, 10], (count) => `英雄累计升级${count}次`),
  goal('summons', [1, 10], (count) => `召唤英雄${count}次`),
];

const trials = [
  goal('arenaFights', [1, 3], (count) => `竞技场挑战${count}次`),
  goal('towerFloor', [3, 4], (count) => `秘境之塔通过第${count}层`),
  goal('dailyStages', [1, 2], (count) => `完成日常副本${count}次`),
];

/** Goods for each day that has passed, and one more. */
const groups = [
  {
    name: '冒险',
    goals: adventure,
    goods: [
      [701001, 5000],
      [701013, 1000],
    ],
  },
  {
    name: '修行',
    goals: growth,
    goods: [
      [203001, 5],
      [204002, 1],
    ],
  },
  {
    name: '历练',
    goals: trials,
    goods: [
      [203009, 3],
      [701002, 20],
    ],
  },
];

/** The last group: what it costs in ingots, and the VIP level that may buy it. */
const offers = [
  {
    price: 0,
    vip: 0,
    limit: 1,
    goods: [
      [701001, 20000],
      [204002, 1],
    ],
  },
  {
    price: 200,
    vip: 0,
    limit: 2,
    goods: [
      [207016, 1],
      [203001, 10],
    ],
  },
  {
    price: 280,
    vip: 3,
    limit: 1,
    goods: [
      [207016, 2],
      [203009, 15],
    ],
  },
];

const pointsOfGoal = 10;

const boxes = [
  '204002_5|701001_30000',
  '207016_5|203009_20',
  '204003_5|202004_3',
  '207016_10|701002_500',
  '160305_1|202005_2',
];
const pointsOfBox = 100;

const goodsText = (goods: readonly (readonly number[])[], times: number) =>
  goods.map(([id, count]) => `${id}:${count! * times}`).join('|');

function entry(event: number, number: number, cells: ComputedRow): ComputedRow {
  return {
    '索引|index': 100 * event + number,
    '主条目|mainId': event,
    '子条目|subId': number,
    '关键字1|key1': 0,
    '关键字2|key2': 0,
    '关键字3|key3': 0,
    '奖励物品（战）|awardItem': 0,
    '类型图片|Typeimage': 0,
    '类型数字|Digital': 0,
    '文字1|text1': 0,
    '文字2|text2': 0,
    '次数限制|limitNum': 1,
    ...cells,
  };
}

function goalsOf(day: number): ComputedRow[] {
  return groups.flatMap(({ name, goals, goods }, group) =>
    goals.map(({ deed, first, more, text }) => {
      const count = first + day * more;
      return {
        '关键字1|key1': count,
        '关键字2|key2': deeds[deed],
        '关键字3|key3': pointsOfGoal,
        '奖励物品（战）|awardItem': goodsText(goods, day + 1),
        '类型图片|Typeimage': name,
        '类型数字|Digital': group + 1,
        '文字1|text1': `${text(count)}，积分+${pointsOfGoal}`,
        '文字2|text2': doneAt[deed],
      };
    }),
  );
}

const offersOfDay: ComputedRow[] = offers.map(({ price, vip, limit, goods }) => ({
  '关键字1|key1': price,
  '关键字2|key2': vip,
  '奖励物品（战）|awardItem': goodsText(goods, 1),
  '类型图片|Typeimage': '特惠',
  '类型数字|Digital': groups.length + 1,
  '文字1|text1': price ? '当日特惠' : '当日赠礼',
  '次数限制|limitNum': limit,
}));

export function climbingPlan(): ComputedRow[] {
  return editions.flatMap(({ firstDay, track }) => [
    ...boxes.map((goods, index) =>
      entry(track, index + 1, {
        '关键字1|key1': (index + 1) * pointsOfBox,
        '奖励物品（战）|awardItem': goods,
      }),
    ),
    ...days.flatMap((day) =>
      [...goalsOf(day), ...offersOfDay].map((cells, index) =>
        entry(firstDay + day, index + 1, cells),
      ),
    ),
  ]);
}
