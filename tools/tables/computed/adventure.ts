import { attrKinds } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/attrKinds';
import { earningsAt, lastStage, roleLevelAt, spoilsAt, stagesOfChapter } from './pace';
import type { ComputedRow, Read } from './tables';

type Chapter = gameTables.adventureChapters;

/** Ids of what belongs to a stage follow from its number. */
const firstInstance = 1000;
const firstPreview = 1000;
const foeId = (stage: number, kind: string, leads = false) =>
  1_000_000 + (leads ? 500_000 : 0) + 1000 * stage + Number(kind);

/** Who leads the others is marked in the line-up, is larger and has more life. */
const mark = '!';
const leaderLife = 1.6;
const largeFigures = 100;

/** Enough for two or three deliveries of meals in two hours. */
const energyPerMinute = 1;

export interface Foe {
  id: number;
  kind: gameTables.foes;
  place: number;
  leads: boolean;
}

interface Stage {
  id: number;
  name: string;
  chapter: Chapter;
  foes: Foe[];
  /** What a foe of share 1 is worth: 1 on the first stage. */
  strength: number;
}

function stagesOf(read: Read): Stage[] {
  const chapters = read('adventureChapters');
  const kinds = kindsOf(read);
  return read('adventureStages').map((row) => {
    const id = Number(row.序号);
    const chapter = chapters[Number(row.章节) - 1]!;
    const foes = foesIn(kinds, id, row.怪物);
    return { id, name: row.名称, chapter, foes, strength: strengthAt(chapters, id) };
  });
}

/** The names of the kinds by their places, as strong as those of that stage. */
export function foesIn(
  kinds: ReadonlyMap<string, gameTables.foes>,
  stage: number,
  names: string,
): Foe[] {
  const foes = names.split(' ').flatMap((word, place) => {
    const kind = kinds.get(word.replace(mark, ''));
    const leads = word.endsWith(mark);
    return kind ? [{ id: foeId(stage, kind.编号, leads), kind, place, leads }] : [];
  });
  // Battles show the name and the portrait of the first one.
  return foes.sort((a, b) => Number(b.leads) - Number(a.leads));
}

export const kindsOf = (read: Read) => new Map(read('foes').map((row) => [row.名称, row]));

/** The chapters say how strong their last stage is; it grows evenly on the way there. */
export function strengthAt(chapters: readonly Chapter[], stage: number): number {
  const before = Math.floor((stage - 1) / stagesOfChapter);
  const from = Number(chapters[before - 1]?.强度 ?? 1);
  const to = Number(chapters[before]!.强度);
  return from * (to / from) ** ((stage - before * stagesOfChapter) / stagesOfChapter);
}

/** The stages on which the party hunts. */
export function stages(read: Read): ComputedRow[] {
  return stagesOf(read).map(({ id, name, chapter, foes }) => {
    const { exp, gold, heroExp, insight } = earningsAt(id);
    const common = foes.filter(({ leads }) => !leads).map((foe) => foe.id);
    return {
      序号: id,
      副本编号: firstInstance + id,
      副本名称: `${id}.${name}`,
      所属章节: chapter.章节,
      章节名称: chapter.名称,
      伤害区间: `${80 + 20 * id}_${120 + 30 * id}`,
      怪物随机id: [...new Set(common)].join('|'),
      挂机经验结算: exp,
      挂机金币结算: gold,
      挂机英雄经验结算: heroExp,
      挂机精力结算: energyPerMinute,
      挂机阅历结算: insight,
      开启挑战所需等级: Math.max(1, roleLevelAt(id) - stagesOfChapter / 2),
      通关奖励索引: id,
      挂机奖励索引: firstPreview + id,
      奖励预览索引: firstPreview + id,
      地图资源: chapter.地图,
      是否需要备战: id > stagesOfChapter && id % stagesOfChapter === 5 ? 1 : 0,
      // The first victory, from which a guide goes on, and the last ones of the chapters.
      是否自动关闭: id === 1 || id % stagesOfChapter === 0 ? 0 : 1,
    };
  });
}

