import { Feature } from '../Feature';
import { draws } from '../players/draws';
import { freeMoments, sendSummons, summon, summonKinds } from '../players/summons';
import { wishes } from '../players/wishes';

for (const kind of summonKinds) draws.set(kind, (player, count) => summon(player, kind, count));
for (const [kind, draw] of wishes) draws.set(kind, draw);

/** The summons of the town, and the wishes of its tree. */
export default new Feature()
  .onReady(sendSummons)
  .onNext(freeMoments, ({ online }) => online.forEach(sendSummons));
