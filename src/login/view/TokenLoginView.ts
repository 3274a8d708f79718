/*
 * Lets the player choose a server and announces the choice to enter it. The screen starts from the
 * static loginHis, which has to be filled before setUp. Tabs and sections lead to a request to the
 * web API, whose answer replaces the list; picking a server there makes it the current one, and
 * the enter button sends that one out in a LoginEvent unless its state forbids it. All choices of
 * a list share one request field, and each new choice silences the request before it.
 */
import { type events, HttpRequest, type PointerInfo, page, type SpriteEvents } from '#engine';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { readServerList, type ServerList } from '#src/game/bry/login/business/ServerList';
import type { ServerRecord } from '#src/game/bry/login/business/ServerRecord';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { tell } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/messageBox/tell';
import { denglu2UI } from '#src/gamePlay/ui/login/denglu2UI';
import { PfApi } from '#src/pf/PfApi';
import { SimAPI } from '#src/simAPI/SimAPI';
import { SortOpts } from '#src/simAPI/SortOpts';
import { Framework } from '#src/vemo/framework/Framework';
import { GameArgs } from '#src/vemo/tools/GameArgs';
import { underFolder } from '#src/vemo/tools/underFolder';
import { LoginEvent } from '../events/LoginEvent';
import { SrvItem } from './SrvItem';
import type { Section } from './SrvSecItem';

/** More sections than any edition has. */
const maxSections = 1000;

/** The player chooses a server. */
export class TokenLoginView extends denglu2UI {
  declare readonly [events]: SpriteEvents & { login_click: LoginEvent };

  /** The list that the screen begins with. */
  static loginHis: ServerList = { data: [], pagenum: 0, total: 0 };

  /**
   * The enter button acts on this one. Only changeSrv sets it, first during setUp, so it exists
   * before a click can arrive.
   */
  private server!: ServerRecord;

  /** For the list that was chosen last. */
  private request: HttpRequest | null = null;

  /**
   * Asks for a list of servers: "current" are those where the account has played, "rec" the
   * recommended ones, "test" the edition's test servers, a number one section of all. Whoever
   * leaves the request hears no more of it.
   */
  static querySrvList(
    type: string | number,
    sucHandler: (list: ServerList) => void,
    errorHandler?: () => void,
  ): HttpRequest {
    const { qidWithOS, mpf } = LoginInfo;
    const fail = (message: string) => {
      page.alert(message);
      errorHandler?.();
    };
    const take = (answer: string) => {
      try {
        sucHandler(readServerList(answer));
      } catch {
        // The answer that could not be read is itself the message, so the web API can reply in
        // plain words. The caller's handler runs after it and may add its own alert.
        fail(answer);
      }
    };
    // The listeners are in place before the request goes out. The caller gets the request back to
    // call offAll on it.
    const request = new HttpRequest().on('complete', null, take).on('error', null, fail);
    request.send(apiUrl('serverlist', { account: qidWithOS, mpf, type, cver: Global.CVER }));
    return request;
  }

  /** Tells the web API where the account has logged in. */
  static postLoggedSrv(): void {
    // LoginInfo.srvCfg must be set by now, as its id is read without a check. Nobody listens for
    // the answer, so a failure passes unnoticed here.
    const { qidWithOS, mpf, srvCfg, appID } = LoginInfo;
    const values = { account: qidWithOS, mpf, serverid: srvCfg!.id, appid: appID };
    new HttpRequest().send(apiUrl('SendAccountLogin', values));
  }

  /**
   * Needs at least one server in loginHis.data: the first becomes the one to enter, and changeSrv
   * cannot work without a record.
   */
  override setUp(): void {
    super.setUp();
    const { data, pagenum, total } = TokenLoginView.loginHis;
    const facade = PfApi.getMe();
    this.labQQ.text = Framework.getInstance().getText('system.serviceQQ');
    this.btnHome.visible = facade.showAppHome;
    this.btnLogOut.visible = facade.showLogout;
    this.inputSrvID.visible = Framework.getInstance().isDebug;
    this.listSrvs.selectHandler = (index) => this.pickServer(index);
    this.listSrvSecs.array = sectionsOf(pagenum, total);
    this.listSrvSecs.selectHandler = (index) => this.pickSection(index);
    this.showRecent();
    this.changeSrv(data[0]!);
    this.labNotice.on('link', page, page.openUrl);
    // One listener serves the whole screen; clicked tells the controls apart by the target.
    this.on('click', this, this.clicked);
    this.loadNotice();
  }

  /** Shows another server as the one to enter. */
  changeSrv(server: ServerRecord): void {
    this.server = server;
    this.labName.text = SrvItem.getSrvName(server);
    this.imgNew.skin = SrvItem.getSrvStateRes(server);
  }

  dispose(): void {
    // An answer still on its way must not fill the lists of a screen that is gone.
    this.request?.offAll();
    this.offAll();
  }

