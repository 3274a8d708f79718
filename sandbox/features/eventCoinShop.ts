import { coinPage } from '../events/coins';
import { eventFeature } from '../events/eventKinds';
import { coinsOf, pay } from '../players/rewards';

const tooFewCoins = 16;

/** Takes the coins of the adventure for its goods. */
export default eventFeature(coinPage + 1, {
  isShop: true,
  isReady: () => true,
  waits: () => false,
  charge: (player, { keys: [price = 0, , coin] }, copies) =>
    pay(player, coinsOf(`${coin}_${price * copies}`), tooFewCoins),
});
