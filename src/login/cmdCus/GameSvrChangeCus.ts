import type { ICmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';

/** The fields of the message that the client knows of; no schema file defines it. */
interface GameSvrChange {
  ip: number;
  port: number;
  mapid: number;
  gamesvr_id_type: number;
  Zoneid: number;
  ischangebs: boolean;
  httpsNgDomainName: string;
  httpsNgPort: number;
}

/** Another game server for the role that plays. */
export interface ServerChange {
  /** The lowest byte is the first number of the dotted form. */
  ip: number;
  port: number;
  dwMapId: number;
  dwGameSrvId: number;
  btSrvChangeType: number;
  /** The server belongs to a contest between servers and has an address of its own. */
  bCSAffair: boolean;
  /** Where a page that was loaded securely reaches it. */
  szCSHost: string;
  dwCSPort: number;
}

export class GameSvrChangeCus implements ICmdCustomizer {
  customizeBody(body: GameSvrChange): ServerChange {
    return {
      ip: body.ip,
      port: body.port,
      dwMapId: body.mapid,
      dwGameSrvId: body.gamesvr_id_type,
      btSrvChangeType: body.Zoneid,
      bCSAffair: body.ischangebs,
      szCSHost: body.httpsNgDomainName,
      dwCSPort: body.httpsNgPort,
    };
  }
}
