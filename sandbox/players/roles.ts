import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';

type Role = Draft<netData.stSelectPlayerInfo>;

let lastId = 10_000;

/** A zone that no list of servers names. */
const farZone = 77;

const female = 0;
const male = 1;

/** Levels of the roles that accounts have from the beginning. */
const levels = { rich: 100 };

/** Every role has an id of its own. */
export function newRoleId(): number {
  return ++lastId;
}

/** Names have the mark of their server in front. */
export function markedName(name: string, zone = 1): string {
  return `s${zone}.${name}`;
}

/**
 * The roles of each account, the playing one last. "new" accounts have none at first, that of an
 * "away" account lies on another zone; everybody else has one wherever they log in.
 */
export const roles = new PlayerState<Role[]>(({ account, kind }) => {
  const sex = kind === 'woman' ? female : male;
  if (kind === 'new') return [];
  const szName = markedName(account);
  const role = { szName, nLevel: ownOf(levels, kind) ?? 12, sex, dwUserOnlyId: newRoleId() };
  return kind === 'away' ? [{ ...role, oldzoneid: farZone }] : [role];
});

/** The role that plays. */
export function roleOf(player: Player): Role {
  return roles.of(player).at(-1) ?? {};
}

/** Somebody who has yet to make a role gets one. */
export function makeRole(player: Player): void {
  const own = roles.of(player);
  const szName = markedName(player.account);
  if (own.length === 0) own.push({ szName, nLevel: 1, dwUserOnlyId: newRoleId() });
}
