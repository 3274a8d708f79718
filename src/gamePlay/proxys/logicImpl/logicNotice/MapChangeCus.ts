import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { MapLocation } from '../materias/CretValues';
import { CretLocationCus } from './CretLocationCus';

export interface MapChange {
  location: MapLocation;
  btDir: number;
  dwTmpId: number;
  /** 0 open map, 1 in a rush, 2 in an instance room. */
  btMapType: number;
  dwCurLine: number;
}

/** The own role enters a map. */
export class MapChangeCus implements ICmdCustomizer {
  customizeBody(body: netData.stMainPlayerChangeMap): MapChange {
    return {
      location: new CretLocationCus().customizeBody(body),
      btDir: body.dir,
      dwTmpId: body.dwTmpId,
      btMapType: body.mapInsType,
      dwCurLine: body.currentLine,
    };
  }
}
