/*
 * Looks up a kept battle by its number and sends its record, or the code for not found with the
 * record left undefined.
 */
import { Feature } from '../Feature';
import { findBattle } from '../players/Records';

const notFound = 1;

/** Kept battles between servers, each by its number. */
export default new Feature().on('31.38', 'pbQueryCrossSvrFightRec', (player, { queryfightid }) => {
  const record = findBattle(player.server, queryfightid)?.record;
  player.send('31.39', 'pbQueryCrossSvrFightRecRet', {
    thecode: record ? 0 : notFound,
    fightid: queryfightid,
    fightresult: record,
  });
});
