import { create } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { AvatarProxy } from '#src/gamePlay/proxys/avatarImpl/AvatarProxy';
import { effectMaker } from '#src/gamePlay/proxys/avatarImpl/effect/effectMaker';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYAvatar } from './BRYAvatar';

export class AvatarActivator implements IBundleActivator {
  start(context: BundleContext): void {
    ResGetTools.effects = effectMaker;
    BRYAvatar.makeProxy = makeProxy;
    context.addBundle(create(BRYAvatar, context));
  }

  stop(_context: BundleContext): void {}
}

function makeProxy(leader: BRYAvatar): AvatarProxy {
  const proxy = new AvatarProxy(leader);
  ModelType.figures = proxy;
  return proxy;
}
