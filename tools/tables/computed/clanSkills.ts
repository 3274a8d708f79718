import type { ComputedRow, Read } from './tables';

/** Each of the six nodes of a job is lit once in every tier. */
const nodes = 6;
const tiers = 10;

const highestTalent = 10;
const highestSkill = 5;
const skillOrder = 5;

/** The tier of the job's nodes with which its talents begin. */
const talentTier = 5;

/** Jobs that the last tiers of one need to have come along. */
const lag = 5;

const [gold, ingots, contribution] = [1, 2, 6];
const contributionItem = 701005;
const scroll = 213001;

/** What of the contribution comes back with a reset. */
const refund = 0.8;

/** The skills by job: tank, warrior, mage and helper. */
const skills = [8201, 8202, 8203, 8204];

const costs = {
  node: (tier: number) => 10 + 10 * tier,
  talent: (level: number) => 40 * level,
  skill: (level: number) => 200 * level,
};

const common = {
  前端显示: '0',
  消耗资源: '0',
  消耗道具: '0',
  可使用技能: '0',
  点亮需要层数: 0,
  升级需要本职业属性等级: 0,
  升级需要三职业属性等级: 0,
};

const idOf = (job: number, order: number, level = 0) => 1000 * (job + 1) + 100 * order + level;

/** What a reset costs and gives back when so much contribution was spent. */
const reset = (spent: number, price: number) => ({
  重置消耗资源: `${ingots}_${price}`,
  重置返还道具: spent > 0 ? `${contributionItem}_${Math.floor(spent * refund)}` : '0',
});

const price = (points: number, coins: number) => `${contribution}_${points}|${gold}_${coins}`;

/** The skills of clans: nodes that follow one another, then talents and a skill of each job. */
export function clanSkills(read: Read): ComputedRow[] {
  return skills.flatMap((skill, job) => [
    ...lineOf(read, job),
    ...talentsOf(read, job),
    ...skillOf(skill, job),
  ]);
}

function lineOf(read: Read, job: number): ComputedRow[] {
  const own = read('clanSkillNodes').filter((node) => Number(node.职业) === job);
  const icons = own.map((node) => node.图标).join('|');
  let spent = 0;
  return Array.from({ length: nodes * tiers }, (_, index) => {
    const tier = Math.floor(index / nodes) + 1;
    spent += costs.node(tier);
    const effects = own.flatMap((node, place) => {
      const level = place <= index % nodes ? tier : tier - 1;
      return level > 0 ? `${node.属性}_${level * Number(node.每级)}` : [];
    });
    return {
      索引: 1000 * (job + 1) + index + 1,
      ...common,
      职业: job,
      类型: 0,
      等级: tier,
      顺序: index + 1,
      前端显示: `${own[index % nodes]!.名称}( ${tier}/${tiers} )`,
      技能图片: index === 0 ? icons : '0',
      技能效果: effects.join('|'),
      消耗资源: price(costs.node(tier), 2000 * tier),
      ...reset(spent, 20 * tier),
      点亮需要层数: Math.max(0, tier - lag),
    };
  });
}

function talentsOf(read: Read, job: number): ComputedRow[] {
  return read('clanTalents').flatMap((talent) => {
    let spent = 0;
    return Array.from({ length: highestTalent + 1 }, (_, level) => {
      spent += costs.talent(level);
      return {
        索引: idOf(job, Number(talent.顺序), level),
        ...common,
        职业: job,
        类型: 1,
        等级: level,
        顺序: talent.顺序,
        前端显示: talent.名称,
        技能图片: talent.图标,
        技能效果: level > 0 ? `${talent.属性}_${level * Number(talent.每级)}` : '0',
        消耗资源: level > 0 ? price(costs.talent(level), 5000 * level) : '0',
        ...reset(spent, 10 * level),
        点亮需要层数: level > 0 ? talentTier + Math.floor((level - 1) / 2) : 0,
      };
    });
  });
}

/** It grows with the talents of its job, and in the end with those of others. */
function skillOf(skill: number, job: number): ComputedRow[] {
  let spent = 0;
  return Array.from({ length: highestSkill }, (_, index) => {
    const level = index + 1;
    spent += costs.skill(level);
    return {
      索引: idOf(job, skillOrder, level),
      ...common,
      职业: job,
      类型: 1,
      等级: level,
      顺序: skillOrder,
      技能图片: '0',
      技能效果: '0',
      消耗资源: `${contribution}_${costs.skill(level)}`,
      消耗道具: `${scroll}_${level}`,
      ...reset(spent, 40 * level),
      可使用技能: `${skill}_${level}`,
      点亮需要层数: talentTier,
      升级需要本职业属性等级: 2 * level - 1,
      升级需要三职业属性等级: Math.max(0, level - 3),
    };
  });
}
