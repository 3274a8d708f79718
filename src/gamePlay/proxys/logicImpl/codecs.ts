import type { CmdCustomizer } from '#src/game/bry/netconnection/business/ICmdCustomizer';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { BagRefreshCus } from './itemNotice/BagRefreshCus';
import { BagSlotsChangeCus } from './itemNotice/BagSlotsChangeCus';
import { ItemUpdateCus } from './itemNotice/ItemUpdateCus';
import { CretAttrCus } from './logicNotice/CretAttrCus';
import { CretFeatureCus } from './logicNotice/CretFeatureCus';
import { MapChangeCus } from './logicNotice/MapChangeCus';

type Codec = readonly [code: string, message: string, customizer?: CmdCustomizer];

const requests: readonly Codec[] = [
  ['4.13', 'stRapidSell'],
  ['3.9', 'stQueryDestoryItem'],
  ['19.19', 'stQueryOperateFashen'],
  ['2.29', 'stQueryFlyMove'],
  ['3.80', 'stUseGoldTicket'],
  ['3.81', 'stDoMagicweaponRecasting'],
];

const messages: readonly Codec[] = [
  ['3.82', 'emRecastingOrUseRet'],
  ['2.1', 'stMainPlayerChangeMap', MapChangeCus],
  ['2.15', 'stCretChangeFeature', CretFeatureCus],
  ['2.36x', 'stCretLifestateChange'],
  ['2.10', 'stCertAbility'],
  ['2.25', 'stCretLevelUp'],
  ['2.12', 'stCretCharBase', CretAttrCus],
  ['2.3', 'stVipLevelYB'],
  ['2.2', 'stCretValueChange'],
  ['2.151', 'stNeiGongFightChange'],
  ['19.18', 'stUpdateFashenData'],
  ['19.20', 'stQueryOperateFashenRet'],
  ['3.1', 'stCretDeleteItem'],
  ['3.2', 'stCretUpdateItem', ItemUpdateCus],
  ['3.3', 'stCretItems', BagRefreshCus],
  ['3.14', 'stCretPackCellCountS', BagSlotsChangeCus],
  ['3.15', 'stCretUseItemRet'],
  ['2.13', 'stServerBaseInfo'],
];

/** Enters the messages of the world. Some have no schema: their codes fail when they are used. */
export function registerCodecs(): void {
  for (const [code, message, customizer] of requests) {
    RpcEncoderFac.getIns().register(code, `netData.${message}`, customizer);
  }
  for (const [code, message, customizer] of messages) {
    RpcDecoderFac.getIns().register(code, `netData.${message}`, customizer);
  }
}
