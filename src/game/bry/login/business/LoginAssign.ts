/*
 * Copies login data into the one LoginVO that it owns, which is changed in place and not replaced.
 */
import { LoginVO } from './vo/LoginVO';

interface LoginData {
  ip: string;
  port: number;
  name: string;
  password: string;
}

/** Keeps the login record. */
export class LoginAssign {
  readonly loginVO = new LoginVO();

  setLoginData({ ip, port, name, password }: LoginData): void {
    // The name is stored as username.
    Object.assign(this.loginVO, { ip, port, username: name, password });
  }
}
