import { Feature } from '../Feature';
import type { Player } from '../Player';
import { giveBorder, sendBorders } from '../players/borders';
import { type Deed, deeds } from '../players/deedKinds';
import { deedListeners, doneOf } from '../players/deeds';
import { heroesOf } from '../players/heroes';
import '../players/looks';

/** Borders for ever, and when a deed brings them. Some heroes are with the player from the beginning. */
const honours: {
  readonly [deed in Deed]?: { border: number; isDue(player: Player): boolean };
} = {
  towerFloor: { border: 1, isDue: (player) => doneOf(player, deeds.towerFloor) >= 30 },
  partners: {
    border: 3,
    isDue: (player) => Math.max(heroesOf(player).length, doneOf(player, deeds.partners)) >= 10,
  },
};

deedListeners.push((player, deed) => {
  const honour = honours[deed];
  if (honour?.isDue(player)) giveBorder(player, honour.border);
});

/** What players look like: the borders of their portraits, and what their figures are good for. */
export default new Feature().onReady(sendBorders);
