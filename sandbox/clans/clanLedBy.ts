import type { Player } from '../Player';
import { type Clan, clans } from '../players/clans';
import { refuse } from '../Refusal';
import { results } from './results';

/** The player's clan, if the job allows what is asked. */
export function clanLedBy(player: Player, job: number, refusal: number): Clan {
  const clan = clans.of(player) ?? refuse(results.noMember);
  if (clan.members.get(player)!.job < job) refuse(refusal);
  return clan;
}
