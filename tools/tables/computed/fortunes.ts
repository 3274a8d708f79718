import type { ComputedRow, Read } from './tables';

const highestLevel = 10;

/** What the stars give by their type: an attribute, and how much of it at the lowest quality. */
const gifts: Record<string, readonly [attribute: number, value: number]> = {
  1: [2, 15],
  2: [1, 150],
  3: [3, 8],
  4: [8, 2],
  5: [12, 30],
  6: [24, 15],
};

interface Quality {
  /** How much more it gives than the lowest one. */
  strength: number;
  /** What it is worth when another fortune devours it. */
  exp: number;
  /** What the first level costs; every further one costs that much more. */
  step: number;
}

const qualities: readonly Quality[] = [
  { strength: 1, exp: 10, step: 20 },
  { strength: 1.7, exp: 25, step: 40 },
  { strength: 2.8, exp: 60, step: 80 },
  { strength: 4.4, exp: 150, step: 160 },
  { strength: 6.6, exp: 400, step: 320 },
];

/** The best of each type give a share of a second attribute besides. */
const best = 4;
const blessings: Record<string, readonly [attribute: number, value: number, text: string]> = {
  1: [23, 80, '伤害加深'],
  2: [13, 160, '暴抗'],
  3: [27, 200, '格挡'],
  4: [11, 80, '闪避'],
  5: [14, 90, '暴击伤害'],
  6: [15, 90, '暴伤减免'],
};

/** Effects have the numbers after this one, by the types. */
const firstEffect = 60_000;

/** Fortunes that are only there to be devoured, with what they are worth. */
const food: Record<string, number> = { 600001: 50, 600002: 240 };

/** The levels of every fortune that the items name. */
export function fortunes(read: Read): ComputedRow[] {
  const items = read('mydb_item_base_tbl_utf8').filter((item) => item.道具类型说明 === '运势');
  const levels = items.flatMap((item) =>
    food[item.物品编号] ? [rowOf(item, 1)] : rising.map((level) => rowOf(item, level)),
  );
  return levels.map((row, index) => ({ 索引: index + 1, ...row }));
}

const rising = Array.from({ length: highestLevel }, (_, index) => index + 1);

function rowOf(item: gameTables.mydb_item_base_tbl_utf8, level: number): ComputedRow {
  const { 物品编号: id = '', 物品名称_su8: name = '', 子类型: type = '', 道具品质: grade } = item;
  const { exp, step } = qualities[Number(grade)]!;
  const worth = food[id];
  const blessing = worth || Number(grade) < best ? undefined : blessings[type];
  return {
    运势id: id,
    运势名称: name,
    等级: level,
    运势特效: blessing ? firstEffect + Number(type) : 0,
    运势类型: type,
    升级经验: (step * level * (level - 1)) / 2,
    属性: worth ? 0 : attributesOf(type, Number(grade), level),
    基础经验: worth ?? exp,
    运势特效描述: blessing ? blessed(blessing, level) : 0,
    是否经验道具: worth ? 1 : 0,
    总属性面板是否显示特效描述: blessing ? 1 : 0,
  };
}

function attributesOf(type: string, grade: number, level: number): string {
  const [attribute, lowest] = gifts[type]!;
  const first = lowest * qualities[grade]!.strength;
  // However little it is, each level brings more of it.
  const value = Math.round(first + (level - 1) * Math.max(1, 0.2 * first));
  const blessing = grade < best ? undefined : blessings[type];
  const more = blessing ? `|${blessing[0]}_${shareAt(blessing[1], level)}` : '';
  return `${attribute}_${value}${more}`;
}

const shareAt = (share: number, level: number) => Math.round(share * (1 + 0.1 * (level - 1)));

function blessed([, share, text]: readonly [number, number, string], level: number): string {
  return `天命所归：${text}提升${shareAt(share, level) / 100}%`;
}
