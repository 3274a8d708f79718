import { create } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { effectMaker } from '#src/gamePlay/proxys/avatarImpl/effect/effectMaker';
import { figureMaker } from '#src/gamePlay/proxys/avatarImpl/effect/figureMaker';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYAvatar } from './BRYAvatar';

export class AvatarActivator implements IBundleActivator {
  start(context: BundleContext): void {
    ResGetTools.effects = effectMaker;
    ModelType.figures = figureMaker;
    context.addBundle(create(BRYAvatar, context));
  }

  stop(_context: BundleContext): void {}
}
