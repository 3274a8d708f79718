import type { BundleContext } from './BundleContext';
import { Framework } from './Framework';

/** The framework of a client that a page hosts: the page's boot settings become properties. */
export class WebGameRuntime extends Framework {
  override initializeFramework(systemContext: BundleContext): void {
    this.setProperties(globalThis.gameArgs, 'system.');
    super.initializeFramework(systemContext);
  }
}
