import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the endless trial. */
export class EndlessCmd {
  /** Result of everything that is asked of the trial. */
  static readonly RET_OPER = '13.3';
  static readonly MSG_FIGHTTEAM = message(
    request('13.4', 'stSyncEndlessfightData'),
    'stSyncEndlessfightData',
  );
  static readonly RET_BUFF_LIST = message(request('13.5'), 'stEndlessfightBuffList');
  static readonly CHOOSE_BUFF = request('13.6', 'stEndlessfightChooseBuff');
  static readonly RET_BUFF = message('13.7', 'stEndlessfightIngData');
  static readonly REQ_CHALLENGE = request('13.8');
  static readonly REQ_FIRST_RWD = request('13.9', 'stGetEndlessfightFirstDonePrize');
  static readonly REQ_ENTER = request('13.10');
  static readonly REQ_LEND = request('13.11', 'stHeroDispatch');
  static readonly REQ_HIRE = request('13.12', 'stHeroHire');
  static readonly MSG_LENT = message('13.14', 'stSyncSingleDispatchInfo');
  static readonly MSG_FIGHT_CONTINUE = message('13.49', 'pbSyncEndlessFightOfflineInfo');
  static readonly LENT_PAGE = message(
    request('10.35', 'stReturnAllMyDispatchAndHireSimpleData'),
    'stReturnAllMyDispatchAndHireSimpleData',
  );
}
