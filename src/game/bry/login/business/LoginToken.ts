/** What the publisher's login has brought, in the form in which the login server is asked. */
export interface LoginToken {
  szAccount: string;
  /** The text by which the server checks the account. */
  checkParam: string;
  szPassMd5Str: string;
  szChannelid: string;
  username: string;
  zoneidphp: number;
  szSubChannelid: string;
  szidfa: string;
  szTimeStamp: string;
  pf: string;
  client: string;
  szClientIP: string;
  imei: string;
  // The rest is known once a server has been chosen.
  btNeedPreLogin?: boolean;
  ip?: string;
  port?: number;
  passKey?: string;
}
