/*
 * Pairs requests with answers: the last argument of each request equals its RET code, so the two
 * have to change together.
 */
import { message } from '#src/game/bry/netconnection/business/message';
import { deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of combining items and equipment. */
export class CombineCmd {
  static readonly REQ_COM = deed('3.34', 'stItemSynthesiseQuery', '3.35');
  static readonly RET_COM = '3.35';
  static readonly REQ_EQUIP_COM = deed('3.100', 'pbMerageEquip', '3.101');
  static readonly RET_EQUIP_COM = message('3.101', 'pbMerageEquipRet');
}
