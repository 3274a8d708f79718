import { CardCamp } from '../../card/type/CardCamp';
import { CardJob } from '../../card/type/CardJob';

/** A condition of a stage: whom it counts, how it compares them, and with what number. */
export interface Condition {
  kind: number;
  type: number;
  count: number;
}

interface Member {
  Camp: number;
  job: number;
}

/** Whom a condition counts, by its kind. */
const counted: readonly ((hero: Member) => boolean)[] = [
  ...[
    CardCamp.WATER,
    CardCamp.FIRE,
    CardCamp.WIND,
    CardCamp.RAIDEN,
    CardCamp.MOON,
    CardCamp.SUN,
  ].map((camp) => (hero: Member) => hero.Camp === camp),
  ...[CardJob.TANK, CardJob.WAR, CardJob.SOR, CardJob.PRIEST].map(
    (job) => (hero: Member) => hero.job === job,
  ),
];

const comparisons: readonly ((found: number, wanted: number) => boolean)[] = [
  (found, wanted) => found === wanted,
  (found, wanted) => found <= wanted,
  (found, wanted) => found >= wanted,
];

export function meetsCondition(team: readonly Member[], { kind, type, count }: Condition): boolean {
  const found = counted[kind] ? team.filter(counted[kind]).length : 0;
  return comparisons[type]?.(found, count) ?? false;
}
