import { eventFeature } from '../events/eventKinds';
import { countForEvents } from '../events/tellEvents';
import { rechargeListeners } from '../players/recharges';

/** The client's page. */
const totalRecharge = 4;

rechargeListeners.push((player, yb) => countForEvents(player, totalRecharge, yb));

/** Rewards for what is recharged during an event. */
export default eventFeature(totalRecharge);
