import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { LogicLeader } from './LogicLeader';

export class LogicActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(LogicLeader, context));
  }

  stop(_context: BundleContext): void {}
}
