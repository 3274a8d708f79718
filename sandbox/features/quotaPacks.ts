import { Feature } from '../Feature';
import { freePacks, sendQuotaPacks } from '../players/quotaPacks';
import { refuse } from '../Refusal';
import { daily } from '../time/periods';

const success = 1;
const noPack = 3;

/** The packs of the first days and of the limited shop, which share their messages. */
export default new Feature()
  .onReady(sendQuotaPacks)
  .onNext(daily, ({ online }) => online.forEach(sendQuotaPacks))
  .on('13.37', 'pbGetQuotaShopPrize', (player, { nrechargeid }) => {
    const take = freePacks.get(nrechargeid) ?? refuse(noPack);
    player.result('13.37', success, take(player));
    sendQuotaPacks(player);
  });
