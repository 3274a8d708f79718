import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { DisplayMasterNotice } from '#src/game/display/master/DisplayMasterNotice';
import { PfApi } from '#src/pf/PfApi';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { Leader } from '#src/vemo/framework/Leader';
import type { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { BootNotice } from './BootNotice';
import { Global } from './Global';
import { BootProxy } from './impl/BootProxy';
import type { ProgressInfo } from './impl/BootView';

/** Leads from the start to the login: the edition, the page's values, the loading screen. */
export class BRYBootstrap extends Leader {
  private readonly proxy: BootProxy;

  constructor(context: BundleContext, level = 0) {
    super(context, level);
    this.proxy = new BootProxy(this, context);
    Global.getInitInfo();
    PfApi.getMe();
    LoginInfo.parseInfo(Global.URL_VAL);
  }

  override getLeaderNoticeList(): readonly string[] {
    return [
      BootNotice.MAP_LOADING,
      BootNotice.PRE_LOADING,
      BootNotice.SHOW_PROGRESS,
      BootNotice.SHOW_PROGRESS_PIC,
      BootNotice.CHANGE_VIEW_BG,
      DisplayMasterNotice.CHANGE_STATE,
      BootNotice.RES_VER_OK,
    ];
  }

  override execute(notice: TotemNotice): void {
    const body = notice.getBody();
    switch (notice.getName()) {
      case BootNotice.SHOW_PROGRESS_PIC:
        this.proxy.showProgressPic((body as { flag: boolean }).flag);
        break;
      case DisplayMasterNotice.CHANGE_STATE:
        this.proxy.handleGameStateChange(body as string);
        break;
      case BootNotice.RES_VER_OK:
        this.proxy.handleResVerOk();
        break;
      default:
        this.handleCommand(notice.getName(), body);
    }
  }

  /** The entry of direct calls. */
  handleCommand(cmd: string, body?: unknown, _type?: string): void {
    if (cmd === BootNotice.PRE_LOADING) this.proxy.preLoading();
    else if (cmd === BootNotice.MAP_LOADING) this.proxy.mapLoading();
    else if (cmd === BootNotice.SHOW_PROGRESS) this.proxy.showProgress(body as ProgressInfo);
  }
}
