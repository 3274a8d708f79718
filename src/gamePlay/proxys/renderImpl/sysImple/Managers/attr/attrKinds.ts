interface AttrKind {
  name: string;
  /** Combat power of one point; those of percentages of a base go by the base. */
  weight: number;
  /** The value is in units of 1/10000. */
  percent: boolean;
}

/** The attributes by id. */
export const attrKinds: { readonly [id: number]: AttrKind | undefined } = {
  1: { name: '生命', weight: 0.2, percent: false },
  2: { name: '攻击', weight: 2, percent: false },
  3: { name: '防御', weight: 4, percent: false },
  4: { name: '攻击加成', weight: 0, percent: true },
  5: { name: '防御加成', weight: 0, percent: true },
  6: { name: '生命加成', weight: 0, percent: true },
  7: { name: '速度加成', weight: 0, percent: true },
  8: { name: '速度', weight: 1, percent: false },
  9: { name: '抗控', weight: 1, percent: true },
  10: { name: '命中', weight: 3, percent: true },
  11: { name: '闪避', weight: 3, percent: true },
  12: { name: '暴击', weight: 1.425, percent: true },
  13: { name: '暴抗', weight: 1.425, percent: true },
  14: { name: '暴击伤害', weight: 2.85, percent: true },
  15: { name: '暴伤减免', weight: 2.85, percent: true },
  16: { name: '治疗暴击', weight: 2.4, percent: true },
  17: { name: '治疗加成', weight: 4, percent: true },
  18: { name: '治疗减少', weight: 4, percent: true },
  19: { name: '物伤强化', weight: 3, percent: true },
  20: { name: '法伤强化', weight: 3, percent: true },
  21: { name: '物伤减免', weight: 3, percent: true },
  22: { name: '法伤减免', weight: 3, percent: true },
  23: { name: '伤害加深', weight: 3, percent: true },
  24: { name: '伤害减免', weight: 3, percent: true },
  25: { name: '穿透', weight: 0.2, percent: true },
  26: { name: '穿透抵抗', weight: 0.2, percent: true },
  27: { name: '格挡', weight: 1.2, percent: true },
  28: { name: '格挡干扰', weight: 1.2, percent: true },
  29: { name: '格挡获免', weight: 0.5, percent: true },
  30: { name: '神圣伤害', weight: 3, percent: false },
  31: { name: '邪恶保护', weight: 3, percent: false },
  32: { name: 'PK加伤', weight: 3, percent: true },
  33: { name: 'PK减伤', weight: 3, percent: true },
  34: { name: '对怪加伤', weight: 1.5, percent: true },
  35: { name: '对怪减伤', weight: 1.5, percent: true },
  36: { name: '战士加伤', weight: 2, percent: true },
  37: { name: '法师加伤', weight: 2, percent: true },
  38: { name: '坦克加伤', weight: 2, percent: true },
  39: { name: '辅助加伤', weight: 2, percent: true },
  40: { name: '控制', weight: 0, percent: true },
};
