/** Values by attribute; shares count in 1/10000. */
export type Values = { [attribute: number]: number };

/** Attributes that battles know by name. */
export const Attr = {
  life: 1,
  attack: 2,
  defence: 3,
  speed: 8,
  composure: 9,
  aim: 10,
  dodge: 11,
  critical: 12,
  calm: 13,
  criticalDamage: 14,
  criticalGuard: 15,
  criticalHeal: 16,
  healing: 17,
  healingLoss: 18,
  physicalDamage: 19,
  magicDamage: 20,
  physicalProtection: 21,
  magicProtection: 22,
  damage: 23,
  protection: 24,
  piercing: 25,
  piercingGuard: 26,
  block: 27,
  blockBreaking: 28,
  playerDamage: 32,
  playerProtection: 33,
  monsterDamage: 34,
  monsterProtection: 35,
  warriorDamage: 36,
  mageDamage: 37,
  tankDamage: 38,
  helperDamage: 39,
  control: 40,
} as const;

/** Shares, and the attributes that they raise. */
const raises = [
  [4, Attr.attack],
  [5, Attr.defence],
  [6, Attr.life],
  [7, Attr.speed],
] as const;

/** "1_2860|2_176", or "0" for none. */
export function readValues(cell: string): Values {
  if (cell === '0') return {};
  return Object.fromEntries(cell.split('|').map((pair) => pair.split('_').map(Number)));
}

export function sumOf(all: readonly Values[]): Values {
  const sum: Values = {};
  for (const [type, value] of all.flatMap((values) => Object.entries(values))) {
    sum[Number(type)] = (sum[Number(type)] ?? 0) + value;
  }
  return sum;
}

/** All parts together, the shares of life, attack, defence and speed put into these. */
export function totalOf(parts: readonly Values[]): Values {
  const values = sumOf(parts);
  for (const [share, raised] of raises) {
    if (values[share]) values[raised] = (values[raised] ?? 0) * (1 + values[share] / 10_000);
    delete values[share];
  }
  return values;
}
