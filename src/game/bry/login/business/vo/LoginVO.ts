/** The login server that was connected last, and the account there. */
export class LoginVO {
  ip = '';
  port = 0;
  username = '';
  password = '';
  passkey = '';
  tokenLogin = 0;
}