/** The battles against the bosses. */
export function instances(read: Read): ComputedRow[] {
  return stagesOf(read).map(({ id, name, chapter, foes }) => {
    return {
      副本id: firstInstance + id,
      地图id: chapter.地图,
      最大回合: 15,
      活动地图类型: 1,
      地图音乐: 'BG_zhandou.mp3',
      副本名称: `${foes[0]!.kind.名称}_${name}`,
      地图资源: chapter.地图,
      结算类型: 2,
      ...helpAt(id),
    };
  });
}

/** A hero of more stars shows what great skills are worth. */
function helpAt(stage: number) {
  if (stage !== 5) return { 助手怪: 0, 喊话位置: 0, 喊话内容id: 0 };
  return { 助手怪: '120205_5', 喊话位置: '5|0', 喊话内容id: '0_2001|0_2002' };
}

export function lineUps(read: Read): ComputedRow[] {
  return stagesOf(read).map((stage) => ({
    副本id: firstInstance + stage.id,
    刷怪: stage.foes.map(({ id, place }) => `${id}_${place}`).join('|'),
  }));
}

export function foes(read: Read): ComputedRow[] {
  const ofClans = new Set(read('mydb_guildboss_tbl').map((row) => Number(row.BOSSid)));
  return stagesOf(read).flatMap((stage) => {
    const known = new Map(stage.foes.map((foe) => [foe.id, foe]));
    return [...known.values()].map((foe) => {
      // Battles with the bosses of clans show what they lose.
      return { ...foeRow(stage, foe), 统计所受伤害: ofClans.has(foe.id) ? 1 : 0 };
    });
  });
}

export function foeRow(
  { id: stage, strength }: Pick<Stage, 'id' | 'strength'>,
  { id, kind, leads }: Foe,
): ComputedRow {
  const model = 1_000_000 + Number(kind.编号);
  const figure = leads ? model + largeFigures : model;
  const level = 1 + Math.floor((3 * stage) / lastStage);
  const skills = kind.技能.split('|').map((skill) => `${skill}_${Math.min(3, level)}`);
  const values: [type: number, value: number][] = [
    [1, 900 * strength * Number(kind.生命) * (leads ? leaderLife : 1)],
    [2, 130 * strength * Number(kind.攻击)],
    [3, 32 * strength * Number(kind.防御)],
    [8, Number(kind.速度) + stage / 2],
  ];
  const power = values.reduce((sum, [type, value]) => sum + value * attrKinds[type]!.weight, 0);
  return {
    怪物ID: id,
    怪物名称: kind.名称,
    怪物头像: figure,
    战斗模型: figure,
    展示模型: model,
    语音资源: 0,
    定位: kind.定位,
    等级: stage,
    星级: leads ? 5 : 3,
    头像品质: leads ? 3 : 1,
    阵营: kind.阵营,
    职业: kind.职业,
    怪物技能: skills.join('|'),
    怪物属性: values.map(([type, value]) => `${type}_${Math.round(value)}`).join('|'),
    展示战力: Math.round(power),
    展示技能: skills.join('|'),
    统计所受伤害: 0,
    是否可以被击倒: leads ? 0 : 1,
  };
}

/** What bosses leave, and what hunting for two hours brings: as a quick battle does. */
export function prizes(read: Read): ComputedRow[] {
  const rows = stagesOf(read).map(({ id, chapter }) => {
    const drops = chapter.首领掉落.split('|');
    const place = (id - 1) % stagesOfChapter;
    const found = new Set([place, place + drops.length / 2].map((at) => drops[at % drops.length]));
    const { exp, heroExp, gold, insight } = spoilsAt(id);
    const growth = [`701003_${exp}`, `701001_${gold}`, `701013_${heroExp}`, `701011_${insight}`];
    return { 通关奖励索引: id, 奖励预览: [...growth, ...found].join('|') };
  });
  return [...rows, ...stagesOf(read).map(preview)];
}

function preview({ id, chapter }: Stage): ComputedRow {
  const { exp, heroExp, gold, insight } = earningsAt(id);
  const earned = [
    `701001_${120 * gold}`,
    `701013_${120 * heroExp}`,
    `701003_${120 * exp}`,
    `701011_${120 * insight}`,
    `701012_${120 * insight}`,
    `701009_${120 * energyPerMinute}`,
  ];
  return { 通关奖励索引: firstPreview + id, 奖励预览: [chapter.挂机掉落, ...earned].join('|') };
}
