/*
 * Builds the rows of four kinds of trials and the encounters fought in them. The number of a
 * battle gives its stage, and the stage gives its rewards; teams come from teamAt or straight from
 * the list of bosses. Each battle has an instance number of 1000 times its kind plus a running
 * number, and the encounters at the end must use the same numbers as the rows. Powers come in by
 * that number, and a missing one would show up as NaN in the row.
 */
import type { Encounter } from './encounters';
import { earningsAt, lastStage } from './pace';
import type { ComputedRow } from './tables';

// The tower, the endless trial, the daily instances and the challenge book. What each battle is worth
// follows from the stage of the adventure that is as hard.

const [daily, tower, endless, book] = [2, 4, 9, 15];

/**
 * Each team has six entries, with "-" filling a position that has no name. Numbers divisible by 5
 * go to the bosses, and the others pick by remainder: battle 1 gets the second team, battle 6 the
 * first.
 */
const guards = [
  '黑甲卫 草寇 黑甲卫 青面鬼 水妖 青面鬼',
  '石魔 山贼 石魔 狐妖 藤妖 狐妖',
  '沙匪 黑甲卫 沙匪 雪女 水妖 -',
  '雷僧 天兵 雷僧 纸人 藤妖 纸人',
  '鲛卫 草寇 鲛卫 雪女 - 雪女',
  '纸人 石魔 纸人 狐妖 水妖 狐妖',
];

/** Each with the name by which battles and the book call it. */
const bosses = [
  ['黑风大王', '黑甲卫 黑风大王! 黑甲卫 青面鬼 水妖 青面鬼'],
  ['赤发炎君', '沙匪 赤发炎君! 沙匪 狐妖 藤妖 狐妖'],
  ['雪岭寒君', '石魔 黑甲卫 石魔 雪女 雪岭寒君! 雪女'],
  ['千年树公', '石魔 千年树公! 石魔 藤妖 - 藤妖'],
  ['雷音法王', '雷僧 天兵 雷僧 青面鬼 雷音法王! 青面鬼'],
  ['鬼市主人', '纸人 黑甲卫 纸人 狐妖 鬼市主人! 水妖'],
  ['镇阙神将', '天兵 镇阙神将! 天兵 雪女 水妖 雪女'],
  ['归墟龙君', '鲛卫 归墟龙君! 鲛卫 雪女 水妖 雪女'],
] as const;

/**
 * Counting starts at 1 because teamAt cannot take 0: that would look for a boss at index -1.
 */
const from1 = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

/** Every fifth battle is against a boss. */
export const teamAt = (number: number): string =>
  number % 5 === 0 ? bosses[(number / 5 - 1) % bosses.length]![1] : guards[number % guards.length]!;

/** What hunting on a stage brings in so many minutes. */
function earned(stage: number, minutes: number, ...kinds: ('gold' | 'heroExp' | 'insight')[]) {
  // The rate per minute is already rounded to two digits before it is multiplied: 30 minutes at
  // stage 38 bring 30 * 850 gold, so 701001_25500.
  const items = { gold: 701001, heroExp: 701013, insight: 701011 };
  return kinds.map((kind) => `${items[kind]}_${Math.round(minutes * earningsAt(stage)[kind])}`);
}

// ---- the tower

/** The last one is only seen: the client has a shut floor above those that can be entered. */
const floors = from1(81);
/**
 * Floor 1 is as hard as stage 6 and floor 80 as stage 100; the cap matters only for floor 81,
 * which would otherwise be at 101.
 */
const stageOfFloor = (floor: number) => Math.min(lastStage, Math.round(5 + 1.19 * floor));

export function towerFloors(powers: ReadonlyMap<number, number>): ComputedRow[] {
  return floors.map((floor) => {
    const instance = 1000 * tower + floor;
    const stage = stageOfFloor(floor);
    // Serves both the repeated clear and the sweep, so the two cannot drift apart. Floor 10 lies
    // at stage 17 and adds 203001_2.
    const again = [...earned(stage, 30, 'gold', 'heroExp'), `203001_${1 + Math.floor(stage / 10)}`];
    const first = [
      ...earned(stage, 90, 'gold', 'heroExp'),
      `203008_${2 + Math.floor(stage / 5)}`,
      floor % 5 === 0 ? '204002_2' : '701002_10',
    ];
    return {
      索引: floor,
      副本编号: instance,
      守关模型: 0,
      推荐战力: tidy(powers.get(instance)!),
      首通奖励: first.join('|'),
      通关奖励: again.join('|'),
      扫荡奖励: again.join('|'),
      关卡类型: floor % 5 === 0 ? '首领' : '守卫',
    };
  });
}

