import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { sendMembership, tellMembers } from '../players/clanMessages';
import {
  allClans,
  type Clan,
  clans,
  jobs,
  join,
  masterOf,
  mostMembers,
  onlineOf,
} from '../players/clans';
import { did } from '../players/deeds';
import { idOf, personOf, powerOf } from '../players/people';
import { Resident } from '../players/Resident';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf } from '../tables';
import { clanLedBy } from './clanLedBy';
import { resultCode, results } from './results';

// How players find their way into a clan: they apply and are admitted.

const mostApplications = 5;

/** Milliseconds until a resident decides. */
const thinking = 1500;

/** How often players have left a clan, and when they did last. */
export const departures = new PlayerState(() => ({ count: 0, last: 0 }));

export function sendApplicants(player: Player): void {
  const clan = clans.of(player);
  const mayAdmit = clan && clan.members.get(player)!.job > jobs.member;
  const msg = [...(mayAdmit ? clan.applicants : [])].map(([one, dwHour]) => {
    const { id, name, head, level: lev } = personOf(one);
    const who = { onlyid: id, szInviteName: name, headId: head, level: lev };
    return { ...who, dwHour, scoreVal: powerOf(one) };
  });
  player.send('6.8', 'stCertGetApplyPlayerRet', { msg });
}

export function tellOfficers(server: Sandbox, clan: Clan): void {
  for (const one of onlineOf(server, clan)) sendApplicants(one);
}

function clanOf(player: Player, id: netData.Id): Clan {
  return allClans.of(player.server).get(Number(id)) ?? refuse(results.noSuchClan);
}

export function isFull(clan: Clan): boolean {
  return clan.members.size >= mostMembers(clan);
}

/** Whoever has left a clan more than once waits for the next one. */
export function isWaiting(player: Player, departuresAllowed: number): boolean {
  const { count, last } = departures.of(player);
  return count > departuresAllowed && seconds() < last + constantOf(197);
}

export function apply(player: Player, { clanID }: netData.stCertPlayerApplyInClan): void {
  if (clans.of(player)) refuse(results.hasClanAlready);
  const clan = clanOf(player, clanID);
  const all = [...allClans.of(player.server).values()];
  if (clan.applicants.has(player)) refuse(results.appliedAlready);
  if (all.filter(({ applicants }) => applicants.has(player)).length >= mostApplications) {
    refuse(results.tooManyApplications);
  }
  if (isWaiting(player, 1)) refuse(results.leftLately);
  if (isFull(clan)) refuse(results.clanFull);
  if (powerOf(player) < clan.leastPower) refuse(results.tooWeak);
  if (wealthOf(player, level) < clan.leastLevel) refuse(results.levelTooLow);
  if (!clan.approval) {
    admit(player, clan);
    return;
  }
  clan.applicants.set(player, seconds());
  player.result(resultCode, results.applied);
  player.send('6.35', 'stSyncApplyClanSucc', { ClanId: clan.id });
  tellOfficers(player.server, clan);
  if (masterOf(clan) instanceof Resident) setTimeout(() => decide(player, clan), thinking).unref();
}

/** Residents who lead a clan take everybody. */
function decide(player: Player, clan: Clan): void {
  if (clan.applicants.has(player) && !isFull(clan)) admit(player, clan);
}

function admit(player: Player, clan: Clan): void {
  join(player, clan);
  did(player, 'clans');
  sendMembership(player);
  tellMembers(player.server, clan);
}

export function cancel(player: Player, { clanID }: netData.stCancelInClan): void {
  const clan = clanOf(player, clanID);
  if (!clan.applicants.delete(player)) refuse(results.nothingToCancel);
  player.result(resultCode, results.cancelled);
  player.send('6.35', 'stSyncApplyClanSucc', { ClanId: clan.id });
  tellOfficers(player.server, clan);
}

/** Takes an application off the list. */
function answered(player: Player, id: netData.Id): [Player, Clan] {
  const clan = clanLedBy(player, jobs.second, results.noRightToAdmit);
  const applicant = [...clan.applicants.keys()].find((one) => idOf(one) === Number(id));
  if (!applicant) return refuse(results.handledAlready);
  return [applicant, clan];
}

export function accept(player: Player, { onlyid }: netData.stCertSetApplyPlayerInClan): void {
  const [applicant, clan] = answered(player, onlyid);
  if (clans.of(applicant)) refuse(results.joinedAnother);
  if (isFull(clan)) refuse(results.noPlace);
  admit(applicant, clan);
  drop(player, clan, onlyid);
}

export function deny(player: Player, { onlyid }: netData.stCertDenyApply): void {
  const [applicant, clan] = answered(player, onlyid);
  clan.applicants.delete(applicant);
  applicant.send('6.35', 'stSyncApplyClanSucc', { ClanId: clan.id });
  drop(player, clan, onlyid);
}

function drop(player: Player, clan: Clan, id: netData.Id): void {
  for (const one of onlineOf(player.server, clan)) {
    one.send('6.37', 'stCertDeleteInviteUser', { onlyId: Number(id) });
  }
}
