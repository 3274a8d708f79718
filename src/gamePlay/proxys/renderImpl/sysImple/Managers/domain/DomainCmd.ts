import { message } from '#src/game/bry/netconnection/business/message';
import { requestOf } from '#src/game/bry/netconnection/business/request';
import { DomainOperType } from './DomainOperType';

/** Message codes of the territories. */
export class DomainCmd {
  /** Asks for everything, by a `DomainOperType`. */
  static readonly REQ_OPER = requestOf('31.59', 'pbTerritoryQueryOpt', 'opttype', {
    deeds: {
      [DomainOperType.REQ_UP]: [],
      [DomainOperType.REQ_CHA]: '31.65',
      [DomainOperType.REQ_CANCEL]: [],
      [DomainOperType.REQ_ADD]: [],
    },
    claims: { [DomainOperType.REQ_RWD]: [] },
    questions: {
      [DomainOperType.REQ_LIST]: '31.66',
      [DomainOperType.REQ_INFO]: '31.67',
      [DomainOperType.REQ_UI]: '31.60',
      [DomainOperType.REQ_CROSS]: '31.70',
    },
  });
  static readonly MSG_MYINFO = message('31.60', 'pbSyncTerritoryPlayerInfo');
  static readonly RET_CHA = message('31.65', 'pbTerritoryChallengeRet');
  static readonly MSG_DOMAIN_LIST = message('31.66', 'pbTerritoryUIList');
  static readonly MSG_DAMAIN_INFO = message('31.67', 'pbTerritoryCellDetailInfo');
  static readonly MSG_ALLDOMAIN = message('31.70', 'pbTerritoryAllMyCellInfo');
}
