/*
 * Makes a `DisplayMaster` for the given context and adds it there when the bundle starts; `stop`
 * takes nothing back.
 */
import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { DisplayMaster } from './DisplayMaster';

export class DisplayActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(DisplayMaster, context));
  }

  stop(_context: BundleContext): void {}
}
