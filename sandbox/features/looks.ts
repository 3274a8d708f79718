import { Feature } from '../Feature';
import { giveBorder, sendBorders } from '../players/borders';
import { type Deed, deeds } from '../players/deedKinds';
import { deedListeners, doneOf } from '../players/deeds';
import '../players/looks';

/** Borders for ever, and how much of a deed brings them. */
const honours: { readonly [deed in Deed]?: { border: number; needed: number } } = {
  towerFloor: { border: 1, needed: 30 },
  partners: { border: 3, needed: 10 },
};

deedListeners.push((player, deed) => {
  const honour = honours[deed];
  if (honour && doneOf(player, deeds[deed]) >= honour.needed) giveBorder(player, honour.border);
});

/** What players look like: the borders of their portraits, and what their figures are good for. */
export default new Feature().onReady(sendBorders);
