/*
 * Checks and stores the teams that a player sets up, either one team or the three of a ring
 * line-up. Both ways refuse at the first rule that is broken and write to lineUps after the last
 * check, so a refused request leaves the saved teams as they were. The saved line-ups form one
 * array indexed by type, in which a ring line-up takes teamsOfRing neighbouring entries.
 */
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { exchanges } from '../players/exchanges';
import { barracks, templates } from '../players/heroes';
import {
  type LineUp,
  lineUps,
  places,
  sendLineUps,
  sendScores,
  teamsOfRing,
  types,
} from '../players/lineUps';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** Results of a line-up of one team. */
const single = {
  wrongType: 1,
  empty: 2,
  exchanged: 3,
  twice: 4,
  noHero: 5,
  sameKind: 7,
  wrongPlace: 8,
  noRelic: 9,
};

/** Results of a line-up of three teams. */
const special = {
  same: 1,
  sameKind: 2,
  wrongTeams: 3,
  sameRelic: 5,
  noHero: 6,
  empty: 8,
  tooManyOfAKind: 9,
  parameter: 10,
  tooFewTeams: 12,
  twice: 13,
};

/** The first type of each line-up of three teams. */
const firstTypes: readonly (number | undefined)[] = [
  CardFormatType.CSARENA_DEF,
  CardFormatType.CSARENA_ATK,
];
/**
 * Counted over the three teams together; within one team a kind may stand once.
 */
const mostOfAKind = 2;
const leastTeams = 2;

const relics = rowsOf('mydb_shenqi_tbl');

type Units = netData.pbFormationUnitDB[];

/**
 * A cardonlyid of 0 marks an empty slot.
 */
const standing = (units: Units) => units.filter(({ cardonlyid }) => cardonlyid !== 0);

/**
 * Also proves ownership: a hero missing from the barracks is refused with the code that the caller
 * passes in.
 */
function signsOf(player: Player, units: Units, unknown: number): string[] {
  const { heroes } = barracks.of(player);
  return units.map(({ cardonlyid }) => {
    const hero = heroes.get(cardonlyid) ?? refuse(unknown);
    return templates.get(hero.cardid)!.英雄标识;
  });
}

const repeats = (list: readonly unknown[]) => new Set(list).size < list.length;

function teamOf(units: Units, relic: number, hidden: boolean): LineUp {
  return {
    units: new Map(units.map(({ postype, cardonlyid }) => [postype, cardonlyid])),
    relic,
    hidden,
  };
}

function setOne(player: Player, request: netData.pbSetFormation): void {
  const { ftype, godweaponindex, ishide } = request;
  const parameters = { parm1: ftype };
  const units = standing(request.cardids);
  // The types of the ring teams are refused here, because their rules span three teams and
  // setThree has to check them.
  const ring =
    ftype >= CardFormatType.CSARENA_DEF && ftype < CardFormatType.CSARENA_ATK + teamsOfRing;
  if (ftype < 0 || ftype >= types || ring) refuse(single.wrongType, parameters);
  if (units.length === 0 || units.length > places) refuse(single.empty, parameters);
  if (repeats(units.map(({ cardonlyid }) => cardonlyid))) refuse(single.twice, parameters);
  // Without an exchange this is undefined, which matches no unit.
  const exchanged = exchanges.of(player)?.source;
  if (units.some(({ cardonlyid }) => cardonlyid === exchanged)) {
    refuse(single.exchanged, parameters);
  }
  if (repeats(signsOf(player, units, single.noHero))) refuse(single.sameKind, parameters);
  const slots = units.map(({ postype }) => postype);
  // Slots run from 0 to places - 1, and each may be used once.
  if (repeats(slots) || slots.some((slot) => slot < 0 || slot >= places)) {
    refuse(single.wrongPlace, parameters);
  }
  // A relic of 0 means none and needs no row.
  if (godweaponindex && !relics.has(godweaponindex)) refuse(single.noRelic, parameters);
  lineUps.of(player)[ftype] = teamOf(units, godweaponindex, ishide);
  player.result('7.3', 0, parameters);
  sendLineUps(player);
  sendScores(player);
}

function setThree(player: Player, { specialtype, teams }: netData.pbSetSpecialFormation): void {
  const first = firstTypes[specialtype] ?? refuse(special.parameter);
  if (teams.length !== teamsOfRing) refuse(special.wrongTeams);
  // Empty teams are left out of the checks but not of what is saved, so two filled teams and an
  // empty one are accepted.
  const filled = teams.map(({ cardids }) => standing(cardids)).filter((units) => units.length > 0);
  if (filled.length === 0) refuse(special.empty);
  if (filled.length < leastTeams) refuse(special.tooFewTeams);
  // Flattened first, so that a hero standing in two different teams is found too.
  if (repeats(filled.flat().map(({ cardonlyid }) => cardonlyid))) refuse(special.twice);
  const signs = filled.map((units) => signsOf(player, units, special.noHero));
  if (signs.some(repeats)) refuse(special.sameKind);
  const all = signs.flat();
  if (all.some((sign) => all.filter((one) => one === sign).length > mostOfAKind)) {
    refuse(special.tooManyOfAKind);
  }
  // Teams without a relic have 0, which is filtered out, as it would otherwise count as a repeat.
  if (repeats(teams.map(({ godweaponindex }) => godweaponindex).filter((relic) => relic))) {
    refuse(special.sameRelic);
  }
  // Built from teams and not from filled: the empty team must keep its position, and the splice
  // below needs exactly teamsOfRing entries so as not to shift the types behind them.
  const next = teams.map(({ cardids, godweaponindex, ishide }) =>
    teamOf(standing(cardids), godweaponindex, ishide),
  );
  const saved = lineUps.of(player);
  if (describe(next) === describe(saved.slice(first, first + teamsOfRing))) refuse(special.same);
  saved.splice(first, teamsOfRing, ...next);
  player.result('7.21', 0);
  sendLineUps(player);
}

/**
 * Makes teams comparable as text. The map is spread into pairs because JSON would write it as {},
 * and sorted because the order of the units in a request does not matter.
 */
function describe(teams: readonly LineUp[]): string {
  return JSON.stringify(
    teams.map(({ units, relic, hidden }) => [[...units].sort(), relic, hidden]),
  );
}

/** The line-ups of a player. */
export default new Feature()
  .onReady((player) => {
    sendLineUps(player);
    sendScores(player);
  }, 'heroes')
  .on('7.2', 'pbSetFormation', setOne, '7.3')
  .on('7.20', 'pbSetSpecialFormation', setThree, '7.21');
