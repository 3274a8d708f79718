/*
 * Composes what clients are told about clans: one message for the clan as a whole, one for a
 * player's own membership. Both read the state at the moment of sending, so a change has to be
 * made before they are called. Loading the module also registers contribution among the goods, and
 * a change made that way sends the membership by itself.
 */
import type { Player } from '../Player';
import type { Sandbox } from '../Sandbox';
import { weekOf } from './clanActivity';
import {
  type Clan,
  changeContribution,
  clans,
  contributions,
  jobs,
  masterOf,
  membersWith,
  mostMembers,
  onlineOf,
} from './clans';
import { goodsKinds } from './goodsKinds';
import { idOf, nameOf, powerOf } from './people';

/** What members earn for their clan is a currency too. */
const contribution = 701005;

/**
 * Counts members without a client too, and adds afresh on each call: with 20 members online,
 * tellMembers goes through the whole clan 20 times.
 */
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
  // Without a clan nothing is sent, though contributions exist even then.
  if (!clan || !member) return;
  const { left, earned } = contributions.of(player);
  player.send('6.36', 'stCretSendSocialToGameSvr', {
    member: {
      dwClanId: clan.id,
      btClanPower: member.job,
      CurrentContribution: left,
      TotalContribution: earned,
      AddinTime: member.since,
      dwonlyid: idOf(player),
    },
  });
}

/** Members spend what they have earned for their clans. */
goodsKinds.push({
  includes: (item) => item === contribution,
  countOf: (player) => contributions.of(player).left,
  change(player, _item, by) {
    // Spending lowers only what is left: 500 left of 800 earned, changed by -200, becomes 300 of
    // 800.
    changeContribution(player, by);
    sendMembership(player);
  },
});
