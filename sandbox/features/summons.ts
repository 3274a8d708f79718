import { Feature } from '../Feature';
import { draws } from '../players/draws';
import { freeMoments, sendSummons, summon, summonKinds } from '../players/summons';

for (const kind of summonKinds) draws.set(kind, (player, count) => summon(player, kind, count));

/** The summons of the town. */
export default new Feature()
  .onReady(sendSummons)
  .onNext(freeMoments, ({ online }) => online.forEach(sendSummons));
