import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { activityOf } from '../players/clanActivity';
import { clanHappenings } from '../players/clanHappenings';
import { sendClan, sendMembership, strengthOf, tellMembers } from '../players/clanMessages';
import {
  allClans,
  type Clan,
  clanDays,
  clans,
  jobs,
  join,
  lead,
  type Member,
  masterOf,
  membersWith,
  mostMembers,
  newClan,
  onlineOf,
  part,
} from '../players/clans';
import { did } from '../players/deeds';
import { sendLetter } from '../players/letters';
import { idOf, nameOf, personOf, powerOf } from '../players/people';
import { Resident } from '../players/Resident';
import { bringStranger, residents } from '../players/residents';
import { pay } from '../players/rewards';
import { tell } from '../players/talk';
import { level, wealthOf } from '../players/wealth';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

/** Every result of the clans is one of this code. */
const results = '6.1';

const hasClanAlready = 2;
const tooManyApplications = 3;
const appliedAlready = 4;
const noSuchClan = 5;
const clanFull = 6;
const tooWeak = 7;
const applied = 8;
const leftLately = 9;
const wrongNameLength = 10;
const cannotFoundAnother = 12;
const wrongLevel = 13;
const tooPoorToFound = 15;
const nameTaken = 17;
const founded = 18;
const emptyNotice = 19;
const noticeTooLong = 20;
const noRightToNotice = 22;
const noticeChanged = 23;
const noMember = 24;
const noRightToAdmit = 33;
const joinedAnother = 34;
const noPlace = 35;
const handledAlready = 36;
const targetNoMember = 40;
const noRightToRemove = 41;
const removesOneself = 42;
const noRightToAppoint = 43;
const ownJob = 44;
const hasThatJob = 45;
const noFreeJob = 46;
const noRightToSet = 47;
const noRightToDisband = 48;
const cannotFoundYet = 50;
const jobChanged = 51;
const levelTooLow = 67;
const nothingToCancel = 68;
const cancelled = 69;
const tooPoorToAdvertise = 70;
const noAdverts = 71;
const advertised = 72;
const settingsSaved = 73;

const left = 90;

const ingots = 701002;
const mostApplications = 5;
const longestNotice = 200;
const [shortestName, longestName] = [2, 7];

/** A channel of the chat, and the kind of a line that invites into a clan. */
const world = 7;
const invitation = '3';

/** Milliseconds until a resident decides. */
const thinking = 1500;

/** How often players have left a clan, and when they did last. */
const departures = new PlayerState(() => ({ count: 0, last: 0 }));

const adverts = new Limit(daily);

// ---- what clients see ----

function synopsisOf(clan: Clan): Draft<netData.stClanSynopsis> {
  return {
    strClanName: clan.name,
    strClanMasterName: nameOf(masterOf(clan)),
    clanLevel: clan.level,
    clanMember: clan.members.size,
    clanMemberMax: mostMembers(clan),
    scoreVal: strengthOf(clan),
    clanID: clan.id,
  };
}

function offerOf(player: Player, clan: Clan): Draft<netData.stClanSynopsisForApply> {
  return {
    ClanInfo: synopsisOf(clan),
    combatLimit: clan.leastPower,
    levLimit: clan.leastLevel,
    apply: clan.applicants.has(player),
  };
}

function ranked(player: Player): Clan[] {
  const all = [...allClans.of(player.server).values()];
  return all.sort((a, b) => strengthOf(b) - strengthOf(a));
}

function sendMembers(player: Player): void {
  const clan = clans.of(player) ?? refuse(noMember);
  player.send('6.27', 'stCertSendMemberMsgRet', {
    msg: [...clan.members].map(([one, member]) => rowOf(one, member)),
    secondMasterNum: membersWith(clan, jobs.second).length,
    apply: clan.applicants.size,
    dailyRecruit: adverts.used(masterOf(clan)),
    msgOutClanNum: departures.of(player).count,
  });
}

