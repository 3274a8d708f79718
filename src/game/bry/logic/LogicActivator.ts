/*
 * Brings the logic leader into the framework and gives it the factory for its logic layer.
 */
import { create } from '#engine';
import { ProgramModules } from '#src/game/resource/loader/ProgramModules';
import { LogicProxy } from '#src/gamePlay/proxys/logicImpl/LogicProxy';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import type { IBundleActivator } from '#src/vemo/framework/roles';
import { LogicLeader } from './LogicLeader';

export class LogicActivator implements IBundleActivator {
  start(context: BundleContext): void {
    // Set before the leader exists, because the leader calls it on GAME_PLAY_LOADED and keeps null
    // if there is none.
    LogicLeader.makeProxy = makeProxy;
    context.addBundle(create(LogicLeader, context));
  }

  stop(_context: BundleContext): void {}
}

/** The split edition brings a proxy of its own. */
function makeProxy(leader: LogicLeader, context: BundleContext): LogicProxy {
  // Looked up when the leader asks, not when the activator starts.
  const ProxyClass = ProgramModules.classOf('LogicProxy', LogicProxy);
  return new ProxyClass(leader, context);
}
