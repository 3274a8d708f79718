import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYBootstrap } from './BRYBootstrap';

export class BootActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(BRYBootstrap, context));
  }

  stop(_context: BundleContext): void {}
}
