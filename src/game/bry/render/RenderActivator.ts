/*
 * Adds the render leader to the bundle context with a factory instead of a finished proxy, so that
 * the proxy class is looked up only when the leader calls the factory, on the notice that the game
 * play has loaded.
 */
import { create } from '#engine';
import { ProgramModules } from '#src/game/resource/loader/ProgramModules';
import { RenderProxy } from '#src/gamePlay/proxys/renderImpl/RenderProxy';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { BRYRender } from './BRYRender';

export class RenderActivator implements IBundleActivator {
  render: BRYRender | null = null;

  start(context: BundleContext): void {
    this.render = context.addBundle(create(BRYRender, context, 0, makeProxy));
  }

  stop(_context: BundleContext): void {}
}

/** The split edition brings a proxy of its own. */
function makeProxy(): RenderProxy {
  const ProxyClass = ProgramModules.classOf('RenderProxy', RenderProxy);
  return new ProxyClass();
}
