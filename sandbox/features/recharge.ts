import { Feature } from '../Feature';
import { purchaseListeners } from '../players/purchases';

/** Stands in for a publisher: everybody has money, and every purchase succeeds. */
export default new Feature()
  .onWeb('/zvrAPI/tapPay/getBalance.php', () => ({ cmd: 1, balance: 648 }))
  .onWeb('/zvrAPI/tapPay/PayCallback.php', ({ body }, sandbox) => {
    const { openid, goodsid } = JSON.parse(body) as { openid: string; goodsid: number };
    for (const listener of purchaseListeners) listener(sandbox.player(openid), goodsid);
    return { cmd: 1, body: '购买成功' };
  });
