import { Feature } from '../Feature';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';

const gameServer = 1;

/** The one role of each account. */
export const roles = new PlayerState<Draft<netData.stSelectPlayerInfo>>(({ account }) => ({
  szName: account,
  nLevel: 12,
  dwUserOnlyId: 10001,
}));

export default new Feature()
  .onLogin('1.1', 'stUserPreLogin', (session) => {
    session.send('1.2', 'stUserRetPreLogin', { fsvrver: 1 });
  })
  .onLogin('1.14', 'stPhoneLogin', (session, { szAccount, zoneidphp }) => {
    const role = roles.of(session.enter(szAccount));
    session.send('1.3', 'stUserLoginRet', {
      Zoneid: zoneidphp,
      players: [{ ...role, oldzoneid: zoneidphp }],
    });
    session.send('1.8', 'stUserUpdateToken', { tokencheck: 1, logintoken: { tokencheck: 1 } });
  })
  .onLogin('1.6', 'stUserSelPlayer', (session, { szName, onlyId }) => {
    session.send('1.7', 'stUserSelPlayerRet', {
      szName,
      gamesvr_id_type: gameServer,
      dwUserOnlyId: onlyId,
    });
  })
  .onLogin('1.4', 'stUserReLoginGameSvr', (session, { szAccount }) => {
    session.enter(szAccount);
    session.send('1.5', 'stUserReLoginRet');
    session.send('2.47', 'stServerWaittingClient');
  });
