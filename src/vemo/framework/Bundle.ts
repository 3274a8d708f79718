/*
 * Carries one bundle through its states and gives it access to its header and the framework's
 * properties through its context. Changes of state go through setState, which stores the new state
 * before it tells the listeners, so a listener already reads the new one. A start passes STARTING
 * and, unless a subclass overrides initializeBundle, ends ACTIVE within the same call. The header
 * is fetched on first need and then kept.
 */
import { AbstractTracker } from '../tools/AbstractTracker';
import type { Logger } from '../tools/log/Logger';
import type { BundleContext } from './BundleContext';
import { BundleEvent } from './BundleEvent';
import type { BundleHeader } from './BundleHeader';
import { BundleStates } from './BundleStates';
import { Caster } from './Caster';
import type { FrameworkAbstract } from './FrameworkAbstract';
import type { FrameworkEvent } from './FrameworkEvent';
import type { Leader } from './Leader';
import type { IBundleHandler, IFrameworkHandler, ServiceRecord } from './roles';

/**
 * The names differ in two places: ACTIVE is announced as STARTED and DEAD as STOPPED. A state
 * without an entry here would change silently.
 */
const eventOfState: Readonly<Record<string, string>> = {
  [BundleStates.INSTALLED]: BundleEvent.INSTALLED,
  [BundleStates.RESOLVED]: BundleEvent.RESOLVED,
  [BundleStates.STARTING]: BundleEvent.STARTING,
  [BundleStates.ACTIVE]: BundleEvent.STARTED,
  [BundleStates.STOPPING]: BundleEvent.STOPPING,
  [BundleStates.UNINSTALLED]: BundleEvent.UNINSTALLED,
  [BundleStates.DEAD]: BundleEvent.STOPPED,
};

/** A part of the client that is started once everything that it requires is active. */
export abstract class Bundle implements IFrameworkHandler {
  private static count = 0;

  /**
   * Ids count up from 0 in the order of construction, over all bundles. BundleManager uses them as
   * array indexes.
   */
  private readonly bundleID = Bundle.count++;
  private readonly bundleCaster = new Caster<IBundleHandler, BundleEvent>();
  private state = BundleStates.INSTALLED as string;
  private header: BundleHeader | null = null;

  constructor(readonly context: BundleContext) {
    AbstractTracker.abstract(this, Bundle);
  }

  get framework(): FrameworkAbstract {
    return this.context.getFramework();
  }

  get logger(): Logger {
    return this.context.logger;
  }

  start(): void {
    if (this.state === BundleStates.ACTIVE) return;
    this.setState(BundleStates.STARTING);
    this.initializeBundle();
  }

  stop(): void {
    this.setState(BundleStates.STOPPING);
  }

  /**
   * Listeners hear RESOLVED first and then, through the base dispose(), UNINSTALLED.
   */
  uninstall(): void {
    if (this.state === BundleStates.RESOLVED) return;
    this.setState(BundleStates.RESOLVED);
    this.dispose();
  }

  dispose(): void {
    this.setState(BundleStates.UNINSTALLED);
  }

  die(): string {
    this.setState(BundleStates.DEAD);
    return this.state;
  }

  getState(): string {
    return this.state;
  }

  /** Tells the listeners; the present state again is no news. */
  setState(state: string): void {
    if (state === this.state) return;
    this.state = state;
    const type = eventOfState[state];
    if (type) this.dispatchBundleEvent(new BundleEvent(type, this));
  }

  isDead(): boolean {
    return this.state === BundleStates.DEAD;
  }

  /**
   * Narrows the type: where an override returns true, callers may use the bundle as a Leader.
   */
  isLeader(): this is Leader {
    return false;
  }

  getBundleID(): number {
    return this.bundleID;
  }

  /**
   * Throws if the context finds no header. The name, the totem and toString() come through here,
   * so they throw as well. A failed lookup is not kept; the next call asks again.
   */
  getHeader(): BundleHeader {
    this.header ??= this.context.getHeader();
    if (!this.header) throw new Error(`Bundle ${this.bundleID} has no entry in the environment`);
    return this.header;
  }

  getSymbolicName(): string {
    return this.getHeader().symbolicName;
  }

  getTotem(): string {
    return this.getHeader().totem;
  }

  getRequireBundles(): readonly string[] {
    return this.getHeader().requireBundles;
  }

  getName(): string {
    return this.getHeader().name;
  }

  getProperties(): Readonly<Record<string, unknown>> {
    return this.context.getProperties();
  }

  getProperty(key: string): unknown {
    return this.context.getProperty(key);
  }

  getPropertyKeys(): readonly string[] {
    return this.context.getPropertyKeys();
  }

  getServiceList(): readonly ServiceRecord[] {
    return [];
  }

  getNoticeList(): readonly string[] {
    return [];
  }

  addBundleListener(handler: IBundleHandler): void {
    // The operation is read from the handler now and later called with the handler as its this.
    this.bundleCaster.addListener(handler, handler.handle);
  }

  removeBundleListener(handler: IBundleHandler): void {
    this.bundleCaster.removeListener(handler);
  }

  dispatchBundleEvent(event: BundleEvent): void {
    this.bundleCaster.dispatch(event);
  }

  frameworkHandle(_event: FrameworkEvent): void {}

  toString(): string {
    return this.getName();
  }

  /**
   * The place for work between STARTING and ACTIVE. An override has to set ACTIVE itself or call
   * super, or the bundle stays in STARTING.
   */
  protected initializeBundle(): void {
    this.setState(BundleStates.ACTIVE);
  }
}
