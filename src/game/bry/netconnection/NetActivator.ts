import { create } from '#engine';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { NetConnectLeader } from './NetConnectLeader';

export class NetActivator implements IBundleActivator {
  private leader: NetConnectLeader | null = null;

  start(context: BundleContext): void {
    this.leader ??= create(NetConnectLeader, context, 10);
    context.addBundle(this.leader);
  }

  stop(): void {
    this.leader?.removeEventListeners();
  }
}
