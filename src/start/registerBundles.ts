import { classes } from '#engine';
import { BRYAvatar } from '#src/game/bry/avatar/BRYAvatar';
import { Global } from '#src/game/bry/bootstrap/Global';
import { LogicLeader } from '#src/game/bry/logic/LogicLeader';
import { BRYMap } from '#src/game/bry/map/BRYMap';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { PreloadChain } from '#src/game/resource/loader/PreloadChain';
import { ProgramModules } from '#src/game/resource/loader/ProgramModules';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { effectMaker } from '#src/gamePlay/proxys/avatarImpl/effect/effectMaker';
import { LogicProxy } from '#src/gamePlay/proxys/logicImpl/LogicProxy';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { MapProxy } from '#src/gamePlay/proxys/mapImpl/MapProxy';
import { PfApiBrenmoor } from '#src/login/brenmoor/PfApiBrenmoor';
import * as loginControls from '#src/login/view/loginControls';
import { PFApiKWTApp } from '#src/pf/PFApiKWTApp';
import { PfApi } from '#src/pf/PfApi';
import type { Bundle } from '#src/vemo/framework/Bundle';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { importAgain } from './importAgain';
import { leaders } from './leaders';

/**
 * Puts the parts of the program together: the bundles of the framework, the layers that stand behind
 * their leaders, what the screens of the login need, and the facades of the publishers. All that
 * players see only in the game comes with the features, so that the way to the login does not grow
 * with them.
 */
export function registerBundles(): void {
  for (const [bundle, make] of Object.entries(leaders)) {
    classes.register(`${bundle}.Activator`, activatorOf(make));
  }
  for (const [name, type] of Object.entries(loginControls)) classes.register(name, type);
  connectLayers();
  PreloadChain.loadFeatures = importAgain(() => import('./features'));
  Object.assign(PfApi.editions, {
    [Global.CVER_BRENMOOR]: PfApiBrenmoor,
    [Global.CVER_BRENMOOR_TEST]: PfApiBrenmoor,
    [Global.CVER_KWT_APP]: PFApiKWTApp,
  });
}

function activatorOf(make: (context: BundleContext) => Bundle) {
  return class {
    start(context: BundleContext): void {
      context.addBundle(make(context));
    }
  };
}

function connectLayers(): void {
  ResGetTools.effects = effectMaker;
  BRYAvatar.makeProxy = (leader) => {
    const proxy = new AvatarProxy(leader);
    ModelType.figures = proxy;
    return proxy;
  };
  // The split edition brings a map and a model of its own.
  BRYMap.makeProxy = (leader) => {
    const ProxyClass = ProgramModules.classOf('MapProxy', MapProxy);
    return new ProxyClass(leader);
  };
  LogicLeader.makeProxy = (leader, context) => {
    const ProxyClass = ProgramModules.classOf('LogicProxy', LogicProxy);
    return new ProxyClass(leader, context);
  };
}
