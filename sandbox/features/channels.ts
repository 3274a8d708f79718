import { Feature, type WebRequest } from '../Feature';
import { fieldsOf } from '../httpRequests';
import { PlayerState } from '../PlayerState';
import { pageSettings } from '../page/pageSettings';

interface Registration {
  pwd: string | null;
  openid: string;
}

interface Account extends Registration {
  account: string;
}

/** Accounts with a password, by the names that their players chose. */
const registrations = new PlayerState<Registration>(() => ({ pwd: null, openid: '' }));

function refusal(errMsg: string) {
  return { errCode: 1, errMsg };
}

function user(account: string, openid: string, guest = 'false') {
  return { errCode: 0, userInfo: { account, openid, guest } };
}

function addressOf({ host }: WebRequest): string {
  return `http://${host}`;
}

/** What the publishers answer before the login. */
export default new Feature()
  .onWeb('/zvrAPI/tapPay/register.php', ({ body }) => {
    const { account, openid } = fieldsOf<Account>(body);
    return user(account, openid, 'true');
  })
  .onWeb('/zvrAPI/tapPay/login.php', ({ body }, sandbox) => {
    const { account, pwd } = fieldsOf<Account>(body, 'account');
    const known = registrations.of(sandbox.player(account));
    if (known.pwd === null) return refusal('账号不存在');
    return known.pwd === pwd ? user(account, known.openid) : refusal('账号或密码错误');
  })
  // The guest's player goes on under the new account.
  .onWeb('/zvrAPI/tapPay/bind.php', ({ body }, sandbox) => {
    const { account, pwd, openid } = fieldsOf<Account>(body, 'account');
    const known = registrations.of(sandbox.player(account));
    if (known.pwd !== null) return refusal('账号已被注册');
    Object.assign(known, { pwd, openid });
    return user(account, openid);
  })
  .onWeb('/verification/is_kwt.php', () => '1')
  // The page's address for the web edition in its app.
  .onWeb('/loginParam.php', (request) => `${addressOf(request)}/${pageSettings('', '').urlVal}`)
  // The boot settings for a page that names a settings service.
  .onWeb('/zvrAPI/loginParam.php', (request) =>
    pageSettings(addressOf(request), `?${request.query}`),
  );
