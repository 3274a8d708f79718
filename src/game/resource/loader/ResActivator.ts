/*
 * Sets up the loader's base path and address formatting, publishes the url patterns as framework
 * properties, and then hands over to the leader.
 */
import { create, loader } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { ResVersions } from '../utils/ResVersions';
import { ResLeader } from './ResLeader';
import { urlPatterns, urlProperty } from './urlPatterns';

export class ResActivator implements IBundleActivator {
  private started = false;

  start(context: BundleContext): void {
    if (this.started) return;
    this.started = true;
    loader.basePath = context.getText('system.res');
    loader.formatUrl = ResVersions.format;
    for (const [type, pattern] of Object.entries(urlPatterns)) {
      context.setProperty(urlProperty(type), pattern);
    }
    // Added last because the leader's initializeLeader reads back the properties set in the loop
    // above.
    context.addBundle(create(ResLeader, context));
  }

  stop(_context: BundleContext): void {}
}
