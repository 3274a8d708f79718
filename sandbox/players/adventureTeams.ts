import { relic } from '../battle/fighters';
import type { Side } from '../battle/makeRecord';
import { sumOf, type Values } from '../battle/values';
import type { Wounds } from '../battle/Wounds';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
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
}

/** A line-up: the ids of owners and heroes by places. */
interface Team {
  units: Map<number, { owner: number; hero: number }>;
  relic: number;
}

/** The adventures by the numbers that their line-ups have in messages; features enter theirs. */
export const adventures = new Map<number, Adventure>();

/** The line-ups of each player by the same numbers. */
export const adventureTeams = new PlayerState(() => new Map<number, Team>());

/** Who stands in the line-up, with their places; whoever is gone is left out. */
export function membersOf(player: Player, kind: number): (Member & { place: number })[] {
  const units = adventureTeams.of(player).get(kind)?.units ?? new Map<number, never>();
  return [...units].flatMap(([place, { owner: id, hero: onlyid }]) => {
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
  const held = adventureTeams.of(player).get(kind)?.relic ?? 0;
  const strength = relicStrength(player, held);
  const shared = sumOf([teamValues(player, held), bonus]);
  const members = membersOf(player, kind);
  const { id, name, sex, level, head, border } = personOf(player);
  const party: Side = {
    ...{ name, player: id, sex, level, head, border },
    score: members.reduce((sum, { owner, hero }) => sum + powerOf(owner, hero), 0),
    fighters: members.map(({ owner, hero, place }) => fighterOf(owner, hero, place, shared)),
    relic: strength && relic(held, strength, wornSkin(player, held)),
  };
  return adventures.get(kind)!.wounds(player).of(party);
}

/** What is left of a hero's life in an adventure: 0 to 1. */
export function lifeOf(player: Player, kind: number, { owner, hero }: Member): number {
  const mark = { place: 0, owner: idOf(owner), hero: hero.cardonlyid };
  return adventures.get(kind)!.wounds(player).shareOf(mark);
}

export function sendAdventureTeam(player: Player, formationType: number): void {
  const index = adventureTeams.of(player).get(formationType)?.relic ?? 0;
  player.send('7.5', 'pbFullDataFormationInfo', {
    formationType,
    godweapons: index ? [{ formationtype: formationType, godweapon: { index } }] : [],
    cardinfos: membersOf(player, formationType).map((member) => ({
      playeronlyid: idOf(member.owner),
      curhp: Math.ceil(10_000 * lifeOf(player, formationType, member)),
      cardpos: member.place,
      formationtype: formationType,
      cardinfo: shownHero(member.owner, member.hero),
    })),
  });
}
