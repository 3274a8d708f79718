import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { EconomySrv } from '../recharge/shared/EconomySrv';
import type { ChoicenessInfo } from './ChoicenessTpl';

/** Begins the purchase of a pack, or tells which VIP level it takes. */
export function buyPack({ reqVip, rechargeid }: ChoicenessInfo): void {
  if (MyLogicData.VipLev < reqVip) SendMsgTools.message(`vip${reqVip}才可购买`);
  else EconomySrv.rechargeGoods(rechargeid);
}
