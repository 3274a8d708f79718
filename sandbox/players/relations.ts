import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { nameOf, personOf, powerOf } from './people';
import type { Resident } from './Resident';
import { residents } from './residents';

/** The lists of a player's relations. */
export const relation = { friends: 0, blocked: 1, applicants: 2, gifts: 3 } as const;

export type Relation = (typeof relation)[keyof typeof relation];

type Relations = Record<Relation, Set<Player>>;

export const relations = new PlayerState<Relations>(({ kind, server }) => {
  const [qing, zhou, , night] = residents.of(server) as [Resident, Resident, Resident, Resident];
  const known = kind !== 'new' && kind !== 'resident';
  return {
    [relation.friends]: new Set(known ? [night, qing] : []),
    [relation.blocked]: new Set(),
    [relation.applicants]: new Set(known ? [zhou] : []),
    [relation.gifts]: new Set(known ? [qing] : []),
  };
});

export function listOf(player: Player, type: Relation): Set<Player> {
  return relations.of(player)[type];
}

/** Somebody in a list, by the name that he has now. */
export function inList(player: Player, type: Relation, name: string): Player | undefined {
  return [...listOf(player, type)].find((one) => nameOf(one) === name);
}

/** Whether words and letters of somebody arrive at a player. */
export function hears(player: Player, speaker: Player): boolean {
  return !listOf(player, relation.blocked).has(speaker);
}

export function sendList(player: Player, btType: Relation): void {
  const friendlist = [...listOf(player, btType)].map(rowOf);
  player.send('10.2', 'stRelationGetListRet', { btType, friendlist });
}

/** Puts somebody into a list and tells the client. */
export function enter(player: Player, btType: Relation, other: Player): void {
  listOf(player, btType).add(other);
  player.send('10.8', 'stRelationListAddorChange', { btType, friendinfo: rowOf(other) });
}

/** False when he was not there. */
export function leave(player: Player, btType: Relation, other: Player): boolean {
  if (!listOf(player, btType).delete(other)) return false;
  player.send('10.9', 'stRelationListDelete', { btType, szName: nameOf(other) });
  return true;
}

/** The lists of clients go by names: one that changes is another entry for them. */
export function spreadName(player: Player, before: string): void {
  for (const other of player.server.online) {
    for (const btType of Object.values(relation)) {
      if (!listOf(other, btType).has(player)) continue;
      other.send('10.9', 'stRelationListDelete', { btType, szName: before });
      other.send('10.8', 'stRelationListAddorChange', { btType, friendinfo: rowOf(player) });
    }
  }
}

export function rowOf(player: Player): Draft<netData.stRelationInfo> {
  const { id, name, sex, level, head, border } = personOf(player);
  return {
    szName: name,
    dwOnlyId: id,
    nSex: sex,
    btState: player.isPresent ? 1 : 0,
    dwFightScore: powerOf(player),
    dwLevel: level,
    dwLastOnlineTime: player.lastSeen,
    headId: head,
    headFrameId: border,
  };
}
