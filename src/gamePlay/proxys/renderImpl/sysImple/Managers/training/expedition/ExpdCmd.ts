import { message } from '#src/game/bry/netconnection/business/message';
import { deed, request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the heroes that players lend each other for the endless trial. */
export class ExpdCmd {
  /** No message: the results of everything that is asked of the trial arrive under this code. */
  static readonly UPDATE_INFO = '13.3';
  static readonly REQ_DISPATCH = deed('13.11', 'stHeroDispatch');
  static readonly REQ_HIRE = deed('13.12', 'stHeroHire');
  static readonly MSG_DISPATCH_INFO = message('13.14', 'stSyncSingleDispatchInfo');

  /** Asks for a page of them, and brings it. */
  static readonly MSG_ALLINFO = message(
    request('10.35', 'stReturnAllMyDispatchAndHireSimpleData'),
    'stReturnAllMyDispatchAndHireSimpleData',
  );
}
