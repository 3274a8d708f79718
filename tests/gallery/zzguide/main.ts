/*
 * Boots the game's screens around a demo window and leaves the parts that a script needs on
 * window. start loads the templates, names, font and atlas together, parses the tables, opens the
 * screens with small handlers for resource and login, and then shows Demo. A driver such as
 * shot.ts awaits window.started and afterwards evaluates its own scripts against those globals.
 */
import { clock, create, frameLoop, loader, stage, textDefaults, timer } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { GameStage } from '#src/game/display/master/GameStage';
import { TplParser } from '#src/game/resource/pattern/resource/templates/TplParser';
import { RenderProxy } from '#src/gamePlay/proxys/renderImpl/RenderProxy';
import { GuideManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/GuideManager';
import { SoundCtrl } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/sound/SoundCtrl';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { CreateRolePanel } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/story/CreateRolePanel';
import { GuideProg } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/level/GuideProg';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { view, image, label, custom, list, box } from '#engine';
import { windowFrame, pushButton } from '#src/gamePlay/ui/frames';
import { openScreens } from '#tests/openScreens';

/**
 * Resolves with whatever the loader calls back with, null included.
 */
const load = <R>(url: string, type: 'atlas' | 'font' | 'bytes'): Promise<R | null> =>
  new Promise((loaded) => loader.load<R>(url, { type }, loaded));

/**
 * The list is 5 * 106 + 4 * 8 = 562 wide. Its 20 records make four rows, 4 * 106 + 3 * 8 = 448
 * high, so they end at y 548, above btnUse at 700.
 */
class demoUI extends view('demo', {
  imgBg: image({ skin: 'ui/common/bg_hall.jpg', width: 750, height: 1624 }),
  ...windowFrame('背 包', 690, 900),
  btnUse: pushButton('使 用', 'orange', { x: 345, y: 700 }),
  imgBtn: image({ skin: 'ui/zhujiecaozuolan/btnBag.png', x: 60, y: 980, input: 'on' }),
  listItems: list({ x: 60, y: 100, columns: 5, spaceX: 8, spaceY: 8, cell: box({ width: 106, height: 106 }, { imgCtn: image({ skin: 'ui/baseUI/slot.png', width: 106, height: 106, input: 'on' }) }) }),
}, { width: 750, height: 1334 }) {}
class Demo extends ManagerBase<demoUI> {
  constructor() { super(demoUI, 'demo'); }
  /**
   * The 20 slots share one empty object, which will do because the cells show no data; just the
   * number of records counts.
   */
  override initPanel() { UIStage.getInstance().setStagePosConfig(this.view, { fixUI: true }); this.view.listItems.array = Array(20).fill({}); }
}
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
async function start() {
  // Made for what their constructors do, as neither object is kept.
  new RpcEncoderFac(); new RpcDecoderFac();
  loader.basePath = '/';
  await stage.start(document.body);
  // The names on the left take the first two results by position. Font and atlas are awaited as
  // well, but their results are dropped.
  const [templates, names] = await Promise.all([
    load<ArrayBuffer>('template/templates', 'bytes'),
    load<ArrayBuffer>('template/nameTable', 'bytes'),
    load('font/SIMKAI.ttf', 'font'),
    load('res/atlas/ui/baseUI.json', 'atlas'),
  ]);
  // Set once the font is loaded and before Demo is created, so that its labels can start from
  // these defaults.
  textDefaults.font = 'SIMKAI';
  textDefaults.fontSize = 22;
  TplParser.getIns().parse(names!);
  TplParser.getIns().parse(templates!);
  // The resource handler sends getRandomName to the template parser and treats any other command
  // as a request for a picture in ui/baseUI, answered at once through backFunction if there is
  // one. createAvatar prints its argument as JSON, which shot.ts passes on to its own console.
  openScreens(new GameStage(stage), { othersManager: OthersManager, soundCtrl: SoundCtrl, guideManager: GuideManager }, {
    resource: { handleLogicCommand: (cmd: string, body: any) => { if (cmd === 'getRandomName') TplParser.getIns().getRandomRoleName(body); else body.backFunction?.(loader.get(`ui/baseUI/${body.id}`)); } },
    login: { createAvatar: (a: unknown) => console.log(JSON.stringify(a)) },
  });
  timer.loop(30, RenderProxy._this, RenderProxy._this.update);
  UIStage.getInstance().setUIShield(false);
  create(Demo).openMe();
  // Runs at the end of start, so these names exist only once started has resolved.
  Object.assign(window, { SysRef, CreateRolePanel, GuideProg, ManagerBase, stage, BRYRender });
}
// clock and frameLoop are there at once, along with the promise.
Object.assign(window, { started: start(), clock, frameLoop });
