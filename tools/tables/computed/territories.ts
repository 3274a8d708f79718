/*
 * Lays out the territories that can be held and derives from them both table rows and the battles
 * for their places. The constant list of areas is expanded once, at load, into a flat list of
 * places, each with its stage, instance number and team. The encounters and the place rows both
 * come from that list, so their instance numbers agree, and the powers passed in must be keyed by
 * the same numbers. The player's own territory has no places; it is a fixed area row plus a table
 * of levels.
 */
import type { Encounter } from './encounters';
import { earningsAt } from './pace';
import type { ComputedRow } from './tables';
import { teamAt } from './trials';

const kind = 22;
const [gold, heroExp, ore] = [1, 8, 15];

/** What is found now and then, with how often it is in ten thousand minutes. */
const finds = ['203003_1_200', '203007_1_100', '203008_1_100'];

const hour = 3600;

interface Area {
  name: string;
  /**
   * Becomes 所需等级, the level asked for before the area can be entered.
   */
  level: number;
  /** The stages of the adventure that are as hard as its first and its last place. */
  from: number;
  to: number;
  land: number;
  places: string;
}

const own = 1;

/** The areas after the own one, each with ten places. */
const areas: readonly Area[] = [
  {
    name: '青萝谷',
    level: 43,
    from: 38,
    to: 48,
    land: 102,
    places: '听泉台 藤桥 采药坡 竹里馆 鹿鸣涧 萝影洞 云根石 百草园 铁木寨 青萝顶',
  },
  {
    name: '赤岩峡',
    level: 55,
    from: 52,
    to: 63,
    land: 107,
    places: '落日坡 驼铃驿 炽风口 断戟滩 沙蝎窟 赤铜矿 火蚁丘 烽火台 焚石关 赤岩顶',
  },
  {
    name: '寒星原',
    level: 70,
    from: 67,
    to: 79,
    land: 108,
    places: '冰灯渡 霜天亭 雪狼坳 听雪庐 玄冰湖 白鹿野 寒铁矿 流星坑 北望台 寒星顶',
  },
  {
    name: '归墟海',
    level: 85,
    from: 83,
    to: 98,
    land: 113,
    places: '沉舟礁 听潮洞 鲛人湾 明珠屿 珊瑚宫 龙骨滩 蜃气楼 漩涡眼 镇海塔 归墟门',
  },
];

interface Place {
  /** From 1 on, as in messages. */
  area: number;
  pos: number;
  name: string;
  stage: number;
  instance: number;
  land: number;
  team: string;
}

/**
 * Stages are spread evenly from the first place to the last: in the first area the second place
 * gets 38 + 10/9, rounded to 39, and the tenth gets 48. Its instances run from 22201 to 22210. The
 * offset of 2 per area shifts the teams, so bosses stand at places 5 and 10 there, but at 3 and 8
 * in the next.
 */
const places: readonly Place[] = areas.flatMap(({ places: names, from, to, land }, index) =>
  names.split(' ').map((name, order, all) => {
    const area = own + index + 1;
    return {
      area,
      pos: order + 1,
      name,
      stage: Math.round(from + ((to - from) * order) / (all.length - 1)),
      instance: 1000 * kind + 100 * area + order + 1,
      land,
      team: teamAt(order + 1 + 2 * index),
    };
  }),
);

/** The guards are called after whoever leads them. */
function leaderOf({ team }: Place): string {
  const names = team.split(' ');
  return (names.find((name) => name.endsWith('!')) ?? names[0]!).replace('!', '');
}

/** Their results name no foe: the heroes of another player may stand there. */
export const territoryEncounters: readonly Encounter[] = places.map(
  ({ instance, name, land, stage, team }) => {
    return { instance, kind, name: `领地守军_${name}`, land, stage, team };
  },
);

export function territoryAreas(powers: ReadonlyMap<number, number>): ComputedRow[] {
  const home = {
    领域编号: own,
    领域名称: '灵泉别院',
    底图: 'area_1.png',
    所需战力: 0,
    所需等级: 0,
  };
  const others = areas.map(({ name, level }, index) => {
    const area = own + index + 1;
    // Places keep the order of the list, so the first match is the one at the area's lowest stage.
    const easiest = places.find((place) => place.area === area)!;
    return {
      领域编号: area,
      领域名称: name,
      底图: `area_${area}.png`,
      所需战力: 100 * Math.round((0.6 * powers.get(easiest.instance)!) / 100),
      所需等级: level,
    };
  });
  return [home, ...others];
}

export function territoryPlaces(powers: ReadonlyMap<number, number>): ComputedRow[] {
  return places.map((place) => {
    const { area, pos, name, stage, instance } = place;
    // Gold is 30% of a minute's earnings: at stage 38 these are 850, which gives 1_255. Ore
    // depends on the area alone, 3 for area 2.
    const earned = [`${gold}_${share(earningsAt(stage).gold, 0.3)}`, `${ore}_${area + 1}`];
    return {
      领地编号: 100 * area + pos,
      领域编号: area,
      领地位置: pos,
      副本编号: instance,
      领地名称: name,
      怪物形象: 0,
      怪物名称: leaderOf(place),
      怪物战力: powers.get(instance)!,
      前端资源结算: earned.join('|'),
      前端道具奖励: 0,
      挂机时间上限: 12 * hour,
      期望挂机道具奖励: finds[pos % finds.length]!,
    };
  });
}

const levels = 20;

/** The own territory; it is raised with what all territories yield. */
export function territoryLevels(): ComputedRow[] {
  return Array.from({ length: levels }, (_, index) => {
    const level = index + 1;
    // Level 20 reaches stage 98, where the role's level just meets its cap of 100; more levels
    // would go on raising only what the heroes' level drives.
    const earnings = earningsAt(38 + 3 * level);
    const earned = [
      `${gold}_${share(earnings.gold, 0.2)}`,
      `${heroExp}_${share(earnings.heroExp, 0.2)}`,
      `${ore}_${1 + Math.floor(level / 5)}`,
    ];
    // Limits and costs jump at every fifth level: level 4 costs 2000 ore, level 5 already 5000.
    // Level 20 may gather for 12 hours, as long as the other territories, and from level 16 on all
    // three finds are listed.
    return {
      领地等级: level,
      挂机资源结算: earned.join('|'),
      前端道具奖励: 0,
      挂机时间上限: (8 + Math.floor(level / 5)) * hour,
      升级消耗资源: `${ore}_${500 * level * (1 + Math.floor(level / 5))}`,
      期望挂机道具奖励: finds.slice(0, 1 + Math.floor(level / 8)).join('|'),
    };
  });
}

/**
 * At least 1, so that small earnings never round away to nothing. As a constant below its users,
 * it can be called only once the module has loaded.
 */
const share = (amount: number, part: number) => Math.max(1, Math.round(amount * part));
