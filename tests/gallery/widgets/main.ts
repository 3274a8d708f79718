/*
 * Boots a page with real tables and a made-up player, and opens one of the two gallery windows on
 * it. start goes in a fixed order: stage, tables, templates, player data, screens, update loop,
 * and the page last, since building the page already reads what the steps before it set up. The
 * promise of the page and the function pass are put on window, so a test can await the page and
 * then move time forward itself.
 */
import { clock, create, frameLoop, stage, timer } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { GameStage } from '#src/game/display/master/GameStage';
import { TplBase } from '#src/game/resource/pattern/resource/templates/TplBase';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { RenderProxy } from '#src/gamePlay/proxys/renderImpl/RenderProxy';
import { FragmentTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/bags/FragmentTpl';
import { ChatManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatManager';
import { PortBorderTpl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/PortBorderTpl';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import { loadTables } from '#tests/loadTables';
import { openScreens } from '#tests/openScreens';
import { PiecesPage } from './PiecesPage';
import { WidgetsPage } from './WidgetsPage';

const updateInterval = 30;

/** The own data of a player who can pay some costs and wears next to nothing. */
function makePlayer(): void {
  const data = new Data();
  // Date.now() is in milliseconds and this field in seconds, hence the division; the fraction
  // stays.
  data.srvSysSec = Date.now() / 1000;
  data.wealth.sv(3, 88_000);
  data.wealth.sv(5, 10_000);
  data.wealth.sv(6, 30);
  data.classes[2] = new Role();
  ModelRoot.data = data;
}

/** With `?pieces` the pieces that windows are built from, else the widgets. */
async function start(): Promise<ManagerBase> {
  await stage.start(document.body);
  await loadTables();
  TplBase.registerTpl(TplType.FRAGMENT, FragmentTpl);
  TplBase.registerTpl(TplType.PORT_BORDER, PortBorderTpl);
  makePlayer();
  const logic = { logic: { data: ModelRoot.data } };
  openScreens(
    new GameStage(stage),
    { chatManager: ChatManager, othersManager: OthersManager },
    { logic },
  );
  // RenderProxy._this is read right here, not at the first tick, so the instance has to exist by
  // now.
  timer.loop(updateInterval, RenderProxy._this, RenderProxy._this.update);
  UIStage.getInstance().setUIShield(false);
  // The whole query has to match: ?pieces=1 opens the widgets.
  const page = location.search === '?pieces' ? create(PiecesPage) : create(WidgetsPage);
  page.openMe();
  return page;
}

/** Stops the clock and lets some time pass in even frames, however fast the machine is. */
function pass(ms: number): void {
  // The source stays pinned at 0 after the call, so from then on time moves by explicit steps.
  clock.source = () => 0;
  stage.rendering = false;
  // Steps are whole tens, rounded up: pass(25) makes three and advances 30, while zero or less
  // makes none. Drawing is off meanwhile, so the frames between are not painted.
  for (let left = ms; left > 0; left -= 10) frameLoop.step(10);
  stage.rendering = true;
}

/** What tests reach of the page. */
Object.assign(window, { widgets: start(), pass });