  private clicked({ target }: PointerInfo): void {
    switch (target) {
      case this.labSelectOthers:
        this.boxSelector.visible = true;
        break;
      case this.btnCloseSelector:
        this.boxSelector.visible = false;
        break;
      case this.btnCurrent:
        this.showRecent();
        break;
      case this.btnRec:
        this.mark(this.btnRec);
        this.showList('rec');
        break;
      case this.btnEnterGame:
        this.checkLoginSrv();
        break;
      case this.btnNotice:
        this.boxNotice.visible = true;
        break;
      case this.btnCloseNotice:
        this.boxNotice.visible = false;
        break;
      case this.btnLogOut:
        PfApi.getMe().sdkLogOut();
        break;
      case this.btnHome:
        PfApi.getMe().go2AppHome();
        break;
    }
  }

  // ---- the lists ----

  private showRecent(): void {
    this.mark(this.btnCurrent);
    this.showServers(TokenLoginView.loginHis.data);
  }

  private showServers(servers: ServerRecord[]): void {
    this.listSrvs.array = servers;
    // Otherwise a list that was scrolled far down could open in the middle of the new servers.
    this.listSrvs.scrollTo(0);
  }

  /** One tab or section at a time is marked; without a tab it is a section. */
  private mark(tab: unknown): void {
    // The answer to an earlier choice could come after this one and overwrite its list, or alert
    // about a list nobody waits for any more. Without its listeners it does neither.
    this.request?.offAll();
    this.btnCurrent.selected = tab === this.btnCurrent;
    this.btnRec.selected = tab === this.btnRec;
    if (tab) this.listSrvSecs.selectedIndex = -1;
  }

  private pickSection(index: number): void {
    const section = this.listSrvSecs.array![index] as Section | undefined;
    // Clearing the selection in mark sets the index to -1, where no section stands. Going on from
    // there would unmark the tab that was just chosen.
    if (!section) return;
    this.mark(null);
    this.showList(section.page);
  }

  private showList(type: string | number): void {
    const show = ({ data }: ServerList) => {
      // Compares the ids as numbers, so that 100 stands above 99; as text it would stand below.
      SimAPI.sortOn(data, 'id', SortOpts.NUMERIC | SortOpts.DESCENDING);
      this.showServers(data);
    };
    const fail = () => page.alert('获取服务器列表出错');
    // Kept for the next mark to silence. Callers therefore run mark first; the other way round it
    // would silence the request just sent.
    this.request = TokenLoginView.querySrvList(type, show, fail);
  }

  private pickServer(index: number): void {
    const server = this.listSrvs.array?.[index];
    // Nothing is picked at -1, the index that the end of this method sets.
    if (!server) return;
    this.boxSelector.visible = false;
    this.changeSrv(server);
    // The same one can be picked again.
    this.listSrvs.selectedIndex = -1;
  }

  // ---- entering ----

  private checkLoginSrv(): void {
    const { state } = this.server;
    if (BitTools.isSet(state, SrvItem.MAINTAIN)) {
      refuse('服务器维护中，开服时间请关注游戏公告或官网通知');
    } else if (BitTools.isSet(state, SrvItem.OFF)) {
      refuse('服务器已关闭，请关注游戏公告或官网通知');
    } else {
      // Set before the event goes out, so that its listeners find the number in place. An empty
      // field gives 0.
      LoginInfo.debugSrvID = Number(this.inputSrvID.text);
      this.event(LoginEvent.LOGIN_CLICK, new LoginEvent(LoginEvent.LOGIN_CLICK, this.server));
    }
  }

  // ---- the notice board ----

  private loadNotice(): void {
    const { dataHost } = GameArgs;
    // Without a data host the notice board just stays as it is.
    if (!dataHost) return;
    const url = underFolder(dataHost, `notice/${Global.CVER}_notice.php`);
    SimAPI.sendURLRequest(url, null, 'text', (notice: string) => this.showNotice(notice));
  }

  private showNotice(notice: string): void {
    // dispose does not stop this request, so the notice can arrive after the screen has been
    // destroyed.
    if (this.destroyed) return;
    this.labNotice.innerHTML = notice;
    // Has to follow the new text, since the height is taken from the content it produces.
    this.labNotice.height = this.labNotice.contentHeight + 4;
  }
}

function apiUrl(script: string, values: Record<string, string | number>): string {
  // Encoding keeps a value from breaking the query: "a&b" goes out as a%26b. The keys are written
  // as they are.
  const query = Object.entries(values).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return `${LoginInfo.cp_pfAPIHost}/${script}.php?${query.join('&')}`;
}

/** The newest servers come first. */
function sectionsOf(cntPerPage: number, total: number): Section[] {
  // Guards the division. With 20 to a section, 60 servers give the pages 3, 2, 1, and 61 give a
  // fourth page, listed first, with a single server.
  if (cntPerPage === 0) return [];
  const count = Math.min(Math.ceil(total / cntPerPage), maxSections);
  return Array.from({ length: count }, (_, index) => ({ page: count - index, cntPerPage }));
}

/**
 * Both refusals hand tell a callback that reloads the game in the way of the current edition.
 */
function refuse(text: string): void {
  tell(text, () => PfApi.getMe().reloadGame());
}
