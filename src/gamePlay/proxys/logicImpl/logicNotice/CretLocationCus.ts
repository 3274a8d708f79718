import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { MapLocation } from '../materias/CretValues';

/** The place of a creature on a map. */
export class CretLocationCus implements ICmdCustomizer {
  customizeBody({ mapid, ncurx, ncury }: netData.stMainPlayerChangeMap): MapLocation {
    return { dwMapId: mapid, wCurX: ncurx, wCurY: ncury };
  }
}
