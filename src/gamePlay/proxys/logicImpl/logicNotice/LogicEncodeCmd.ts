/*
 * Holds request codes written as four hexadecimal digits, unlike the dotted codes of LogicCmd.
 * Where requestWithoutSchema is used, the type argument tells which body a caller has to give; the
 * plain strings carry no such type.
 */
import { requestWithoutSchema } from '#src/game/bry/netconnection/business/request';

/** Send codes of an older protocol; the connection knows none of them. */
export class LogicEncodeCmd {
  static readonly LOGIC_HEART_RETURN = requestWithoutSchema<{
    btNeedAct: number;
    btCheckNum: number;
  }>('fffe');
  static readonly LOGIC_ITEM_PICK_REQUEST = requestWithoutSchema<{
    dwItemTmpId: number;
    bSpiritPet: boolean;
  }>('0336');
  /**
   * The body type is null, so the request has no fields to fill.
   */
  static readonly LOGIC_CANCEL_CHANT = requestWithoutSchema<null>('0757');
  static readonly LOGIC_CRET_LOCK = '0707';
  static readonly LOGIC_CRET_ATTACK = '0733';
  /**
   * Takes an id together with an x and a y value, all three required.
   */
  static readonly LOGIC_VISIT_NPC_REQUEST = requestWithoutSchema<{
    id: number;
    xDes: number;
    yDes: number;
  }>('0428');
  static readonly LOGIC_DIG_STUFF_REQUEST = '091f';
  static readonly LOGIC_AUTO_HUNTING_SETTING_CHANGE_REQUEST = '0714';
  static readonly LOGIC_AUTO_HUNTING_STATE_CHANGE_REQUEST = '0715';
  static readonly GUILD_MEM_FRESH = '061a';
  static readonly GUILD_CHECK_DETAIL = '061c';
  static readonly LOGIC_ITEM_DRUG_DISPOSE_REQ = '074d';
  static readonly LOGIC_ITEM_DISPOSE_REQUEST = '033e';
}
