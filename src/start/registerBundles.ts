import { classes } from '#engine';
import { AvatarActivator } from '#src/game/bry/avatar/AvatarActivator';
import { BootActivator } from '#src/game/bry/bootstrap/BootActivator';
import { DemoActivator } from '#src/game/bry/demo/DemoActivator';
import { LogicActivator } from '#src/game/bry/logic/LogicActivator';
import { LoginActivator } from '#src/game/bry/login/LoginActivator';
import * as loginControls from '#src/game/bry/login/view/loginControls';
import { MapActivator } from '#src/game/bry/map/MapActivator';
import { NetActivator } from '#src/game/bry/netconnection/NetActivator';
import { RenderActivator } from '#src/game/bry/render/RenderActivator';
import { DisplayActivator } from '#src/game/display/master/DisplayActivator';
import { PreloadChain } from '#src/game/resource/loader/PreloadChain';
import { ResActivator } from '#src/game/resource/loader/ResActivator';
import { editions } from '#src/pf/editions';
import { PfApi } from '#src/pf/PfApi';

/**
 * Enters the activators under the keys by which the framework's environment names them, what the
 * screens of the login need, and the facades of the publishers. All that players see only in the
 * game comes with the features, so that the way to the login does not grow with them.
 */
export function registerBundles(): void {
  classes.register('game.bry.avatar.Activator', AvatarActivator);
  classes.register('game.bry.bootstrap.Activator', BootActivator);
  classes.register('game.bry.demo.Activator', DemoActivator);
  classes.register('game.bry.logic.Activator', LogicActivator);
  classes.register('game.bry.login.Activator', LoginActivator);
  classes.register('game.bry.map.Activator', MapActivator);
  classes.register('game.bry.netconnection.Activator', NetActivator);
  classes.register('game.bry.render.Activator', RenderActivator);
  classes.register('game.display.master.Activator', DisplayActivator);
  classes.register('game.resource.loader.Activator', ResActivator);
  for (const [name, type] of Object.entries(loginControls)) classes.register(name, type);
  PreloadChain.loadFeatures = async () => (await import('./features')).makeFeatures();
  Object.assign(PfApi.editions, editions);
}