function rowOf(player: Player, { job, earned }: Member): Draft<netData.simpleClanMember> {
  const { id, name, level: cretlevel, head } = personOf(player);
  return {
    cretName: name,
    conValue: clanDays.of(player).contributed,
    power: job,
    conValTotal: earned,
    headId: head,
    online: player.isPresent,
    cretlevel,
    offline: player.lastSeen,
    actLev: activityOf(player).level,
    onlyId: id,
  };
}

function sendApplicants(player: Player): void {
  const clan = clans.of(player);
  const mayAdmit = clan && clan.members.get(player)!.job > jobs.member;
  const msg = [...(mayAdmit ? clan.applicants : [])].map(([one, dwHour]) => {
    const { id, name, head, level: lev } = personOf(one);
    const who = { onlyid: id, szInviteName: name, headId: head, level: lev };
    return { ...who, dwHour, scoreVal: powerOf(one) };
  });
  player.send('6.8', 'stCertGetApplyPlayerRet', { msg });
}

function tellOfficers(server: Sandbox, clan: Clan): void {
  for (const one of onlineOf(server, clan)) sendApplicants(one);
}

// ---- joining ----

function clanOf(player: Player, id: netData.Id): Clan {
  return allClans.of(player.server).get(Number(id)) ?? refuse(noSuchClan);
}

function isFull(clan: Clan): boolean {
  return clan.members.size >= mostMembers(clan);
}

/** Whoever has left a clan more than once waits for the next one. */
function isWaiting(player: Player, departuresAllowed: number): boolean {
  const { count, last } = departures.of(player);
  return count > departuresAllowed && seconds() < last + constantOf(197);
}

