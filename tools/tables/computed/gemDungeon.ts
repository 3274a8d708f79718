/*
 * Derives the tables of the gem caves: their stages, their chapters and the rewards for collected
 * stars. The foes are not made here. Each stage takes the line-up of an adventure stage, chosen by
 * stageOfGem, and sums the power of its foes into the recommended one. The counts of stages and
 * star rows follow from the list of caves, so another cave lengthens all three tables.
 */
import { foes, lineUps } from './adventure';
import type { ComputedRow, Read } from './tables';

const instance = 17_001;
const stagesOfChapter = 5;

/** The caves with the gems that lie there. */
const caves = [
  { name: '赤焰窟', gem: 205100 },
  { name: '翠玉洞', gem: 205200 },
  { name: '玄冰谷', gem: 205300 },
  { name: '紫晶渊', gem: 205400 },
  { name: '金曜道', gem: 205500 },
  { name: '熔火深窟', gem: 205100 },
  { name: '冰魄寒潭', gem: 205300 },
  { name: '万晶宝殿', gem: 205400 },
];

/**
 * One name for each stage of a chapter, so the length has to match stagesOfChapter.
 */
const places = ['洞口', '石桥', '暗河', '晶林', '守卫'];

const camps = ['水', '火', '风', '雷', '阴', '阳'];
const jobs = ['坦克', '战士', '法师', '辅助'];
/**
 * Jobs are numbered on from the camps: 0 to 5 are camps, 6 to 9 jobs. Another camp would shift
 * every job.
 */
const firstJob = camps.length;

/** How a condition compares the number of heroes, and its words. */
const least = { type: 2, text: '至少' };
const most = { type: 1, text: '至多' };

const stages = caves.length * stagesOfChapter;
const starsPerStep = 6;
const stepsPerGroup = 5;

/** The stage of the adventure whose foes are as strong. */
export const stageOfGem = (index: number) => Math.round(22 + (78 * index) / stages);

/** What is asked of the team: some heroes of a camp, and more or fewer of a job. */
function conditions(index: number) {
  const count = index > stages / 2 ? 2 : 1;
  const camp = (index - 1) % camps.length;
  // Since 3 and 4 share no factor, this still reaches every job. Stage 21 asks for at least two of
  // camp 2 and at most two of job 3.
  const job = (index * 3) % jobs.length;
  const compare = index % 3 === 0 ? most : least;
  return {
    条件1: camp,
    条件1判断: least.type,
    条件1参数: count,
    条件2: firstJob + job,
    条件2判断: compare.type,
    条件2参数: count,
    展示条件1: `上阵${least.text}${count}名${camps[camp]}系英雄`,
    展示条件2: `上阵${compare.text}${count}名${jobs[job]}英雄`,
  };
}

export function gemStages(read: Read): ComputedRow[] {
  // Keyed by adventure stage, as instance ids lie 1000 above it. A stage without a line-up would
  // throw below.
  const teams = new Map(lineUps(read).map((row) => [Number(row.副本id) - 1000, String(row.刷怪)]));
  const powers = new Map(foes(read).map((row) => [String(row.怪物ID), Number(row.展示战力)]));
  return Array.from({ length: stages }, (_, order) => {
    const index = order + 1;
    const chapter = Math.floor(order / stagesOfChapter);
    const pass = order % stagesOfChapter;
    const team = teams.get(stageOfGem(index))!.split('|');
    const power = team.reduce((sum, foe) => sum + powers.get(foe.split('_')[0]!)!, 0);
    // Rises every second chapter, from 1 to 4 with eight caves.
    const level = Math.min(5, 1 + Math.floor(chapter / 2));
    const gems = pass === stagesOfChapter - 1 ? 3 : 1;
    return {
      主键: index,
      章节: chapter + 1,
      关卡: pass + 1,
      关卡名称: `${caves[chapter]!.name}·${places[pass]}`,
      是否BOSS: pass === stagesOfChapter - 1 ? 1 : 0,
      成就限制: 0,
      副本id: instance,
      首通奖励: `${caves[chapter]!.gem + level}_${gems}|203007_${2 + chapter}|701002_${20 + 10 * chapter}`,
      ...conditions(index),
      推荐战力: Math.round(power / 100) * 100,
    };
  });
}

export function gemChapters(): ComputedRow[] {
  return caves.map(({ name, gem }, order) => {
    // One gem level above what the chapter's own stages give, reaching 5 in the last two.
    const reward = `${gem + Math.min(5, 2 + Math.floor(order / 2))}_2`;
    return {
      章节数: order + 1,
      章节名称: name,
      章节图标: `cave_${order + 1}.png`,
      章节背景: 0,
      完美奖励: `${reward}|701002_${100 + 50 * order}`,
      奖励展示: reward,
    };
  });
}

/** The more stars, the more there is each day. */
export function gemStars(): ComputedRow[] {
  // 40 stages with 3 stars each make 20 rows, from 6 to 120 stars, in four groups.
  return Array.from({ length: (3 * stages) / starsPerStep }, (_, order) => {
    const stars = (order + 1) * starsPerStep;
    return {
      星星数: stars,
      阶段奖励: `701002_${50 + 10 * order}|203008_${5 + 2 * order}`,
      每日奖励: `203007_${2 + order}|701001_${20_000 * (order + 1)}`,
      分组: 1 + Math.floor(order / stepsPerGroup),
      描述: `获得${stars}颗星`,
    };
  });
}
