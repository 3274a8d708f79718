import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import { everybody, neighbours, type Person, powerOf } from './people';

/** The lists of a player's relations. */
export const relation = { friends: 0, blocked: 1, applicants: 2, gifts: 3 } as const;

export type Relation = (typeof relation)[keyof typeof relation];

/** By list and name. Players who have left are remembered as they were. */
type Relations = Record<Relation, Map<string, Person>>;

/** This neighbour is away. */
const sleeper = 9004;
const hour = 3600;

const named = (...people: Person[]) => new Map(people.map((person) => [person.name, person]));

export const relations = new PlayerState<Relations>(({ kind }) => {
  const [qing, zhou, , night] = neighbours as readonly [Person, Person, Person, Person];
  const known = kind !== 'new';
  return {
    [relation.friends]: known ? named(night, qing) : named(),
    [relation.blocked]: named(),
    [relation.applicants]: known ? named(zhou) : named(),
    [relation.gifts]: known ? named(qing) : named(),
  };
});

export function listOf(player: Player, type: Relation): Map<string, Person> {
  return relations.of(player)[type];
}

export function sendList(player: Player, btType: Relation): void {
  const friendlist = [...listOf(player, btType).values()].map((one) => rowOf(player, one));
  player.send('10.2', 'stRelationGetListRet', { btType, friendlist });
}

/** Puts somebody into a list and tells the client. */
export function enter(player: Player, btType: Relation, person: Person): void {
  listOf(player, btType).set(person.name, person);
  player.send('10.8', 'stRelationListAddorChange', {
    btType,
    friendinfo: rowOf(player, person),
  });
}

/** False when he was not there. */
export function leave(player: Player, btType: Relation, szName: string): boolean {
  if (!listOf(player, btType).delete(szName)) return false;
  player.send('10.9', 'stRelationListDelete', { btType, szName });
  return true;
}

export function rowOf(player: Player, person: Person): Draft<netData.stRelationInfo> {
  const present = everybody(player).find(({ id }) => id === person.id);
  const { id, name, sex, level, head, border } = present ?? person;
  return {
    szName: name,
    dwOnlyId: id,
    nSex: sex,
    btState: present && id !== sleeper ? 1 : 0,
    dwFightScore: powerOf(level),
    dwLevel: level,
    dwLastOnlineTime: seconds() - 5 * hour,
    headId: head,
    headFrameId: border,
  };
}
