import { type Buildable, clock, timer } from '#engine';
import { AbstractTracker } from '../tools/AbstractTracker';
import { Logger } from '../tools/log/Logger';
import type { BundleContext } from './BundleContext';
import { BundleManager } from './BundleManager';
import type { BundleSymbolic } from './BundleSymbolic';
import { Caster } from './Caster';
import { FrameworkDefault } from './FrameworkDefault';
import { FrameworkEnvConfiger } from './FrameworkEnvConfiger';
import type { FrameworkEvent } from './FrameworkEvent';
import type { IFrameworkHandler } from './roles';
import { TotemManager } from './TotemManager';

/** How long the queues may keep one frame busy, in milliseconds. */
const frameBudget = 17;

/** Holds the page's login values, which must not be written to the console. */
const secretProperty = 'system.urlVal';

/** The runtime of all bundles: properties, listeners, and the queues that each frame works. */
export abstract class FrameworkAbstract implements Buildable {
  readonly logger = Logger.getMe();
  readonly properties: Record<string, unknown> = Object.create(null);
  /** In the order in which the keys were first set. */
  readonly propertyKeys: string[] = [];
  readonly bundleManager: BundleManager;
  readonly totemManager: TotemManager;

  key = '';
  isDebug = false;
  /** Together with `isDebug`: every message code of the connection is logged. */
  cmdDebug = false;
  serverType: string = FrameworkDefault.TYPE;
  pathPlugins: string = FrameworkDefault.PLUGINS;
  pathEnv: string = FrameworkDefault.ENV;
  firstTotem = '';
  /** The environment, in its own order. */
  symbolics: ReadonlyMap<string, BundleSymbolic> = new Map();
  systemContext: BundleContext | null = null;

  private readonly listeners = new Caster<IFrameworkHandler, FrameworkEvent>();
  private running = false;

  constructor() {
    AbstractTracker.abstract(this, FrameworkAbstract);
    this.bundleManager = new BundleManager(this);
    this.totemManager = new TotemManager(this);
    this.addFrameworkListener(this.bundleManager);
    this.addFrameworkListener(this.totemManager);
  }

  setUp(): void {
    timer.frameLoop(1, this, this.updateQueue);
    this.suspend();
  }

  start(systemContext: BundleContext): void {
    this.initializeFramework(systemContext);
    this.resume();
  }

  initializeFramework(systemContext: BundleContext): void {
    this.systemContext = systemContext;
    this.key = this.getText(FrameworkEnvConfiger.KEY_PATH_KEY);
    this.isDebug = this.getProperty(FrameworkEnvConfiger.KEY_PATH_DEBUG) === 'true';
    this.cmdDebug = this.getProperty('system.cmdDebug') === 'true';
    this.logger.level = this.getText(FrameworkEnvConfiger.KEY_PATH_LOG) || FrameworkDefault.LOG;
    this.pathPlugins =
      this.getText(FrameworkEnvConfiger.KEY_PATH_PLUGINS) || FrameworkDefault.PLUGINS;
    this.pathEnv = this.getText(FrameworkEnvConfiger.KEY_PATH_ENV) || FrameworkDefault.ENV;
    this.serverType = this.getText(FrameworkEnvConfiger.KEY_PATH_TYPE) || FrameworkDefault.TYPE;
  }

  /** Stops the queues and the leaders; notices of level 0 still arrive. */
  suspend(): void {
    this.running = false;
    this.logger.debug('系统挂起！');
  }

  resume(): void {
    this.running = true;
    this.logger.debug('系统恢复！');
  }

  sleep(time: number): void {
    this.suspend();
    this.logger.debug(`系统暂停[${time}ms]！`);
    setTimeout(() => this.resume(), time);
  }

  updateQueue(): void {
    if (this.running) this.nextQueue();
  }

  /** Works the services and the notices that wait, until this frame's time is used up. */
  nextQueue(): void {
    const { bundleManager, totemManager } = this;
    if (!totemManager.isTotemAlreadyActived()) return;
    const start = clock.source();
    while (this.running && bundleManager.queueLen + totemManager.queueLen > 0) {
      bundleManager.nextQueue();
      totemManager.nextQueue();
      if (clock.source() - start >= frameBudget) return;
    }
  }

  addFrameworkListener(handler: IFrameworkHandler): void {
    this.listeners.addListener(handler, handler.frameworkHandle);
  }

  removeFrameworkListener(handler: IFrameworkHandler): void {
    this.listeners.removeListener(handler);
  }

  dispatchFrameworkEvent(event: FrameworkEvent): void {
    this.listeners.dispatch(event);
  }

  getProperty(key: string): unknown {
    return this.properties[key];
  }

  /** A property as text; empty when it is not set. */
  getText(key: string): string {
    return String(this.properties[key] ?? '');
  }

  setProperty(key: string, value: unknown): void {
    const old = this.properties[key];
    if (old === undefined || old === null) this.propertyKeys.push(key);
    else this.logger.warn(`已存在属性[${key}]`);
    this.properties[key] = value;
    this.logger.debug(`设置属性：${key} = ${this.printable(key)}`);
  }

  setProperties(record: object | null | undefined, prefix = ''): void {
    for (const [key, value] of Object.entries(record ?? {})) this.setProperty(prefix + key, value);
  }

  printProperties(): void {
    for (const key of this.propertyKeys) this.logger.debug(`${key} :\n\t${this.printable(key)}`);
  }

  private printable(key: string): unknown {
    return key === secretProperty ? '***' : this.properties[key];
  }
}
