/*
 * Registers the login leader with the framework when started; create receives the context and the
 * number 10 along with the class.
 */
import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { LoginLeader } from './LoginLeader';

export class LoginActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(LoginLeader, context, 10));
  }

  stop(_context: BundleContext): void {}
}
