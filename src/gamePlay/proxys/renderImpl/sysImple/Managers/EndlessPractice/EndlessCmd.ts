import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the endless trial. */
export class EndlessCmd {
  /** Result of everything that is asked of the trial. */
  static readonly RET_OPER = '13.3';
  static readonly MSG_FIGHTTEAM = message(
    request('13.4', 'stSyncEndlessfightData'),
    'stSyncEndlessfightData',
  );
  static readonly RET_BUFF_LIST = message(request('13.5'), 'stEndlessfightBuffList');
  static readonly CHOOSE_BUFF = deed('13.6', 'stEndlessfightChooseBuff', '13.5');
  static readonly RET_BUFF = message('13.7', 'stEndlessfightIngData');
  static readonly REQ_CHALLENGE = deed('13.8', null, '7.5');
  static readonly REQ_FIRST_RWD = deed('13.9', 'stGetEndlessfightFirstDonePrize');
  static readonly REQ_ENTER = deed('13.10', null, ['13.7', '7.11']);
  static readonly REQ_LEND = deed('13.11', 'stHeroDispatch', '13.14');
  static readonly REQ_HIRE = deed('13.12', 'stHeroHire', '13.14');
  static readonly MSG_LENT = message('13.14', 'stSyncSingleDispatchInfo');
  static readonly MSG_FIGHT_CONTINUE = message('13.49', 'pbSyncEndlessFightOfflineInfo');
  static readonly LENT_PAGE = message(
    request('10.35', 'stReturnAllMyDispatchAndHireSimpleData'),
    'stReturnAllMyDispatchAndHireSimpleData',
  );
}
