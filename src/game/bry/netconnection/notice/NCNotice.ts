/** Names of the notices that the connection leader receives and posts. */
export class NCNotice {
  /** Type of every notice that carries a message from the server. */
  static readonly KEY = 'NetConnectLeader';

  /** Sends a message: the body is its body, the type its code. */
  static readonly SEND_SESSION_TO_SERVER = 'sendSessionToServer';

  /** Connects: the body says where to. */
  static readonly CLICENT_TRY_CONNECT = 'tryConnectServer';

  /** The same for a leader who is asked directly: none lists it. */
  static readonly SOCKET_RE_CONNECT = 'socket_re_connect';
}
