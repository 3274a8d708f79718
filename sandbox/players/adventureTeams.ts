import { relic } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import { sumOf, type Values } from '../battle/values';
import type { Wounds } from '../battle/Wounds';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { barracks, type Hero } from './heroes';
import { fighterOf } from './parties';
import { findPlayer, idOf, personOf, shownHero } from './people';
import { wornSkin } from './relicSkins';
import { relicStrength, teamValues } from './relics';
import { powerOf } from './strength';

/** Somebody's hero. */
export interface Member {
  owner: Player;
  hero: Hero;
}

/** An adventure in which wounds stay, with a line-up of its own. */
export interface Adventure {
  wounds(player: Player): Wounds;
  /** Heroes of others that the player may send. */
  hired?(player: Player): readonly Member[];
  /** The lowest level of a hero that may join. */
  leastLevel?: number;
  /** Whoever has set out stays together until the adventure begins anew. */
  stays?: boolean;
  /** Whether the hero is needed where it stands. */
  isBusy?(player: Player, hero: Hero): boolean;
}

/** A line-up: the ids of owners and heroes by places. */
export interface Team {
  units: Map<number, { owner: number; hero: number }>;
  relic: number;
}

/** The adventures by the numbers that their line-ups have in messages; features enter theirs. */
export const adventures = new Map<number, Adventure>();

/** The line-ups of each player by the same numbers. */
export const adventureTeams = new PlayerState(() => new Map<number, Team>());

const nobody: Team = { units: new Map(), relic: 0 };

const teamOf = (player: Player, kind: number) => adventureTeams.of(player).get(kind) ?? nobody;

/** Who stands in the line-up, with their places; whoever is gone is left out. */
export function membersOf(player: Player, kind: number): (Member & { place: number })[] {
  return membersIn(player, teamOf(player, kind), adventures.get(kind)?.hired?.(player));
}

/** The same for any line-up of the player. */
export function membersIn(
  player: Player,
  { units }: Team,
  hired: readonly Member[] = [],
): (Member & { place: number })[] {
  return [...units].flatMap(([place, { owner: id, hero: onlyid }]) => {
    const lent = hired.find(({ owner, hero }) => idOf(owner) === id && hero.cardonlyid === onlyid);
    if (lent) return [{ ...lent, place }];
    const owner = id === idOf(player) ? player : findPlayer(player.server, id);
    const hero = owner && barracks.of(owner).heroes.get(onlyid);
    return hero ? [{ owner, hero, place }] : [];
  });
}

/**
 * The line-up of an adventure as it fights: the dead stay away, the others have what they have left.
 * `bonus` makes all of them stronger.
 */
export function adventurePartyOf(player: Player, kind: number, bonus: Values = {}): Side {
  const party = partyIn(player, teamOf(player, kind), bonus, membersOf(player, kind));
  return adventures.get(kind)!.wounds(player).of(party);
}

/** A line-up of the player without its wounds. */
export function partyIn(
  player: Player,
  team: Team,
  bonus: Values = {},
  members = membersIn(player, team),
): Side {
  const held = team.relic;
  const strength = relicStrength(player, held);
  const shared = sumOf([teamValues(player, held), bonus]);
  const { id, name, sex, level, head, border } = personOf(player);
  return {
    name,
    player: id,
    sex,
    level,
    head,
    border,
    score: members.reduce((sum, { owner, hero }) => sum + powerOf(owner, hero), 0),
    fighters: members.map(({ owner, hero, place }) => fighterOf(owner, hero, place, shared)),
    relic: strength && relic(held, strength, wornSkin(player, held)),
  };
}

/** What is left of a hero's life in an adventure: 0 to 1. */
export function lifeOf(player: Player, kind: number, member: Member): number {
  return shareLeft(adventures.get(kind)!.wounds(player), member);
}

function shareLeft(wounds: Wounds, { owner, hero }: Member): number {
  return wounds.shareOf({ place: 0, owner: idOf(owner), hero: hero.cardonlyid });
}

export function sendAdventureTeam(player: Player, kind: number): void {
  const wounds = adventures.get(kind)!.wounds(player);
  const team = shownTeam(player, kind, teamOf(player, kind), wounds, membersOf(player, kind));
  player.send('7.5', 'pbFullDataFormationInfo', team);
}

/** A line-up as messages have it, with what is left of everybody. */
export function shownTeam(
  player: Player,
  formationType: number,
  team: Team,
  wounds: Wounds,
  members = membersIn(player, team),
): Draft<netData.pbFullDataFormationInfo> {
  const { relic: index } = team;
  return {
    formationType,
    godweapons: index ? [{ formationtype: formationType, godweapon: { index } }] : [],
    cardinfos: members.map((member) => ({
      playeronlyid: idOf(member.owner),
      curhp: Math.ceil(10_000 * shareLeft(wounds, member)),
      cardpos: member.place,
      formationtype: formationType,
      cardinfo: shownHero(member.owner, member.hero),
    })),
  };
}
