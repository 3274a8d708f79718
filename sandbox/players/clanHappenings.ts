import type { Player } from '../Player';
import type { Clan } from './clans';

/** What residents do in a clan now and then while a player is there; turns count from 0. */
export const clanHappenings: ((player: Player, clan: Clan, turn: number) => void)[] = [];
