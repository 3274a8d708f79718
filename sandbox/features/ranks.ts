import { Feature } from '../Feature';
import type { Player } from '../Player';
import { type Hero, heroesOf, templates } from '../players/heroes';
import { findPlayer, glanceOf, personOf, rankedBy, shownHero } from '../players/people';
import { rankings } from '../players/rankings';
import { powerOf } from '../players/strength';
import type { Draft } from '../protocol/Draft';

const longest = 50;

/** The rankings of the best heroes of the camps, from this one on. */
const firstCamp = 7;
const camps = 6;

function bestOf(player: Player, kind: number): Hero | undefined {
  const own = heroesOf(player).filter(
    ({ cardid }) => Number(templates.get(cardid)!.阵营) === kind - firstCamp,
  );
  const powers = new Map(own.map((hero) => [hero, powerOf(player, hero)]));
  return own.sort((a, b) => powers.get(b)! - powers.get(a)!)[0];
}

function valueIn(kind: number, player: Player): number {
  const hero = kind >= firstCamp && kind < firstCamp + camps && bestOf(player, kind);
  return hero ? powerOf(player, hero) : (rankings.get(kind)?.(player) ?? 0);
}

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
    const values = new Map<Player, number>();
    const all = rankedBy(player.server, (one) => {
      const value = valueIn(kind, one);
      values.set(one, value);
      return value;
    });
    const ranked = all.filter((one) => values.get(one)! > 0).slice(0, longest);
    const heroes = ranked.flatMap((one) => bestOf(one, kind) ?? []);
    player.send('16.2', 'stQueryRank_Ret', {
      retmsgValid: true,
      _type: kind,
      info: ranked.map((one) => rowOf(one, values.get(one)!)),
      tops: ranked.slice(0, 3).map(glanceOf),
      cardInfo: heroes.map(({ cardid, lev }) => ({ itemid: cardid, itemcount: lev })),
    });
  })
  .on('16.13', 'stReturnCampHeroRankTopData', (player, { nType, userOnlyId }) => {
    const owner = findPlayer(player.server, userOnlyId);
    const hero = owner && bestOf(owner, nType);
    if (!hero) return;
    const info = shownHero(owner, hero);
    player.send('16.13', 'stReturnCampHeroRankTopData', { nType, userOnlyId, info });
  });
