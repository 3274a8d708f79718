import type { Player } from '../Player';
import type { Sandbox } from '../Sandbox';
import { weekOf } from './clanActivity';
import { type Clan, clans, jobs, masterOf, membersWith, mostMembers, onlineOf } from './clans';
import { goodsKinds } from './goodsKinds';
import { idOf, nameOf, powerOf } from './people';

/** What members earn for their clan is a currency too. */
const contribution = 701005;

export function strengthOf({ members }: Clan): number {
  return [...members.keys()].reduce((sum, member) => sum + powerOf(member), 0);
}

export function sendClan(player: Player): void {
  const clan = clans.of(player);
  if (!clan) return;
  player.send('6.29', 'stCertSendClanMsgRet', {
    Clandb: {
      dwID: clan.id,
      szName: clan.name,
      dwLevel: clan.level,
      szNotice: clan.notice,
      i64CurrentExp: clan.funds,
      i64TotalExp: clan.everEarned,
      szCreatTime: clan.founded,
      AutoAgreeType: Number(clan.approval),
      nScoreValLimit: clan.leastPower,
      nLevLimit: clan.leastLevel,
    },
    nNowMember: clan.members.size,
    nMaxMember: mostMembers(clan),
    nSMnum: membersWith(clan, jobs.second).length,
    masterName: nameOf(masterOf(clan)),
    totalScoreVal: strengthOf(clan),
    totalGuildtaskVal: weekOf(clan),
  });
}

/** Every member sees what one of them has changed. */
export function tellMembers(server: Sandbox, clan: Clan): void {
  for (const one of onlineOf(server, clan)) sendClan(one);
}

export function sendMembership(player: Player): void {
  const clan = clans.of(player);
  const member = clan?.members.get(player);
  if (!clan || !member) return;
  player.send('6.36', 'stCretSendSocialToGameSvr', {
    member: {
      dwClanId: clan.id,
      btClanPower: member.job,
      CurrentContribution: member.contribution,
      TotalContribution: member.earned,
      AddinTime: member.since,
      dwonlyid: idOf(player),
    },
  });
}

/** Members spend what they have earned for the clan; without one there is nothing to earn. */
goodsKinds.push({
  includes: (item) => item === contribution,
  countOf: (player) => clans.of(player)?.members.get(player)?.contribution ?? 0,
  change(player, _item, by) {
    const member = clans.of(player)?.members.get(player);
    if (!member) return;
    member.contribution += by;
    member.earned += Math.max(by, 0);
    sendMembership(player);
  },
});
