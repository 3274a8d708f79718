/*
 * Passes a bundle's requests on to the framework, its bundle manager or its totem manager, filling
 * in the context's own key or bundle id where one is needed. A context begins inactive, and
 * addBundle stores the bundle's id and switches it on. Before that, and again once the bundle is
 * dead, operations on notices and services are logged and dropped. Properties and lookups are not
 * held back in this way.
 */
import type { Stage } from '#engine';
import { AbstractTracker } from '../tools/AbstractTracker';
import type { Logger } from '../tools/log/Logger';
import type { Bundle } from './Bundle';
import type { BundleHeader } from './BundleHeader';
import type { FrameworkAbstract } from './FrameworkAbstract';
import type { Leader } from './Leader';
import type { IBundleHandler, IFrameworkHandler, ILeaderHandler, Service } from './roles';
import type { ServiceQuest } from './ServiceQuest';
import type { TotemNotice } from './TotemNotice';

/** What a bundle reaches the runtime through. */
export abstract class BundleContextAbstract {
  /** Shared by all contexts: the one that the first context with a stage was made over. */
  private static stage: Stage | null = null;

  private active = false;
  /**
   * 0 is also a real id, that of the first bundle constructed, so this number does not tell
   * whether a bundle was added; the active flag does.
   */
  private bundleID = 0;

  constructor(
    private readonly framework: FrameworkAbstract,
    stage: Stage | null,
    private readonly symbolic: string | null,
  ) {
    AbstractTracker.abstract(this, BundleContextAbstract);
    // The first stage that is not null stays. The contexts that BundleManager makes pass null and
    // share it.
    BundleContextAbstract.stage ??= stage;
  }

  get logger(): Logger {
    return this.framework.logger;
  }

  /** True from the moment at which a bundle is added, until that bundle is dead. */
  isActive(): boolean {
    // A bundle that cannot be found counts as not dead, so the context is already active in the
    // moment before the manager has stored its bundle.
    return this.active && !this.getBundle()?.isDead();
  }

  /** Starts the bundle, then every bundle that waited for it, then gives it its totem. */
  addBundle<T extends Bundle>(bundle: T): T {
    // The id and the flag come before the manager's call, because that call starts the bundle,
    // which may register notices and services while it starts.
    this.bundleID = bundle.getBundleID();
    this.active = true;
    this.framework.bundleManager.addBundle(bundle, this.symbolic ?? '');
    // The call above can start waiting bundles inside itself, so their totems are updated before
    // this one. If b waits for a, then b's totem comes first.
    this.framework.totemManager.updateTotemBundles(bundle.getTotem(), this.bundleID);
    return bundle;
  }

  getBundle(): Bundle | null {
    return this.getBundleByID(this.bundleID);
  }

  getBundleByID(bundleID = 1): Bundle | null {
    return this.framework.bundleManager.getBundleById(bundleID);
  }

  getBundleBySymbolicName(name: string): Bundle | null {
    return this.framework.bundleManager.getBundleBySymbolic(name);
  }

  getBundles(): readonly Bundle[] {
    return this.framework.bundleManager.getBundles();
  }

  getHeader(): BundleHeader | null {
    return this.framework.bundleManager.getHeaderBySymbolic(this.symbolic ?? '');
  }

  installBundle(symbolicName: string): Bundle | null {
    return this.framework.bundleManager.installBundle(symbolicName);
  }

  /**
   * Goes by the totem, so with several bundles on one totem the leader may be another bundle than
   * the one of this context.
   */
  getLeader(): Leader | null {
    return this.getLeaderByTotem(this.getHeader()?.totem ?? '');
  }

  /** None while the totem has no leader yet, which is so for most totems during the start. */
  getLeaderByTotem(totem: string): Leader | null {
    return this.framework.totemManager.getLeaderByTotem(totem);
  }

  /**
   * Without a leader the handler is dropped without a word, so the totem must have its leader
   * before this is called.
   */
  addLeaderListener(handler: ILeaderHandler): void {
    this.getLeader()?.addLeaderListener(handler);
  }

  removeLeaderListener(handler: ILeaderHandler): void {
    this.getLeader()?.removeLeaderListener(handler);
  }

  addBundleListener(handler: IBundleHandler): void {
    this.getBundle()?.addBundleListener(handler);
  }

  removeBundleListener(handler: IBundleHandler): void {
    this.getBundle()?.removeBundleListener(handler);
  }

  addFrameworkListener(handler: IFrameworkHandler): void {
    this.framework.addFrameworkListener(handler);
  }

  removeFrameworkListener(handler: IFrameworkHandler): void {
    this.framework.removeFrameworkListener(handler);
  }

  getProperty(key: string): unknown {
    return this.framework.getProperty(key);
  }

  getText(key: string): string {
    return this.framework.getText(key);
  }

  setProperty(key: string, value: unknown): void {
    this.framework.setProperty(key, value);
  }

  setProperties(record: object | null | undefined, prefix = ''): void {
    this.framework.setProperties(record, prefix);
  }

  getProperties(): Readonly<Record<string, unknown>> {
    return this.framework.properties;
  }

  getPropertyKeys(): readonly string[] {
    return this.framework.propertyKeys;
  }

  printProperties(): void {
    this.framework.printProperties();
  }

  registerNotice(name: string, totem: string): void {
    if (this.mayUse('registerNotice')) this.framework.totemManager.registerNotice(name, totem);
  }

  sendNotice(notice: TotemNotice): void {
    if (this.mayUse('sendNotice')) this.framework.totemManager.sendTotemNotice(notice);
  }

  /**
   * The service is registered under the id of the bundle added last, from which the manager takes
   * the key and the totem.
   */
  registerService(alias: string, service: Service): void {
    if (!this.mayUse('registerService')) return;
    this.framework.bundleManager.registerService(alias, service, this.bundleID);
  }

  call(quest: ServiceQuest): void {
    if (this.mayUse('call')) this.framework.bundleManager.call(quest);
  }

  result(quest: ServiceQuest, answer: unknown): void {
    if (this.mayUse('result')) this.framework.bundleManager.result(quest, answer);
  }

  /**
   * Call it only after some context was made with a stage; until then the cast lets null through.
   */
  getStage(): Stage {
    return BundleContextAbstract.stage as Stage;
  }

  getFramework(): FrameworkAbstract {
    return this.framework;
  }

  suspend(): void {
    this.framework.suspend();
  }

  resume(): void {
    this.framework.resume();
  }

  sleep(time: number): void {
    this.framework.sleep(time);
  }

  /**
   * Logs at debug level and returns false instead of throwing, so a late call from a dead bundle
   * does not stop its caller.
   */
  private mayUse(operation: string): boolean {
    if (this.isActive()) return true;
    this.logger.debug(`不能使用方法[${operation}]模块未注册或已停止！`);
    return false;
  }
}
