/*
 * Answers two questions about rankings: the list for one kind, and the best hero of one player in
 * it. The list is made anew for each request from the players' present values, so no ranking is
 * stored here that could grow stale.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bestOf } from '../players/bestHeroes';
import { findPlayer, glanceOf, personOf, shownHero, valuedBy } from '../players/people';
import { rankings } from '../players/rankings';
import type { Draft } from '../protocol/Draft';

const longest = 50;

function rowOf(player: Player, dwValue: number): Draft<netData.stHumanRankInfo> {
  const { id, name, sex, level, vip, head, border } = personOf(player);
  return {
    szName: name,
    guid: id,
    btSex: sex,
    dwLevel: level,
    btVip: vip,
    dwValue,
    headId: head,
    headframeid: border,
  };
}

/** The rank lists of all kinds, and the heroes in them. */
export default new Feature()
  .on('16.1', 'stQueryRank', (player, { _type: kind }) => {
    // A kind without a ranking gives everybody 0, and the filter then leaves an empty list, which
    // is still sent. Cutting it at fifty relies on the order in which valuedBy returns the
    // players.
    const all = valuedBy(player.server, (one) => rankings.get(kind)?.(one) ?? 0);
    const ranked = all.filter(({ value }) => value > 0).slice(0, longest);
    // Players without a best hero drop out, so this list can be shorter than the ranks and its
    // places need not match theirs.
    const heroes = ranked.flatMap((one) => bestOf(one.player, kind)?.hero ?? []);
    player.send('16.2', 'stQueryRank_Ret', {
      retmsgValid: true,
      _type: kind,
      info: ranked.map((one) => rowOf(one.player, one.value)),
      tops: ranked.slice(0, 3).map((one) => glanceOf(one.player)),
      cardInfo: heroes.map(({ cardid, lev }) => ({ itemid: cardid, itemcount: lev })),
    });
  })
  .on('16.13', 'stReturnCampHeroRankTopData', (player, { nType, userOnlyId }) => {
    const owner = findPlayer(player.server, userOnlyId);
    const best = owner && bestOf(owner, nType);
    if (!best) return;
    const info = shownHero(owner, best.hero);
    player.send('16.13', 'stReturnCampHeroRankTopData', { nType, userOnlyId, info });
  });
