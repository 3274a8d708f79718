import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';

type Role = Draft<netData.stSelectPlayerInfo>;

const gameServer = 1;
const firstId = 10001;

/** A zone that no list of servers names. */
const farZone = 77;

/** A name that nobody can have, and the result that says so. */
const takenName = 'dup';
const nameTaken = -15;

/**
 * The roles of each account, the playing one last. "new" accounts have none at first, that of an
 * "away" account lies on another zone; everybody else has one wherever they log in.
 */
const accounts = new PlayerState<Role[]>(({ account, kind }) => {
  const role = { szName: account, nLevel: 12, sex: 1, dwUserOnlyId: firstId };
  if (kind === 'new') return [];
  return kind === 'away' ? [{ ...role, oldzoneid: farZone }] : [role];
});

/** The role that plays. */
export function roleOf(player: Player): Role {
  return accounts.of(player).at(-1) ?? {};
}

/** Failed steps of the login have results below 0: "refuse-1.14-4" is a wrong password. */
function resultOf(player: Player | null, request: string): number {
  return -(player?.refusals[request] ?? 0);
}

export default new Feature()
  .onLogin('1.1', 'stUserPreLogin', (session) => {
    session.send('1.2', 'stUserRetPreLogin', { fsvrver: 1 });
  })
  .onLogin('1.14', 'stPhoneLogin', (session, { szAccount, zoneidphp }) => {
    const player = session.enter(szAccount);
    const nErrorCode = resultOf(player, '1.14') >>> 0;
    const players = accounts.of(player).map((role) => ({ oldzoneid: zoneidphp, ...role }));
    session.send('1.3', 'stUserLoginRet', { nErrorCode, Zoneid: zoneidphp, players });
    if (nErrorCode !== 0) return;
    session.send('1.8', 'stUserUpdateToken', { tokencheck: 1, logintoken: { tokencheck: 1 } });
  })
  .onLogin('1.9', 'stCreatePlayerCmd', (session, { name, sex, oldzoneid }) => {
    const player = session.player!;
    const roles = accounts.of(player);
    const result = name === takenName ? nameTaken : resultOf(player, '1.9');
    const dwUserOnlyId = firstId + roles.length;
    session.send('1.10', 'stCreatePlayerCmdRet', {
      errorcode: result & 255,
      szPlayerName: name,
      dwOnlyId: dwUserOnlyId,
    });
    if (result !== 0) return;
    roles.push({ szName: name, nLevel: 1, sex, dwUserOnlyId, oldzoneid });
    session.send('1.13', 'stUpdateUserList', { players: roles });
  })
  .onLogin('1.6', 'stUserSelPlayer', (session, { szName, onlyId }) => {
    const { kind } = session.player!;
    if (kind === 'frozen') {
      session.send('1.15', 'stBlockingPlayer', { blocktype: 1 });
      return;
    }
    session.send('1.7', 'stUserSelPlayerRet', {
      nErrorCode: resultOf(session.player, '1.6'),
      szName,
      gamesvr_id_type: gameServer,
      dwUserOnlyId: onlyId,
    });
  })
  .onLogin('1.4', 'stUserReLoginGameSvr', (session, { szAccount }) => {
    const player = session.enter(szAccount);
    const nErrorCode = resultOf(player, '1.4');
    session.send('1.5', 'stUserReLoginRet', { nErrorCode });
    if (nErrorCode === 0) session.send('2.47', 'stServerWaittingClient');
  })
  .onReady((player) => {
    if (player.kind === 'elsewhere') player.send('1.16', 'stNoticeLoginOther');
  });
