import { create } from '#engine';
import { MapProxy } from '#src/gamePlay/proxys/mapImpl/MapProxy';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYMap } from './BRYMap';

export class MapActivator implements IBundleActivator {
  start(context: BundleContext): void {
    BRYMap.makeProxy = (leader) => new MapProxy(leader);
    context.addBundle(create(BRYMap, context));
  }

  stop(_context: BundleContext): void {}
}
