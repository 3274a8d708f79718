import { beforeDraw, create, type ProtoBody, type Sprite } from '#engine';
import type { Feature } from '#sandbox/Feature';
import bag from '#sandbox/features/bag';
import role from '#sandbox/features/role';
import { pageSettings } from '#sandbox/page/pageSettings';
import { makeRole } from '#sandbox/players/roles';
import { Sandbox } from '#sandbox/Sandbox';
import { Guest } from '#sandbox/testing/Guest';
import { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { LogicProxy } from '#src/gamePlay/proxys/logicImpl/LogicProxy';
import { ItemGetPanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemGetPanel';
import { canBePressed } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/canBePressed';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import type { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Logger } from '#src/vemo/tools/log/Logger';
import { readRows } from '#tools/tables/readRows';
import { Entrances } from './Entrances';
import { useGameTables } from './gameTables';
import { nameOf, ScreenBench, shownWindows } from './ScreenBench';

const resultsInWords = new Set(readRows('mydb_tishipiaozi_tbl').map((row) => row.消息号));

/** The player would read the numbers of a result that has none. */
function mustHaveWords({ maincmd, subcmd, code }: netData.stNoticeCode): void {
  const result = `${maincmd}.${subcmd}.${code}`;
  if (!resultsInWords.has(result)) {
    throw new Error(`The result ${result} has no row in mydb_tishipiaozi_tbl`);
  }
}

/**
 * Features as players have them: their screens, the model, the game's own tables, and their side of
 * the local server. Frames pass and messages travel only when the test says so.
 */
export class FeatureBench extends ScreenBench {
  private readonly server = new Sandbox();
  protected guest: Guest | null = null;
  private model: LogicLeader | null = null;

  /** Takes the managers by their fields of `SysRef`, and the server's side of them. */
  constructor(managers: typeof SysRef.managers, features: readonly Feature[] = []) {
    super({ othersManager: OthersManager, actEntranceManager: Entrances, ...managers });
    globalThis.gameArgs = pageSettings('', '');
    useGameTables();
    for (const feature of [role, bag, ...features]) this.server.add(feature);
  }

  /** Logs an account in and gives the client all that the server tells it. */
  play(account: string): Guest {
    this.putGoodsAway();
    this.logIn();
    this.startModel();
    this.notice('baseLoadingOk');
    this.guest = new Guest(this.server, account);
    makeRole(this.guest.player);
    this.guest.ask('2.5');
    this.hearServer();
    return this.guest;
  }

  /** Brings what the screens have asked to the server, and its answers back. */
  exchange(): void {
    for (const { code, body } of this.sent.splice(0)) {
      // A letter behind the digits only tells registrations apart.
      const number = code.replace(/x+$/, '');
      const request = this.server.requests[number];
      if (request?.message) this.guest!.ask(number, request.message, body as object);
      else this.guest!.ask(number);
      this.hearAnswer(code);
    }
  }

  /**
   * What opens with an answer belongs to where it was asked for. Throws when the client does not know that, because
   * the request does not declare the message.
   */
  private hearAnswer(code: string): void {
    const windows = UIStage.getInstance();
    const strays: string[] = [];
    let known = shownWindows();
    windows.anywhere = (open) => {
      UIStage.prototype.anywhere.call(windows, open);
      known = shownWindows();
    };
    windows.tell = (asked, hear) => {
      known = shownWindows();
      UIStage.prototype.tell.call(windows, asked, hear);
      const { top, hasResult } = windows;
      if (asked || !top || known.has(top) || hasResult) return;
      strays.push(nameOf(top));
    };
    this.hearServer();
    for (const name of ['anywhere', 'tell']) Reflect.deleteProperty(windows, name);
    if (strays.length === 0) return;
    const came = this.guest!.heard.map(([one]) => one).join(' ');
    throw new Error(`${strays} opens with an answer that ${code} does not declare: ${came}`);
  }

  /** Gives the client what the server has sent since the last request. */
  hearServer(): void {
    for (const [code, body] of this.guest!.heard) {
      if (code === '2.6') mustHaveWords(body as netData.stNoticeCode);
      if (RpcDecoderFac.getIns().pathOf(code)) this.notice(code, body as ProtoBody);
      else this.wire.pass(code);
    }
    // Screens draw once for all that has arrived.
    beforeDraw.run();
  }

  /** Whoever taps what lies below the window of things that he has got has put that away. */
  override tap(control: Sprite): void {
    if (!canBePressed(control)) this.putGoodsAway();
    super.tap(control);
  }

  private putGoodsAway(): void {
    const goods = ItemGetPanel.getMe();
    if (!goods.isInSight) return;
    goods.closeMe();
    this.run(300);
  }

  protected override deliver(notice: TotemNotice): void {
    this.model?.execute(notice);
    super.deliver(notice);
  }

  private startModel(): void {
    const context = { logger: Logger.getMe(), getLeaderByTotem: () => this.netconnection };
    LogicLeader.makeProxy = (leader, context) => new LogicProxy(leader, context);
    this.model = create(LogicLeader, context as unknown as BundleContext);
    this.model.execute(new TotemNotice('gamePlayLoaded'));
    this.logic.logic = this.model.logic;
  }
}
