import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the territories. */
export class DomainCmd {
  /** Asks for everything, by a `DomainOperType`. */
  static readonly REQ_OPER = request('31.59', 'pbTerritoryQueryOpt');
  static readonly MSG_MYINFO = '31.60';
  static readonly RET_CHA = '31.65';
  static readonly MSG_DOMAIN_LIST = '31.66';
  static readonly MSG_DAMAIN_INFO = '31.67';
  static readonly MSG_ALLDOMAIN = '31.70';
}
