/** What the game server is asked with. The login fills it step by step. */
export class AvatarLoginVO {
  loginsvr_id_type = 0;
  tokencheck?: number;
  token?: netData.stLoginToken | null;
  szAccount?: string;
  gamesvr_id_type = 0;
  /** 0 after a role was chosen, 1 after a change of servers. */
  btReloginType = 0;
  szPlayerName?: string;
  dwUserOnlyId?: netData.Id;
}
