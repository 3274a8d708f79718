import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYDemo } from './BRYDemo';

export class DemoActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(BRYDemo, context));
  }

  stop(_context: BundleContext): void {}
}
