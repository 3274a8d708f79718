/*
 * Registers BRYDemo with the framework when the activator is started, and in debug mode writes the
 * bundles known at that moment to the log.
 */
import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYDemo } from './BRYDemo';

export class DemoActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(BRYDemo, context));
    // Comes after addBundle, so that the leader just registered can be in the list.
    if (context.getFramework().isDebug) this.printBundles(context);
  }

  stop(_context: BundleContext): void {}

  private printBundles(context: BundleContext): void {
    context.logger.info('启动时模块表：------------------------------------------');
    for (const bundle of context.getBundles()) {
      const place = `${bundle.isLeader()}${bundle.getBundleID()}${bundle.getTotem()}`;
      context.logger.info(`\t${place}\t${bundle.getSymbolicName()}`);
    }
  }
}
