import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import type { MapLocation } from '../../logicImpl/materias/CretValues';

/** What the client knows of the message; no schema file defines it. */
interface CretMoveRet {
  dwTmpId: number;
  /** 0 accepted, above 0 refused, below 0 only the clocks are set right. */
  moveerrorcode: number;
  ncurx: number;
  ncury: number;
  dir: number;
  i64SrvTime: string;
}

/** The result of a creature's move. */
export interface CretMove extends Omit<CretMoveRet, 'ncurx' | 'ncury'> {
  location: MapLocation;
}

export class CretMoveCus implements ICmdCustomizer {
  customizeBody({ ncurx, ncury, ...rest }: CretMoveRet): CretMove {
    return { ...rest, location: { wCurX: ncurx, wCurY: ncury } };
  }
}
