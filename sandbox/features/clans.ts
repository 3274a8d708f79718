import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import { clanLedBy } from '../clans/clanLedBy';
import {
  accept,
  apply,
  cancel,
  deny,
  departures,
  isFull,
  isWaiting,
  sendApplicants,
  tellOfficers,
} from '../clans/joining';
import { resultCode, results } from '../clans/results';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { activityOf } from '../players/clanActivity';
import { clanHappenings } from '../players/clanHappenings';
import { sendClan, sendMembership, strengthOf, tellMembers } from '../players/clanMessages';
import {
  allClans,
  type Clan,
  clanDays,
  clans,
  contributions,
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
import { idOf, nameOf, personOf } from '../players/people';
import { bringStranger, residents } from '../players/residents';
import { inIngots, pay } from '../players/rewards';
import { tell } from '../players/talk';
import type { Draft } from '../protocol/Draft';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

/** What the client is told when it has no clan any more. */
const left = 90;

const longestNotice = 200;
const [shortestName, longestName] = [2, 7];

/** The kind of a line that invites into a clan. */
const invitation = '3';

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
  const clan = clans.of(player) ?? refuse(results.noMember);
  player.send('6.27', 'stCertSendMemberMsgRet', {
    msg: [...clan.members].map(([one, member]) => rowOf(one, member)),
    secondMasterNum: membersWith(clan, jobs.second).length,
    apply: clan.applicants.size,
    dailyRecruit: adverts.used(masterOf(clan)),
    msgOutClanNum: departures.of(player).count,
  });
}

function rowOf(player: Player, { job }: Member): Draft<netData.simpleClanMember> {
  const { id, name, level: cretlevel, head } = personOf(player);
  return {
    cretName: name,
    conValue: clanDays.of(player).contributed,
    power: job,
    conValTotal: contributions.of(player).earned,
    headId: head,
    online: player.isPresent,
    cretlevel,
    offline: player.lastSeen,
    actLev: activityOf(player).level,
    onlyId: id,
  };
}

// ---- founding ----

function found(player: Player, body: netData.stCertCreatClan): void {
  const { server } = player;
  const name = body.szClanName.trim();
  const all = allClans.of(server);
  if (clans.of(player)) refuse(results.cannotFoundAnother);
  const { length } = [...name];
  if (length < shortestName || length > longestName) refuse(results.wrongNameLength);
  if (![1, 2].includes(body.clanLev)) refuse(results.wrongLevel);
  if ([...body.szNotice].length > longestNotice) refuse(results.noticeTooLong);
  if ([...all.values()].some((clan) => clan.name === name)) refuse(results.nameTaken);
  if (isWaiting(player, 0)) refuse(results.cannotFoundYet);
  const price = Number(rowsOf('mydb_clan_tbl_utf8').get(1)!.NeedYB);
  pay(player, inIngots(price), results.tooPoorToFound);
  const clan = newClan(Math.max(...all.keys()) + 1, name, body.szNotice);
  const { levLimit: leastLevel, scoreValLimit: leastPower, bAuto } = body;
  Object.assign(clan, { leastLevel, leastPower, approval: bAuto !== 0, founded: seconds() });
  all.set(clan.id, clan);
  join(player, clan, jobs.master);
  did(player, 'clans');
  player.result(resultCode, results.founded);
  sendMembership(player);
  sendClan(player);
}

// ---- members ----

function memberOf(clan: Clan, id: netData.Id): Player {
  const found = [...clan.members.keys()].find((one) => idOf(one) === Number(id));
  return found ?? refuse(results.targetNoMember);
}

function changeJob(player: Player, body: netData.stCertClanChangePower): void {
  const clan = clanLedBy(player, jobs.master, results.noRightToAppoint);
  const target = memberOf(clan, body.onlyId);
  const job = body.btClanPower;
  if (target === player) refuse(results.ownJob);
  if (clan.members.get(target)!.job === job) refuse(results.hasThatJob);
  const seconds = membersWith(clan, jobs.second).length;
  if (job === jobs.second && seconds >= constantOf(196)) refuse(results.noFreeJob);
  if (job === jobs.master) lead(clan, target);
  else clan.members.get(target)!.job = job === jobs.second ? jobs.second : jobs.member;
  for (const one of [player, target]) sendMembership(one);
  player.result(resultCode, results.jobChanged);
  tellMembers(player.server, clan);
  tellOfficers(player.server, clan);
}

