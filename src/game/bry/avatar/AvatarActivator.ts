import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYAvatar } from './BRYAvatar';

export class AvatarActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(BRYAvatar, context));
  }

  stop(_context: BundleContext): void {}
}
