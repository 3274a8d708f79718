import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { Card } from '../card/cardBase/Card';

/** A place of the crystal for a hero that it lifts to its own level. */
export interface CrystalSlot {
  /** From 1 on. */
  index: number;
  open: boolean;
  /** The next one that can be opened. */
  next: boolean;
  card: Card | null;
  /** The level that the hero had before. */
  before: number;
  /** The second of the server's clock from which a hero can be put in. */
  free: number;
}

/** All slots of a record, those too of which it says nothing. */
export function slotsOf(
  { slotVal, slotInfo }: netData.stSyncCrystalHeroData,
  count: number,
): CrystalSlot[] {
  const now = MyLogicData.data.serverNow;
  return Array.from({ length: count }, (_, place) => {
    const index = place + 1;
    const record = slotInfo.find((one) => one.index === index);
    const hero = record?.cardInfo?.cardid ? record.cardInfo : null;
    return {
      index,
      open: index <= slotVal,
      next: index === slotVal + 1,
      card: hero && new Card(hero),
      before: record?.nOldLev ?? 0,
      free: hero ? 0 : now + (record?.cdVal ?? 0),
    };
  });
}
