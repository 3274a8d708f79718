/*
 * Starts bundles in an order that follows their requirements, and hands service calls to a
 * MethodTree. The START event counts how often each bundle is required; BUNDLE_LOADED makes the
 * activators and tries to start each bundle. One that still lacks a requirement stays in the
 * starting set. An activator adds its bundle through the context, which leads back to addBundle
 * here: it marks the bundle active, starts it and tries the whole starting set again, so one start
 * can set off others in nested calls.
 */
import { classes } from '#engine';
import type { Bundle } from './Bundle';
import { BundleContext } from './BundleContext';
import type { BundleHeader } from './BundleHeader';
import type { FrameworkAbstract } from './FrameworkAbstract';
import { FrameworkEvent } from './FrameworkEvent';
import { MethodTree } from './MethodTree';
import type { IBundleActivator, IFrameworkHandler, IQuestQueue, Service } from './roles';
import type { ServiceQuest } from './ServiceQuest';

/** A bundle's key with the number of bundles that require it. */
interface LevelRecord {
  label: string;
  level: number;
}

/** Starts every bundle of the environment as soon as all that it requires is active. */
export class BundleManager implements IFrameworkHandler, IQuestQueue {
  /**
   * May have holes, since a bundle that was constructed but never added leaves the place of its id
   * empty.
   */
  private readonly bundles: Bundle[] = [];
  /**
   * Holds the first bundle added for each key, and decides whether a requirement is met.
   */
  private readonly active = new Map<string, Bundle>();
  private readonly activators = new Map<string, IBundleActivator>();
  private readonly contexts = new Map<string, BundleContext>();
  private readonly levels = new Map<string, LevelRecord>();
  /** Bundles that were told to start; the order counts. */
  private readonly starting = new Set<string>();
  private readonly stopping = new Set<string>();
  private readonly services: MethodTree;

  constructor(private readonly framework: FrameworkAbstract) {
    this.services = new MethodTree(framework);
  }

  get queueLen(): number {
    return this.services.queueLen;
  }

  nextQueue(): void {
    this.services.nextQueue();
  }

  frameworkHandle(event: FrameworkEvent): void {
    if (event.type === FrameworkEvent.START) this.frameworkStart();
    else if (event.type === FrameworkEvent.BUNDLE_LOADED) this.checkBundleStart();
  }

  frameworkStart(): void {
    this.framework.logger.debug('系统启动中，分析模块依赖关系。');
    this.parseBundlesRequire();
  }

  parseBundlesRequire(): void {
    for (const symbolic of this.framework.symbolics.keys()) this.createBundlesIndex(symbolic);
  }

  /**
   * Counts direct requirements only: if a and b both require c, c ends at level 2. A second call
   * for the same bundle would count its requirements twice.
   */
  createBundlesIndex(symbolic: string): void {
    this.levelOf(symbolic);
    for (const name of this.requiredBy(symbolic)) this.levelOf(name).level++;
  }

  /**
   * When called again, it makes only the activators still lacking and starts only bundles not yet
   * told to start; the others are tried again by checkRequireStart.
   */
  checkBundleStart(): void {
    for (const symbolic of this.framework.symbolics.keys()) {
      this.framework.logger.debug(`安装模块[${symbolic}]`);
      this.installActivator(symbolic);
    }
    for (const symbolic of this.activators.keys()) {
      if (!this.starting.has(symbolic)) this.startBundle(symbolic);
    }
  }

  installActivator(symbolic: string): void {
    if (this.activators.has(symbolic)) return;
    const key = this.getHeaderBySymbolic(symbolic)?.activator ?? '';
    const Activator = classes.get(key);
    // A key without a registered class is logged and left out. Bundles that require this one then
    // keep waiting.
    if (!Activator) {
      this.framework.logger.error(`模块的激活器未注册！[${symbolic}> ${key}]`);
      return;
    }
    this.activators.set(symbolic, new Activator() as IBundleActivator);
    this.framework.logger.debug(`模块安装成功！[${symbolic}> ${Activator.name}]${key}`);
  }

  /**
   * Returns the bundle if it is already active and null otherwise; it starts nothing.
   */
  installBundle(symbolic: string): Bundle | null {
    return this.getBundleBySymbolic(symbolic);
  }

  /** Starts a bundle, or leaves it waiting for what it requires. */
  startBundle(symbolic: string): void {
    // Keys are not taken out of the starting set, so this check keeps a later pass from starting a
    // bundle twice.
    if (this.active.has(symbolic)) return;
    // Noted before the requirements are checked, because a waiting bundle is found again only
    // through this set.
    this.starting.add(symbolic);
    // The list includes indirect requirements, so they have to be active as well. The level serves
    // only the log message.
    const missing = this.getRequireList(symbolic).find(({ label }) => !this.active.has(label));
    if (missing) {
      const { label, level } = missing;
      this.framework.logger.debug(`模块的依赖项未激活，等待启动 [${symbolic}?${label}(${level})]`);
      return;
    }
    this.framework.logger.debug(`模块启动中...[${symbolic}]`);
    // The bundle counts as active only once its activator has added it through this context.
    this.activators.get(symbolic)?.start(this.getBundlesContext(symbolic));
  }