function sendAway(player: Player, { onlyId }: netData.stCertClanDelMember): void {
  const clan = clanLedBy(player, jobs.second, results.noRightToRemove);
  const target = memberOf(clan, onlyId);
  if (target === player) refuse(results.removesOneself);
  const jobOf = (one: Player) => clan.members.get(one)!.job;
  if (jobOf(target) >= jobOf(player)) refuse(results.noRightToRemove);
  release(target, clan);
  sendLetter(target, { title: '家族通知', text: `你已被请出家族【${clan.name}】。` });
  tellMembers(player.server, clan);
}

function release(player: Player, clan: Clan): void {
  part(player, clan);
  player.send('6.1', 'stCertClanRet', { btType: left });
}

function exit(player: Player): void {
  const clan = clans.of(player) ?? refuse(results.noMember);
  release(player, clan);
  const departure = departures.of(player);
  departures.set(player, { count: departure.count + 1, last: seconds() });
  tellMembers(player.server, clan);
}

function disband(player: Player): void {
  const clan = clanLedBy(player, jobs.master, results.noRightToDisband);
  for (const one of [...clan.members.keys()]) release(one, clan);
}

// ---- notice, settings, adverts ----

function changeNotice(player: Player, { szNotice }: netData.stCertChangeNotice): void {
  const clan = clanLedBy(player, jobs.second, results.noRightToNotice);
  if (szNotice.trim() === '') refuse(results.emptyNotice);
  // Clients escape five characters, which count as one each.
  const length = [...szNotice.replace(/&(amp|lt|gt|apos|quot);/g, '&')].length;
  if (length > longestNotice) refuse(results.noticeTooLong);
  clan.notice = szNotice;
  player.result(resultCode, results.noticeChanged);
  tellMembers(player.server, clan);
}

function changeSettings(player: Player, body: netData.stCretClanSetAuto): void {
  const clan = clanLedBy(player, jobs.second, results.noRightToSet);
  clan.approval = body._AutoType !== 0;
  clan.leastPower = Math.max(0, Number(body.combat));
  clan.leastLevel = Math.max(0, body.level);
  player.result(resultCode, results.settingsSaved);
  tellMembers(player.server, clan);
}

/** All clients are invited; adverts are counted for the clan, under its master. */
function advertise(player: Player): void {
  const clan = clanLedBy(player, jobs.second, results.noRightToSet);
  const master = masterOf(clan);
  if (player.awaitsNews) refuse(results.advertPriceChanged);
  if (adverts.used(master) >= constantOf(192)) refuse(results.noAdverts);
  const price = constantOf(193) + constantOf(194) * adverts.used(master);
  pay(player, inIngots(price), results.tooPoorToAdvertise);
  adverts.use(master, constantOf(192), results.noAdverts);
  player.result(resultCode, results.advertised);
  for (const one of onlineOf(player.server, clan)) {
    sendMembers(one);
    one.markNews();
  }
  tell(player.server.online, player, {
    btChatType: ChatType.WORLD,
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
  .on('6.2', 'stCertCreatClan', found, resultCode)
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
  .on('6.6', 'stCertPlayerApplyInClan', apply, resultCode)
  .on('6.7', 'stCertGetApplyPlayer', sendApplicants, resultCode)
  .on('6.9', 'stCertSetApplyPlayerInClan', accept, resultCode)
  .on('6.13', 'stCertChangeNotice', changeNotice, resultCode)
  .on(
    '6.14',
    'stFindClanByKey',
    (player, { keystring }) => {
      const found = ranked(player).filter(({ name }) => name.includes(keystring));
      const infos = found.map((clan) => offerOf(player, clan));
      player.send('6.22', 'stFindClanByKeyRet', { infos });
    },
    resultCode,
  )
  .on('6.16', 'stCertClanChangePower', changeJob, resultCode)
  .on('6.18', 'stCertClanDelMember', sendAway, resultCode)
  .on('6.19', null, exit, resultCode)
  .on('6.26', null, sendMembers, resultCode)
  .on('6.28', null, sendClan, resultCode)
  .on('6.30', 'stCancelInClan', cancel, resultCode)
  .on('6.31', null, advertise, resultCode)
  .on('6.34', 'stCertDenyApply', deny, resultCode)
  .on('6.51', 'stCretClanSetAuto', changeSettings, resultCode)
  .on('6.53', null, disband, resultCode)
  .on('6.54', null, (player) => player.send('6.50', 'stCertSendClanEventsMsgRet', {}), resultCode)
  .onWeb('/applicant', bringApplicant);
