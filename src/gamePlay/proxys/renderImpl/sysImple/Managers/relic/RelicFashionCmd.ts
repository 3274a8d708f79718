import { message } from '#src/game/bry/netconnection/business/message';
import { claim, deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the relic skins. */
export class RelicFashionCmd {
  static readonly REQ_ACTIVE = deed('3.124', 'stQueryActivateGodWeaponFeature');
  static readonly REQ_USE = claim('3.125', 'stQueryChangeGodWeaponFeature');
  static readonly UPDATE_INFO = message('3.126', 'stSyncGodWeaponFeatureInfo');

  /** The operation results of the skin requests arrive under the state's code. */
  static readonly RET_OPER = '3.126';
}
