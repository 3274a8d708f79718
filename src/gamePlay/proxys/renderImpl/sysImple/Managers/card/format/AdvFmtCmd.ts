import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of the line-ups of adventures. */
export class AdvFmtCmd {
  static readonly REQ_FORMAT = request('7.4', 'pbSetFullDataFormation');
  static readonly MSG_FORMAT = '7.5';
  /** Who has fought in an adventure, and who is hired. */
  static readonly MSG_HEROES = '2.33';
}