export function towerTargets(): ComputedRow[] {
  // Targets are floors 2 and 5, then every fifth up to 80, 17 in all. The strict comparison keeps
  // the shut last floor from becoming a target, and a shorter tower would lose the targets above
  // it.
  const wanted = [2, 5, ...from1(15).map((number) => 5 + 5 * number)].filter(
    (floor) => floor < floors.length,
  );
  return wanted.map((floor, index) => ({
    索引: index + 1,
    目标参数: floor,
    文字说明: `登上第${floor}层`,
    奖励: `701002_${30 + 5 * floor}|${floor % 20 === 0 ? '204003_1' : '204002_2'}`,
  }));
}

// ---- the endless trial

const waves = from1(90);
/** Wounds stay from one wave to the next, so that each is easier than a stage. */
const stageOfWave = (wave: number) => Math.min(lastStage, 9 + wave);

/** Statuses of three levels: what strengthens, what protects, and what helps otherwise. */
const buffs = [
  [201, 205, 206],
  [202, 203, 207],
  [204, 208],
];

export function endlessWaves(): ComputedRow[] {
  return waves.map((wave) => {
    const stage = stageOfWave(wave);
    // Waves 1 to 29 offer level 1, 30 to 59 level 2, and the rest level 3; without the cap wave 90
    // would ask for a fourth.
    const level = Math.min(3, 1 + Math.floor(wave / 30));
    const pools = buffs.map((ids) => ids.map((id) => `${id}_${level}`).join('|'));
    // Used on every fifth wave only; the others show 0. Wave 5 gives 701002_50, 204002_1 and
    // 203009_2.
    const first = `701002_${40 + 2 * wave}|204002_1|203009_${2 + Math.floor(wave / 10)}`;
    return {
      波数: wave,
      副本id: 1000 * endless + wave,
      首通奖励: wave % 5 === 0 ? first : 0,
      每日奖励: [...earned(stage, 12, 'gold', 'heroExp'), '701020_2'].join('|'),
      增益buff池1: pools[0]!,
      增益buff池2: pools[1]!,
      增益buff池3: pools[2]!,
    };
  });
}

// ---- the daily instances

const difficulties = [
  ['简单', 5],
  ['普通', 18],
  ['困难', 32],
  ['艰险', 48],
  ['地狱', 68],
  ['深渊', 90],
] as const;

interface Daily {
  name: string;
  level: number;
  sign: string;
  /**
   * Index into the list of bosses, which supplies both the name and the team of the encounter, so
   * reordering that list changes who is fought here.
   */
  leader: number;
  /**
   * Takes the stage, so one formula covers all six difficulties.
   */
  prize: (stage: number) => string[];
}

const some = (item: number, stage: number, every: number) =>
  `${item}_${1 + Math.floor(stage / every)}`;

/**
 * The order counts: a position here gives the type number, the instance numbers and the land in
 * the encounters. An entry put in the middle would renumber all that follow.
 */
const dailies: readonly Daily[] = [
  {
    name: '金币',
    level: 10,
    sign: 'gold',
    leader: 0,
    prize: (stage) => earned(stage, 240, 'gold'),
  },
  {
    name: '锻造',
    level: 12,
    sign: 'forge',
    leader: 3,
    prize: (stage) => [
      some(203002, stage, 4),
      some(203007, stage, 8),
      ...earned(stage, 30, 'gold'),
    ],
  },
  {
    name: '经验',
    level: 15,
    sign: 'exp',
    leader: 2,
    prize: (stage) => earned(stage, 180, 'heroExp'),
  },
  {
    name: '阅历',
    level: 20,
    sign: 'insight',
    leader: 4,
    prize: (stage) => [...earned(stage, 180, 'insight'), ...earned(stage, 30, 'gold')],
  },
  {
    name: '星尘',
    level: 25,
    sign: 'star',
    leader: 5,
    prize: (stage) => [some(203008, stage, 4), ...earned(stage, 30, 'gold')],
  },
  {
    name: '进阶',
    level: 30,
    sign: 'rise',
    leader: 6,
    prize: (stage) => [some(203001, stage, 3), ...earned(stage, 30, 'gold')],
  },
];

/**
 * Six numbers for each type: the first type has 2001 to 2006, the second starts at 2007. The rows
 * and the encounters share this function.
 */
