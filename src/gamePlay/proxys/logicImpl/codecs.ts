import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { ItemNotice } from './itemNotice/ItemNotice';
import { LogicCmd } from './logicNotice/LogicCmd';

const requests: readonly (readonly [code: string, message: string])[] = [
  [ItemNotice.REQ_ITEM_SELL, 'stRapidSell'],
  [LogicCmd.REQ_RECRUIT_CLASS, 'stQueryOperateFashen'],
  [LogicCmd.REQ_TRANSMIT, 'stQueryFlyMove'],
  [ItemNotice.REQ_USE_RECAST, 'stDoMagicweaponRecasting'],
];

const messages: readonly (readonly [code: string, message: string])[] = [
  [ItemNotice.RET_USE_RECAST, 'emRecastingOrUseRet'],
  [LogicCmd.UPDATE_LIFE_STATE, 'stCretLifestateChange'],
  [LogicCmd.UPDATE_SHIELD, 'stNeiGongFightChange'],
  [LogicCmd.UPDATE_TROOPS, 'stUpdateFashenData'],
  [LogicCmd.RET_RECRUIT_CLASS, 'stQueryOperateFashenRet'],
];

/** Enters the messages of the world that have no schema: their codes fail when they are used. */
export function registerCodecs(): void {
  for (const [code, message] of requests) {
    RpcEncoderFac.getIns().registerEncoder(code, `netData.${message}`);
  }
  for (const [code, message] of messages) {
    RpcDecoderFac.getIns().registerDecoder(code, `netData.${message}`);
  }
}
