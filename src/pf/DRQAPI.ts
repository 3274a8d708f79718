import { page } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { buildSettings } from './buildSettings';

/** An order that the web API has prepared. */
interface PortalOrder {
  money: number | string;
  extra: string;
}

/** Messages to the video portal whose page frames the client. */
export class DRQAPI {
  static sendRecharge({ money, extra }: PortalOrder): void {
    const { appID, qid, srvCfg } = LoginInfo;
    const game = `game_id=${appID}&user_id=${qid}&server_id=${srvCfg?.id}`;
    DRQAPI.sendRequest(`${game}&money=${money}&extra_param=${extra}`);
  }

  static sendSelectSrv(): void {
    DRQAPI.sendRequest({ type: 'dataCount', msg: 'server' });
  }

  static sendCreateRole(): void {
    DRQAPI.sendRequest({ type: 'dataCount', msg: 'role' });
  }

  static sendEnterMap(): void {
    DRQAPI.sendRequest({ type: 'dataCount', msg: 'start' });
  }

  static sendCollect(): void {
    DRQAPI.sendRequest({ position: 'game_collect', data: 'show' });
  }

  static sendShare(): void {
    DRQAPI.sendRequest({ position: 'game_share', data: 'show' });
  }

  /** The portal has several addresses; only its own pages get the message. */
  static sendRequest(data: unknown): void {
    for (const origin of buildSettings.portalOrigins) page.postToParent(data, origin);
  }
}
