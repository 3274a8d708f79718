import { eventFeature } from '../events/eventKinds';
import { countForEvents } from '../events/tellEvents';
import { purchaseListeners } from '../players/purchases';
import { rowsOf } from '../tables';

/** The client's page. */
const totalRecharge = 4;

const ingotsPerYuan = 10;

const goods = rowsOf('mydb_recharge_tbl');

purchaseListeners.push((player, id) => {
  const yuan = Number(goods.get(id)?.['需要金额|needMoney']) || 0;
  countForEvents(player, totalRecharge, yuan * ingotsPerYuan);
});

/** Rewards for what is recharged during an event. */
export default eventFeature(totalRecharge);