  stopBundle(symbolic: string): void {
    this.stopping.add(symbolic);
    this.framework.logger.debug(`模块停止中...[${symbolic}]`);
  }

  /** Starts the bundle and then, still inside this call, every bundle that waited for it. */
  addBundle<T extends Bundle>(bundle: T, symbolic: string): T {
    // A second bundle for the same key, such as a reserve leader, does not replace the first; it
    // is found by its id only.
    if (!this.active.has(symbolic)) this.active.set(symbolic, bundle);
    this.bundles[bundle.getBundleID()] = bundle;
    this.framework.logger.info(`模块已激活！[(${bundle.getBundleID()})${symbolic}>${bundle}]`);
    // Stored under its key and id before it starts, so that code running inside start() can
    // already find it.
    bundle.start();
    this.checkRequireStart();
    return bundle;
  }

  checkRequireStart(): void {
    // If b requires a and was told first, b waits; when a is added, this loop starts b. Nested
    // passes may start entries that lie further on, which this loop then skips as active.
    for (const symbolic of this.starting) this.startBundle(symbolic);
  }

  /**
   * There is one context for each key. A second bundle added through it takes over the context's
   * id.
   */
  getBundlesContext(symbolic: string): BundleContext {
    let context = this.contexts.get(symbolic);
    if (!context) {
      context = new BundleContext(this.framework, null, symbolic);
      this.contexts.set(symbolic, context);
    }
    return context;
  }

  getContextById(bundleID: number): BundleContext | null {
    const bundle = this.getBundleById(bundleID);
    return bundle && this.getBundlesContext(bundle.getSymbolicName());
  }

  getBundleById(bundleID: number): Bundle | null {
    return this.bundles[bundleID] ?? null;
  }

  getBundleBySymbolic(symbolic: string): Bundle | null {
    return this.active.get(symbolic) ?? null;
  }

  getBundlesBySymbolic(symbolic: string): Bundle[] {
    const bundle = this.getBundleBySymbolic(symbolic);
    return bundle ? [bundle] : [];
  }

  /** All bundles, each at the index of its id. */
  getBundles(): readonly Bundle[] {
    return this.bundles;
  }

  getHeaderBySymbolic(symbolic: string): BundleHeader | null {
    const entry = this.framework.symbolics.get(symbolic);
    if (!entry) this.framework.logger.warn(`模块标签不存在！[${symbolic}]`);
    return entry?.getHeader() ?? null;
  }

  /** Everything that a bundle requires, directly or not, each once, nearest first. */
  getRequireList(symbolic: string, seen = new Set<string>()): LevelRecord[] {
    const list: LevelRecord[] = [];
    for (const name of this.requiredBy(symbolic)) {
      if (seen.has(name)) continue;
      // Marked before the descent, which ends the recursion if requirements form a circle. Bundles
      // in a circle would wait for one another and never start.
      seen.add(name);
      // Goes into depth first: if a requires b and c, and b requires d, the list for a is b, d, c.
      list.push(this.levelOf(name), ...this.getRequireList(name, seen));
    }
    return list;
  }

  /** The given bundles and all that they require, the most required ones first. */
  getSortedSymbolics(symbolics: readonly string[]): string[] {
    const seen = new Set<string>();
    const list: LevelRecord[] = [];
    for (const symbolic of symbolics) {
      if (seen.has(symbolic)) continue;
      seen.add(symbolic);
      list.push(this.levelOf(symbolic), ...this.getRequireList(symbolic, seen));
    }
    // Goes by the count alone, so it is no order for starting: a bundle required by three others
    // comes before one that only it requires. Equal levels keep their order, as the sort is
    // stable.
    return list.sort((a, b) => b.level - a.level).map(({ label }) => label);
  }

  registerService(alias: string, service: Service, bundleID: number): void {
    const bundle = this.getBundleById(bundleID);
    // A service needs an owner that was added, so with an unknown id nothing is registered.
    if (!bundle) return;
    const { logger } = this.framework;
    const label = `${alias}?${bundle.getSymbolicName()}`;
    const owner = this.services.getMethodOwner(alias);
    if (owner === null) logger.debug(`添加函数[${label}]`);
    else logger.debug(`函数已存在!将被新的函数覆盖！[${label} -> ${owner}]`);
    this.services.addMethod(alias, service, bundle.getTotem());
  }

  removeService(alias: string, service: Service): void {
    this.services.removeMethod(alias, service);
  }

  call(quest: ServiceQuest): void {
    this.services.addQuest(quest);
  }

  result(quest: ServiceQuest, answer: unknown): void {
    this.services.returnQuest(quest, answer);
  }

  /**
   * A key outside the environment requires nothing.
   */
  private requiredBy(symbolic: string): readonly string[] {
    return this.framework.symbolics.get(symbolic)?.getRequire() ?? [];
  }

  /**
   * Makes a record at level 0 on first use, even for a key that the environment lacks.
   */
  private levelOf(symbolic: string): LevelRecord {
    let record = this.levels.get(symbolic);
    if (!record) {
      record = { label: symbolic, level: 0 };
      this.levels.set(symbolic, record);
    }
    return record;
  }
}
