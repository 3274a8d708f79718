/*
 * Pairs the message that brings the uses of each option with the request to use one.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the gold exchange. */
export class GoldCmd {
  static readonly MSG_GOLD_INFO = message('28.42', 'MidasDatas');
  static readonly REQ_GET_GOLD = message(deed('28.41', 'stMidasTouch'), 'stMidasTouch');
}
