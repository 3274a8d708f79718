import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the endless trial. */
export class EndlessCmd {
  /** Result of everything that is asked of the trial. */
  static readonly RET_OPER = '13.3';
  static readonly MSG_FIGHTTEAM = request('13.4', 'stSyncEndlessfightData');
  static readonly RET_BUFF_LIST = request('13.5');
  static readonly CHOOSE_BUFF = request('13.6', 'stEndlessfightChooseBuff');
  static readonly RET_BUFF = '13.7';
  static readonly REQ_CHALLENGE = request('13.8');
  static readonly REQ_FIRST_RWD = request('13.9', 'stGetEndlessfightFirstDonePrize');
  static readonly REQ_ENTER = request('13.10');
  static readonly REQ_LEND = request('13.11', 'stHeroDispatch');
  static readonly REQ_HIRE = request('13.12', 'stHeroHire');
  static readonly MSG_LENT = '13.14';
  static readonly MSG_FIGHT_CONTINUE = '13.49';
  static readonly LENT_PAGE = request('10.35', 'stReturnAllMyDispatchAndHireSimpleData');
}
