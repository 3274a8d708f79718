import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { sumOf } from '../battle/values';
import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import type { Sandbox } from '../Sandbox';
import { shownBorder } from './borders';
import { clans } from './clans';
import { barracks, type Hero } from './heroes';
import { fighting, lineUps, scoreOf, types, unitsOf } from './lineUps';
import { Resident } from './Resident';
import { residents } from './residents';
import { roleOf, roles } from './roles';
import { runesOn } from './runes';
import { settings } from './settings';
import { ownerParts } from './strength';
import { titles } from './titles';
import { level, vipOf, wealthOf } from './wealth';
import { wornBy } from './worn';

type ShownHero = Draft<netData.pbDisPlayFormationSingle>;

/** What everybody sees of a player at a glance. */
export interface Person {
  id: number;
  name: string;
  sex: number;
  level: number;
  vip: number;
  /** Portrait, its border, and the figure. */
  head: number;
  border: number;
  body: number;
  /** Where he lives: a row of the areas. */
  area: number;
}

const allTypes = Array.from({ length: types }, (_, type) => type);

/** All players of a server, whether they are in the game now or not. */
export function everybody(server: Sandbox): Player[] {
  const accounts = server.players.filter((player) => roles.of(player).length > 0);
  return [...residents.of(server), ...accounts];
}

export function findPlayer(server: Sandbox, id: netData.Id): Player | undefined {
  return everybody(server).find((player) => idOf(player) === Number(id));
}

/** Everybody with his value, the highest first; equal ones keep their order. */
export function valuedBy(server: Sandbox, value: (player: Player) => number) {
  const valued = everybody(server).map((player) => ({ player, value: value(player) }));
  return valued.sort((a, b) => b.value - a.value);
}

/** The players alone. */
export function rankedBy(server: Sandbox, value: (player: Player) => number): Player[] {
  return valuedBy(server, value).map(({ player }) => player);
}

/** Everybody else, those of about the same power first. */
export function nearestTo(player: Player, type = 0): Player[] {
  const power = powerOf(player, type);
  const all = rankedBy(player.server, (one) => -Math.abs(powerOf(one, type) - power));
  return all.filter((one) => one !== player);
}

/** The combat power of whoever fights for the player: a line-up, by its type. */
export function powerOf(player: Player, wanted: number = CardFormatType.HUNT): number {
  const type = fighting(player, wanted);
  if (!(player instanceof Resident)) return scoreOf(player, type);
  const power = player.powers.get(type) ?? scoreOf(player, type);
  player.powers.set(type, power);
  return power;
}

export function idOf(player: Player): number {
  return Number(roleOf(player).dwUserOnlyId);
}

export function nameOf(player: Player): string {
  return roleOf(player).szName ?? '';
}

/** Players are found by their names, so no two may have the same. */
export function isNameOfSomebody(server: Sandbox, name: string): boolean {
  return everybody(server).some((player) => nameOf(player) === name);
}

export function personOf(player: Player): Person {
  const { headId, bodyId, headframeid, dwTalkConfig } = settings.of(player);
  return {
    id: idOf(player),
    name: nameOf(player),
    sex: roleOf(player).sex ?? 0,
    level: wealthOf(player, level),
    vip: vipOf(player),
    head: headId,
    border: shownBorder(player, headframeid),
    body: bodyId,
    area: dwTalkConfig,
  };
}

/** The same as messages have it, with the power of every line-up. */
export function glanceOf(player: Player): Draft<netData.stSimpleDisplayInfo> {
  const { id, name, sex, level: lev, vip, head, border, body } = personOf(player);
  return {
    onlyId: id,
    myname: name,
    sex,
    lev,
    viplev: vip,
    headId: head,
    headframeid: border,
    bodyId: body,
    titleid: titles.of(player).worn,
    clanname: clans.of(player)?.name ?? '',
    fightscore: allTypes.map((type) => powerOf(player, type)),
    hideinfo: lineUps.of(player).map(({ hidden }) => hidden),
  };
}

/** What everybody may see of a player who looks closer. */
export function profileOf(player: Player): Draft<netData.stDisplayInfo> {
  const { heroes } = barracks.of(player);
  const teams = lineUps.of(player).map(({ hidden }, type) => {
    return hidden ? [] : unitsOf(player, fighting(player, type)).map(([, id]) => id);
  });
  const simpleinfo = glanceOf(player);
  return {
    simpleinfo,
    formations: [...new Set(teams.flat())].map((id) => shownHero(player, heroes.get(id)!)),
    formationOnlyIds: teams.map((onlyId, type) => ({
      onlyId,
      scoreVal: simpleinfo.fightscore![type],
      ishide: lineUps.of(player)[type]!.hidden,
    })),
  };
}

/** A hero with all that it wears, as others see it. */
export function shownHero(player: Player, hero: Hero): ShownHero {
  const { cardid, lev: cardlev, insqua: cardqualev, cardonlyid, fates, juexue } = hero;
  const worn = { equips: wornBy(player, cardonlyid), amulets: runesOn(hero), fates, juexue };
  const ownerattrs = Object.entries(sumOf(ownerParts(player, hero))).map(([type, attrvalue]) => {
    return { attrtype: Number(type), attrvalue };
  });
  return { cardid, cardlev, cardqualev, cardonlyid, startask: hero.task, ...worn, ownerattrs };
}
