/*
 * Answers the steps of the login: the greeting, the account, making and choosing a role, and
 * logging in again. Entering an account gives the session its player, on whom the role steps rely,
 * so 1.14 or 1.4 has to come before them. Accounts can carry refusals for a step, which resultOf
 * turns into the result that is sent.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { isNameOfSomebody } from '../players/people';
import { markedName, newRoleId, roles } from '../players/roles';

const gameServer = 1;

/** A name that nobody can have, and the results that say so. */
const takenName = 'dup';
const nameTaken = -15;
const wrongName = -10;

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
    // The shift makes the result an unsigned number of 32 bits: -4 becomes 4294967292, and 0 stays
    // 0.
    const nErrorCode = resultOf(player, '1.14') >>> 0;
    // The role is spread last, so an oldzoneid of its own wins over the zone of the request.
    const players = roles.of(player).map((role) => ({ oldzoneid: zoneidphp, ...role }));
    session.send('1.3', 'stUserLoginRet', { nErrorCode, Zoneid: zoneidphp, players });
    if (nErrorCode !== 0) return;
    session.send('1.8', 'stUserUpdateToken', { tokencheck: 1, logintoken: { tokencheck: 1 } });
  })
  .onLogin('1.9', 'stCreatePlayerCmd', (session, { name, sex, oldzoneid }) => {
    const player = session.player!;
    const owned = roles.of(player);
    const szName = markedName(name, oldzoneid);
    const isTaken = name === takenName || isNameOfSomebody(player.server, szName);
    // It ends a line in the lists of red bags.
    const isWrong = name.includes(';');
    // A wrong name comes before a taken one, and both before a refusal set for the account.
    const result = isWrong ? wrongName : isTaken ? nameTaken : resultOf(player, '1.9');
    const dwUserOnlyId = newRoleId();
    // The result goes out as its lowest byte: -15 becomes 241 and -10 becomes 246. The name is the
    // one asked for, without the mark.
    session.send('1.10', 'stCreatePlayerCmdRet', {
      errorcode: result & 255,
      szPlayerName: name,
      dwOnlyId: dwUserOnlyId,
    });
    if (result !== 0) return;
    // Reached on success alone; the list sent next already holds the new role.
    owned.push({ szName, nLevel: 1, sex, dwUserOnlyId, oldzoneid });
    session.send('1.13', 'stUpdateUserList', { players: owned });
  })
  .onLogin('1.6', 'stUserSelPlayer', (session, { szName, onlyId }) => {
    const player = session.player!;
    // A frozen account hears of the block instead of getting an answer to its choice.
    if (player.kind === 'frozen') {
      session.send('1.15', 'stBlockingPlayer', { blocktype: 1 });
      return;
    }
    session.send('1.7', 'stUserSelPlayerRet', {
      nErrorCode: resultOf(player, '1.6'),
      szName,
      gamesvr_id_type: gameServer,
      dwUserOnlyId: onlyId,
    });
  })
  .onLogin('1.4', 'stUserReLoginGameSvr', (session, { szAccount }) => {
    const player = session.enter(szAccount);
    const nErrorCode = resultOf(player, '1.4');
    session.send('1.5', 'stUserReLoginRet', { nErrorCode });
    // Sent just after a login that succeeded; a refused one ends with its result.
    if (nErrorCode === 0) session.send('2.47', 'stServerWaittingClient');
  })
  .onReady((player) => {
    if (player.kind === 'elsewhere') player.send('1.16', 'stNoticeLoginOther');
  });
