/*
 * Saves the team with which a player goes into one of several adventures, as message 7.4 brings
 * it. `save` sorts the relic from the heroes, lets `memberOf` find each hero among the player's
 * own or the hired ones, and then tests the team as a whole. All refusals come before the team is
 * stored, so a refused one leaves the former team untouched. A stored team is sent back to the
 * client, followed by the result 0.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import {
  type Adventure,
  adventures,
  adventureTeams,
  lifeOf,
  type Member,
  membersOf,
  sendAdventureTeam,
} from '../players/adventureTeams';
import { barracks, templates } from '../players/heroes';
import { places } from '../players/lineUps';
import { idOf } from '../players/people';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

const refusal = {
  formation: 1,
  place: 2,
  relic: 3,
  noHero: 4,
  twice: 6,
  sameKind: 7,
  level: 8,
  dead: 9,
  notHired: 12,
  noHires: 13,
  busy: 14,
};

/**
 * The relic comes in the same list as the heroes, marked by this place.
 */
const relicPlace = -1;
const relics = rowsOf('mydb_shenqi_tbl');

type Unit = netData.pbFullDataFormationSimple;

/**
 * Compares by identity, as a Set does: three values of which two are the same make a set of 2, and
 * 2 < 3.
 */
const repeats = (list: readonly unknown[]) => new Set(list).size < list.length;

function memberOf(player: Player, { hired }: Adventure, unit: Unit): Member {
  const { cardonlyid } = unit;
  const owner = Number(unit.playeronlyid);
  if (owner === idOf(player)) {
    return {
      owner: player,
      hero: barracks.of(player).heroes.get(cardonlyid) ?? refuse(refusal.noHero),
    };
  }
  if (!hired) refuse(refusal.noHires);
  // Owner and hero must both fit; a hired hero named with another owner counts as not hired.
  const found = hired(player).find((one) => {
    return idOf(one.owner) === owner && one.hero.cardonlyid === cardonlyid;
  });
  return found ?? refuse(refusal.notHired);
}

function save(player: Player, { formationtype, setinfos }: netData.pbSetFullDataFormation): void {
  const adventure = adventures.get(formationtype) ?? refuse(refusal.formation);
  // In such an adventure the team is fixed as soon as it has a member.
  if (adventure.stays && membersOf(player, formationtype).length > 0) refuse(refusal.formation);
  const units = setinfos.filter(({ cardpos }) => cardpos !== relicPlace);
  const relic = setinfos.find(({ cardpos }) => cardpos === relicPlace)?.cardonlyid ?? 0;
  const slots = units.map(({ cardpos }) => cardpos);
  // Places run from 0 to `places` - 1, and each holds one hero.
  if (repeats(slots) || slots.some((slot) => slot < 0 || slot >= places)) refuse(refusal.place);
  if (relic && !relics.has(relic)) refuse(refusal.relic);
  const members = units.map((unit) => memberOf(player, adventure, unit));
  // Tested before the kinds: the same hero twice also repeats his kind, and would otherwise be
  // refused with 7 instead of 6.
  if (repeats(members.map(({ hero }) => hero))) refuse(refusal.twice);
  if (repeats(members.map(({ hero }) => templates.get(hero.cardid)!.英雄标识))) {
    refuse(refusal.sameKind);
  }
  // An adventure without a least level takes heroes of any level.
  if (members.some(({ hero }) => hero.lev < (adventure.leastLevel ?? 0))) refuse(refusal.level);
  if (members.some((member) => lifeOf(player, formationtype, member) <= 0)) refuse(refusal.dead);
  if (members.some(({ hero }) => adventure.isBusy?.(player, hero))) refuse(refusal.busy);
  // Just the numbers of owner and hero are kept, by place, not the heroes themselves.
  const team = units.map(({ cardpos, cardonlyid: hero, playeronlyid }) => {
    return [cardpos, { owner: Number(playeronlyid), hero }] as const;
  });
  adventureTeams.of(player).set(formationtype, { units: new Map(team), relic });
  sendAdventureTeam(player, formationtype);
  player.result('7.4', 0, { parm1: formationtype });
}

/** The line-ups of the adventures in which wounds stay. */
export default new Feature().on('7.4', 'pbSetFullDataFormation', save);