function apply(player: Player, { clanID }: netData.stCertPlayerApplyInClan): void {
  if (clans.of(player)) refuse(hasClanAlready);
  const clan = clanOf(player, clanID);
  const all = [...allClans.of(player.server).values()];
  if (clan.applicants.has(player)) refuse(appliedAlready);
  if (all.filter(({ applicants }) => applicants.has(player)).length >= mostApplications) {
    refuse(tooManyApplications);
  }
  if (isWaiting(player, 1)) refuse(leftLately);
  if (isFull(clan)) refuse(clanFull);
  if (powerOf(player) < clan.leastPower) refuse(tooWeak);
  if (wealthOf(player, level) < clan.leastLevel) refuse(levelTooLow);
  if (!clan.approval) {
    admit(player, clan);
    return;
  }
  clan.applicants.set(player, seconds());
  player.result(results, applied);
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

function cancel(player: Player, { clanID }: netData.stCancelInClan): void {
  const clan = clanOf(player, clanID);
  if (!clan.applicants.delete(player)) refuse(nothingToCancel);
  player.result(results, cancelled);
  player.send('6.35', 'stSyncApplyClanSucc', { ClanId: clan.id });
  tellOfficers(player.server, clan);
}

function found(player: Player, body: netData.stCertCreatClan): void {
  const { server } = player;
  const name = body.szClanName.trim();
  const all = allClans.of(server);
  if (clans.of(player)) refuse(cannotFoundAnother);
  if ([...name].length < shortestName || [...name].length > longestName) refuse(wrongNameLength);
  if (![1, 2].includes(body.clanLev)) refuse(wrongLevel);
  if ([...body.szNotice].length > longestNotice) refuse(noticeTooLong);
  if ([...all.values()].some((clan) => clan.name === name)) refuse(nameTaken);
  if (isWaiting(player, 0)) refuse(cannotFoundYet);
  pay(player, `${ingots}_${rowsOf('mydb_clan_tbl_utf8').get(1)!.NeedYB}`, tooPoorToFound);
  const clan = newClan(Math.max(...all.keys()) + 1, name, body.szNotice);
  const { levLimit: leastLevel, scoreValLimit: leastPower, bAuto } = body;
  Object.assign(clan, { leastLevel, leastPower, approval: bAuto !== 0, founded: seconds() });
  all.set(clan.id, clan);
  join(player, clan, jobs.master);
  did(player, 'clans');
  player.result(results, founded);
  sendMembership(player);
  sendClan(player);
}

// ---- members ----

/** The player's clan, if the job allows what is asked. */
function clanLedBy(player: Player, job: number, refusal: number): Clan {
  const clan = clans.of(player) ?? refuse(noMember);
  if (clan.members.get(player)!.job < job) refuse(refusal);
  return clan;
}

function memberOf(clan: Clan, id: netData.Id): Player {
  const found = [...clan.members.keys()].find((one) => idOf(one) === Number(id));
  return found ?? refuse(targetNoMember);
}

/** Takes an application off the list. */
function answered(player: Player, id: netData.Id): [Player, Clan] {
  const clan = clanLedBy(player, jobs.second, noRightToAdmit);
  const applicant = [...clan.applicants.keys()].find((one) => idOf(one) === Number(id));
  if (!applicant) return refuse(handledAlready);
  return [applicant, clan];
}

function accept(player: Player, { onlyid }: netData.stCertSetApplyPlayerInClan): void {
  const [applicant, clan] = answered(player, onlyid);
  if (clans.of(applicant)) refuse(joinedAnother);
  if (isFull(clan)) refuse(noPlace);
  admit(applicant, clan);
  drop(player, clan, onlyid);
}

function deny(player: Player, { onlyid }: netData.stCertDenyApply): void {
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

function changeJob(player: Player, body: netData.stCertClanChangePower): void {
  const clan = clanLedBy(player, jobs.master, noRightToAppoint);
  const target = memberOf(clan, body.onlyId);
  const job = body.btClanPower;
  if (target === player) refuse(ownJob);
  if (clan.members.get(target)!.job === job) refuse(hasThatJob);
  const seconds = membersWith(clan, jobs.second).length;
  if (job === jobs.second && seconds >= constantOf(196)) refuse(noFreeJob);
  if (job === jobs.master) lead(clan, target);
  else clan.members.get(target)!.job = job === jobs.second ? jobs.second : jobs.member;
  for (const one of [player, target]) sendMembership(one);
  player.result(results, jobChanged);
  tellMembers(player.server, clan);
  tellOfficers(player.server, clan);
}

function sendAway(player: Player, { onlyId }: netData.stCertClanDelMember): void {
  const clan = clanLedBy(player, jobs.second, noRightToRemove);
  const target = memberOf(clan, onlyId);
  if (target === player) refuse(removesOneself);
  if (clan.members.get(target)!.job >= clan.members.get(player)!.job) refuse(noRightToRemove);
  release(target, clan);
  sendLetter(target, { title: '家族通知', text: `你已被请出家族【${clan.name}】。` });
  tellMembers(player.server, clan);
}

function release(player: Player, clan: Clan): void {
  part(player, clan);
  player.send('6.1', 'stCertClanRet', { btType: left });
}

function exit(player: Player): void {
  const clan = clans.of(player) ?? refuse(noMember);
  release(player, clan);
  const departure = departures.of(player);
  departures.set(player, { count: departure.count + 1, last: seconds() });
  tellMembers(player.server, clan);
}

function disband(player: Player): void {
  const clan = clanLedBy(player, jobs.master, noRightToDisband);
  for (const one of [...clan.members.keys()]) release(one, clan);
}

// ---- notice, settings, adverts ----

function changeNotice(player: Player, { szNotice }: netData.stCertChangeNotice): void {
  const clan = clanLedBy(player, jobs.second, noRightToNotice);
  if (szNotice.trim() === '') refuse(emptyNotice);
  // Clients escape five characters, which count as one each.
  const length = [...szNotice.replace(/&(amp|lt|gt|apos|quot);/g, '&')].length;
  if (length > longestNotice) refuse(noticeTooLong);
  clan.notice = szNotice;
  player.result(results, noticeChanged);
  tellMembers(player.server, clan);
}

function changeSettings(player: Player, body: netData.stCretClanSetAuto): void {
  const clan = clanLedBy(player, jobs.second, noRightToSet);
  clan.approval = body._AutoType !== 0;
  clan.leastPower = Math.max(0, Number(body.combat));
  clan.leastLevel = Math.max(0, body.level);
  player.result(results, settingsSaved);
  tellMembers(player.server, clan);
}

/** All clients are invited; adverts are counted for the clan, under its master. */
function advertise(player: Player): void {
  const clan = clanLedBy(player, jobs.second, noRightToSet);
  const master = masterOf(clan);
  if (adverts.used(master) >= constantOf(192)) refuse(noAdverts);
  const price = constantOf(193) + constantOf(194) * adverts.used(master);
  pay(player, `${ingots}_${price}`, tooPoorToAdvertise);
  adverts.use(master, constantOf(192), noAdverts);
  player.result(results, advertised);
  tell(player.server.online, player, {
    btChatType: world,
    szChatMsg: invitation,
    szTargetName: clan.name,
    i64parm1: clan.id,
    i32parm1: clan.level,
  });
}

/** Now and then somebody would like to join. */
clanHappenings.push((player, clan, turn) => {
  const free = residents.of(player.server).find((one) => {
    return !clans.of(one) && !clan.applicants.has(one);
  });
  if (free && turn % 3 === 0) clan.applicants.set(free, seconds());
  tellOfficers(player.server, clan);
});

/** Whoever has lost the clan while he was away hears of it now. */
function greet(player: Player): void {
  if (!clans.of(player)) player.send('6.1', 'stCertClanRet');
  sendMembership(player);
  sendClan(player);
  sendApplicants(player);
}

/** Somebody of any name applies to the player's clan: `/applicant?username=t1&name=...`. */
function bringApplicant({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  const clan = clans.of(player);
  if (!clan) return 'This account has no clan.';
  clan.applicants.set(bringStranger(sandbox, query.get('name') ?? ''), seconds());
  tellOfficers(sandbox, clan);
  return 'Applied.';
}

/** Clans: who finds, founds, joins and leads them. */
export default new Feature()
  .onReady(greet)
  .on('6.2', 'stCertCreatClan', found, results)
  .on('6.3', 'stCertGetAllClanMsg', (player, { notFull }) => {
    const all = ranked(player);
    if (clans.of(player)) {
      player.send('6.4', 'stReturnAllClanRankList', { infos: all.map(synopsisOf) });
      return;
    }
    const offered = all.filter((clan) => !(notFull && isFull(clan)));
    player.send('6.5', 'stCertSendClan2Player', {
      ClanMsg: offered.map((clan) => offerOf(player, clan)),
    });
  })
  .on('6.6', 'stCertPlayerApplyInClan', apply, results)
  .on('6.7', 'stCertGetApplyPlayer', sendApplicants, results)
  .on('6.9', 'stCertSetApplyPlayerInClan', accept, results)
  .on('6.13', 'stCertChangeNotice', changeNotice, results)
  .on(
    '6.14',
    'stFindClanByKey',
    (player, { keystring }) => {
      const found = ranked(player).filter(({ name }) => name.includes(keystring));
      const infos = found.map((clan) => offerOf(player, clan));
      player.send('6.22', 'stFindClanByKeyRet', { infos });
    },
    results,
  )
  .on('6.16', 'stCertClanChangePower', changeJob, results)
  .on('6.18', 'stCertClanDelMember', sendAway, results)
  .on('6.19', null, exit, results)
  .on('6.26', null, sendMembers, results)
  .on('6.28', null, sendClan, results)
  .on('6.30', 'stCancelInClan', cancel, results)
  .on('6.31', null, advertise, results)
  .on('6.34', 'stCertDenyApply', deny, results)
  .on('6.51', 'stCretClanSetAuto', changeSettings, results)
  .on('6.53', null, disband, results)
  .on('6.54', null, (player) => player.send('6.50', 'stCertSendClanEventsMsgRet', {}), results)
  .onWeb('/applicant', bringApplicant);
