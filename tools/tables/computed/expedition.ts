import type { ComputedRow } from './tables';

const instance = 7001;
export const floors = 3;
const fightLevels = [2, 3, 4, 5, 6, 7];

/** What fights on a level of a floor bring. */
export function expeditionStages(): ComputedRow[] {
  return Array.from({ length: floors }, (_, order) => order + 1).flatMap((floor) =>
    fightLevels.map((level) => {
      const worth = (floor - 1) * fightLevels.length + level;
      const common = `701008_${20 + 5 * worth}|701013_${2000 * worth}|701021_2`;
      const elite = [
        `701008_${40 + 10 * worth}|701013_${4000 * worth}|701021_4`,
        `203008_${2 + floor}|701002_${10 * floor}`,
      ].join('|');
      return {
        关卡id: 100 * floor + level,
        副本id: instance,
        层: floor,
        级: level,
        关卡信息: 0,
        普通奖励: common,
        精英奖励: elite,
        循环活动普通奖励: `${common}|203009_1`,
        循环活动精英奖励: `${elite}|203009_3`,
      };
    }),
  );
}

/** What buffs raise, by the numbers of attributes, and what they are called. */
const powers = [
  { attr: 2, name: '战鼓', text: '攻击', icon: 'buff_attack.png' },
  { attr: 3, name: '铁壁', text: '防御', icon: 'buff_defence.png' },
  { attr: 1, name: '长生', text: '生命', icon: 'buff_life.png' },
];

/** Whom they strengthen, by the numbers that the client has for them. */
const targets = [
  '全体',
  '坦克',
  '战士',
  '法师',
  '辅助',
  '火系',
  '水系',
  '风系',
  '雷系',
  '阴系',
  '阳系',
];

const grades = ['初', '中', '高'];
const shares = [8, 14, 22];

/** Those for a few heroes raise them twice as much. */
export function expeditionBuffs(): ComputedRow[] {
  return targets.flatMap((whom, target) =>
    powers.flatMap(({ attr, name, text, icon }, kind) =>
      shares.map((share, grade) => {
        const rise = target === 0 ? share : 2 * share;
        return {
          主键: 100 * target + 10 * kind + grade + 1,
          锦囊ID: 10 * target + kind,
          锦囊名称: `${name}·${grades[grade]}`,
          技能描述: `${whom}英雄${text}提升{c:489e0b ${rise}%}`,
          锦囊图标: icon,
          锦囊等级: grade + 1,
          作用目标: target,
          附带技能: `${attr}_${rise}`,
        };
      }),
    ),
  );
}
