/*
 * Puts the UI side of the client on given layers without the rest of the program. A small context
 * stands in for the framework: it hands out the other sides by name and collects the notices that
 * are sent. The base UI's pictures come out of the loader, so their atlas has to be loaded before
 * a screen asks for one.
 */
import { create, loader } from '#engine';
import { RpcDecoderFac } from '#src/game/bry/netconnection/business/RpcDecoderFac';
import { RpcEncoderFac } from '#src/game/bry/netconnection/business/RpcEncoderFac';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { GameStage } from '#src/game/display/master/GameStage';
import { RenderProxy } from '#src/gamePlay/proxys/renderImpl/RenderProxy';
import { registerControls } from '#src/gamePlay/proxys/renderImpl/sysImple/registerControls';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Logger } from '#src/vemo/tools/log/Logger';

/**
 * Starts the UI side of the client by itself: the real layers, fan-out, registry and panel stack.
 * `leaders` are the other sides as far as the screens need them; `posted` receives the notices.
 */
export function openScreens(
  layers: GameStage,
  managers: typeof SysRef.managers,
  leaders: Record<string, object> = {},
  posted: TotemNotice[] = [],
): void {
  Logger.getMe().level = 'OFF';
  new RpcEncoderFac();
  new RpcDecoderFac();
  registerControls();
  SysRef.managers = managers;
  // What the caller passes comes last and so replaces the display or the resource side given here.
  const all: Record<string, object> = {
    display: { getGameStage: () => layers },
    resource: { handleLogicCommand: answerBaseUI },
    ...leaders,
  };
  const context = {
    logger: Logger.getMe(),
    getFramework: () => ({ isDebug: false }),
    getHeader: () => ({ totem: 'Render' }),
    // A side that nobody has given is an empty object, so asking for it succeeds but calling a
    // method of it throws.
    getLeaderByTotem: (totem: string) => all[totem] ?? {},
    registerNotice: () => {},
    // A caller that wants to check the notices passes its own array and reads it afterwards.
    sendNotice: (notice: TotemNotice) => posted.push(notice),
  };
  const render = create(BRYRender, context as unknown as BundleContext, 0, () => new RenderProxy());
  render.initializeLeader();
  render.execute(new TotemNotice('gamePlayLoaded'));
  layers.setState('normal');
}

/**
 * The answer comes before the call returns, with whatever the loader holds under that name at this
 * moment.
 */
function answerBaseUI(_cmd: string, body: { id: string; backFunction(texture: unknown): void }) {
  body.backFunction(loader.get(`ui/baseUI/${body.id}`));
}
