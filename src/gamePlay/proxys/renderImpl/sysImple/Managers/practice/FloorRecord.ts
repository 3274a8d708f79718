import { PracticeTowerRecordType } from './PracticeTowerRecordType';

/** A record of a floor; `noOne` for one that nobody has set. */
export interface FloorRecord extends Partial<netData.pbTowerSpecialRecord> {
  rectype: number;
  noOne?: boolean;
}

const { FAST, LOWEST_CP, SELF } = PracticeTowerRecordType;

/** The records of a floor by their types, the player's own one last. */
export function recordsOf(
  told: readonly netData.pbTowerSpecialRecord[],
  own: { fightid: netData.Id; round: number } | undefined,
): FloorRecord[] {
  const others = [FAST, LOWEST_CP].map((rectype) => {
    return told.find((record) => record.rectype === rectype) ?? { rectype, noOne: true };
  });
  return [...others, own ? { rectype: SELF, ...own } : { rectype: SELF, noOne: true }];
}