const dailyInstance = (type: number, index: number) =>
  1000 * daily + difficulties.length * type + index + 1;

export function dailyInstances(powers: ReadonlyMap<number, number>): ComputedRow[] {
  return dailies.flatMap(({ name, level, sign, prize }, type) =>
    difficulties.map(([word, stage], index) => {
      const instance = dailyInstance(type, index);
      return {
        索引: difficulties.length * type + index + 1,
        副本id: instance,
        副本名称_su8: `${name}副本`,
        副本类型: type + 1,
        副本难度: index + 1,
        难度名称_su8: word,
        难度底图资源: `diff_${index + 1}.png`,
        进入等级: level,
        挑战需求战力: tidy(0.8 * powers.get(instance)!),
        每日免费次数: 2,
        通关奖励: prize(stage).join('|'),
        单次扫荡价格: 50,
        资源图片: `ins_${sign}.jpg`,
        页签名称: name,
        页签icon编号: 0,
      };
    }),
  );
}

// ---- the challenge book

const rounds = ['初出茅庐', '名动一方', '威震天下'];
/**
 * Rounds count from 0 and chapters from 1. With eight chapters the step of 4 carries on across
 * rounds: the first ends at stage 35, the second starts at 39, and the last ends at 99.
 */
const stageOfChapter = (round: number, chapter: number) =>
  Math.min(lastStage, 3 + 32 * round + 4 * chapter);

export function bookChapters(powers: ReadonlyMap<number, number>): ComputedRow[] {
  // Chapters follow the list of bosses, and both bossModels and the lands of the encounters are
  // matched by the same index, so a new boss needs an entry in each.
  return rounds.flatMap((name, round) =>
    bosses.map(([boss], index) => {
      const instance = 1000 * book + bosses.length * round + index + 1;
      const stage = stageOfChapter(round, index + 1);
      const prizes = [`701002_${50 + 10 * index}`, '204002_2', ...earned(stage, 60, 'gold')];
      // The last boss of each round adds a prize of its own.
      if (index === bosses.length - 1) prizes.push('204003_2');
      return {
        序号: bosses.length * round + index + 1,
        轮数: round + 1,
        标识字: name,
        关数: index + 1,
        关卡资源图: 0,
        boss模型id: bossModels[index]!,
        boss名称: boss,
        截止时间: 0,
        关卡奖励: prizes.join('|'),
        引用副本id: instance,
        副本推荐战力: tidy(powers.get(instance)!),
      };
    }),
  );
}

/** The figures of the bosses, in their order. */
const bossModels = [1000008, 1000010, 1000012, 1000014, 1000016, 1000018, 1000020, 1000022];

// ---- their battles

export const trialEncounters: readonly Encounter[] = [
  ...floors.map((floor) => ({
    instance: 1000 * tower + floor,
    kind: tower,
    name: `守塔人_秘境之塔第${floor}层`,
    land: 106,
    stage: stageOfFloor(floor),
    team: teamAt(floor),
  })),
  ...waves.map((wave) => ({
    instance: 1000 * endless + wave,
    kind: endless,
    name: `试炼之影_无尽试炼第${wave}关`,
    land: [106, 109, 112, 113][Math.floor(wave / 5) % 4]!,
    stage: stageOfWave(wave),
    team: teamAt(wave),
  })),
  ...dailies.flatMap(({ name, leader }, type) =>
    difficulties.map(([word, stage], index) => ({
      instance: dailyInstance(type, index),
      kind: daily,
      name: `${bosses[leader]![0]}_${name}副本·${word}`,
      land: [104, 107, 103, 110, 108, 112][type]!,
      stage,
      team: bosses[leader]![1],
    })),
  ),
  ...rounds.flatMap((name, round) =>
    bosses.map(([boss, team], index) => ({
      instance: 1000 * book + bosses.length * round + index + 1,
      kind: book,
      name: `${boss}_闯关宝典·${name}`,
      land: [102, 107, 108, 109, 110, 111, 112, 113][index]!,
      stage: stageOfChapter(round, index + 1),
      team,
    })),
  ),
];

/** Two digits are enough to read. */
function tidy(value: number): number {
  // The unit is a tenth of the leading digit's: 12345 gets 1000 and becomes 12000. Below 100 it
  // stays 1, so small values are only rounded to whole numbers, and 0 remains 0.
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(value)) - 1);
  return Math.round(value / unit) * unit;
}
