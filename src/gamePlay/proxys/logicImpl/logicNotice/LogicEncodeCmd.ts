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
  static readonly LOGIC_CANCEL_CHANT = requestWithoutSchema<null>('0757');
  static readonly LOGIC_VISIT_NPC_REQUEST = requestWithoutSchema<{
    id: number;
    xDes: number;
    yDes: number;
  }>('0428');
}
