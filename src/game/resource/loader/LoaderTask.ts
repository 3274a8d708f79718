import { type LoadOptions, loader, timer } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import type { LoaderArgs } from './impl/LoaderArgs';
import { ResLoader } from './ResLoader';

type Name = string | number;

/** Gets the resource, or nothing when the load has failed; and the arguments if asked for. */
type LoadCallback<C, R> = (this: C, result: R | null, args: LoaderArgs) => void;

type ProgressCallback<C> = (this: C, fraction: number) => void;

/** How the files of one resource type are loaded. */
interface TaskSettings {
  kind: LoadOptions['type'];
  /** 0 is the most urgent. */
  priority: number;
  /** Held by the loader for reuse; only then referrers count. */
  cached?: boolean;
  /** Released some time after the last referrer has gone. */
  swept?: boolean;
}

const settings = {
  effect: { kind: 'atlas', priority: 4 },
  map: { kind: 'image', priority: 0 },
  mapCfg: { kind: 'bytes', priority: 4 },
  avatar: { kind: 'atlas', priority: 1 },
  template: { kind: 'bytes', priority: 4 },
  font: { kind: 'font', priority: 4 },
  uiCfg: { kind: 'json', priority: 0 },
  uiAtlas: { kind: 'atlas', priority: 0, cached: true },
  uiACBase: { kind: 'image', priority: 3, cached: true },
  uiCommon: { kind: 'image', priority: 3, cached: true, swept: true },
  uiAtlasClip: { kind: 'image', priority: 3, cached: true, swept: true },
  uiClip: { kind: 'image', priority: 3, cached: true, swept: true },
  skill: { kind: 'atlas', priority: 4 },
  icon: { kind: 'image', priority: 0, cached: true, swept: true },
  sound: { kind: 'sound', priority: 0 },
  resCfg: { kind: 'bytes', priority: 4 },
  js: { kind: 'text', priority: 4 },
} satisfies Record<string, TaskSettings>;

export type TaskType = keyof typeof settings;

/** Real attempts after which an address is given up for the run. */
const mostFailures = 3;

/** Loads the files of one resource type and counts who still needs them. */
export class LoaderTask {
  private static readonly pool = new Map<string, LoaderTask>();

  /** Loads that brought nothing, by address, never reset. */
  private static readonly failures = new Map<string, number>();

  /** How long a resource outlives its last referrer. */
  readonly releaseDelay = 180_000;

  private readonly referrers = new Map<string, Set<unknown>>();

  /** When the last referrer left, by address. */
  private readonly waits = new Map<string, number>();

  private constructor(
    readonly resType: string,
    private readonly settings: TaskSettings,
  ) {
    if (settings.swept) timer.loop(1000, this, this.sweep);
  }

  /** The shared task of a type, or a new one of its own; some types have none. */
  static getTask(type: TaskType, inPool?: boolean): LoaderTask;
  static getTask(type: string, inPool?: boolean): LoaderTask | null;
  static getTask(type: string, inPool = true): LoaderTask | null {
    const pooled = inPool && LoaderTask.pool.get(type);
    if (pooled) return pooled;
    if (!Object.hasOwn(settings, type)) return null;
    const task = new LoaderTask(type, settings[type as TaskType]);
    if (inPool) LoaderTask.pool.set(type, task);
    return task;
  }

  static clearTask(type: string): void {
    LoaderTask.pool.delete(type);
  }

  /** Loads by id and clip. The caller becomes a referrer unless `addRef` is false. */
  run<C, R>(
    id: Name,
    callback?: LoadCallback<C, R> | null,
    caller?: C,
    clip?: Name | null,
    progress?: ProgressCallback<C> | null,
    returnArg = false,
    addRef = true,
  ): void {
    const url = ResLoader.getFullResUrl(this.resType, id, clip);
    if (url === null) return;
    const args = { resType: this.resType, resID: id, resClip: clip ?? '' };
    this.request(url, callback, caller as C, progress, returnArg ? args : undefined);
    if (addRef) this.addRefOnceByUrl(caller, url);
  }

  /** Loads by relative address, and calls off its release also without a new referrer. */
  runByUrl<C, R>(
    url: string,
    callback: LoadCallback<C, R>,
    caller?: C,
    progress?: ProgressCallback<C> | null,
    returnArg = false,
    addRef = true,
  ): void {
    const args = { resType: this.resType, url };
    this.request(url, callback, caller as C, progress, returnArg ? args : undefined);
    this.waits.delete(url);
    if (addRef) this.addRefOnceByUrl(caller, url);
  }

  addRefOnceByUrl(refer: unknown, url: string): void {
    if (!this.settings.cached || !refer) return;
    const list = this.referrers.get(url);
    if (list?.has(refer)) return;
    if (list) list.add(refer);
    else this.referrers.set(url, new Set([refer]));
    this.waits.delete(url);
  }

  /** The last referrer's leave calls off a running load and starts the wait for the release. */
  clearRefOnceByUrl(refer: unknown, url: string, clearNow = false): void {
    const list = this.referrers.get(url);
    if (!list?.delete(refer) || list.size > 0) return;
    this.referrers.delete(url);
    loader.cancel(url);
    if (clearNow) loader.release(url);
    else this.waits.set(url, timer.now);
  }

  clearRefOnce(refer: unknown, id: Name, clip?: Name | null): void {
    const url = ResLoader.getFullResUrl(this.resType, id, clip);
    if (url !== null) this.clearRefOnceByUrl(refer, url);
  }

  private request<C, R>(
    url: string,
    callback: LoadCallback<C, R> | null | undefined,
    caller: C,
    progress: ProgressCallback<C> | null | undefined,
    args: LoaderArgs | undefined,
  ): void {
    const answer = (result: R | null) => callback?.call(caller, result, args as LoaderArgs);
    if ((LoaderTask.failures.get(url) ?? 0) >= mostFailures) {
      timer.frameOnce(1, this, this.answerNothing, [answer], false);
      return;
    }
    const { kind, priority, cached = false } = this.settings;
    const options = { type: kind, priority, cache: cached, progress: progress?.bind(caller) };
    loader.load<R>(url, options, (result) => {
      Logger.getMe().debug(`资源加载完成：${url}`, this);
      if (!result) LoaderTask.failures.set(url, (LoaderTask.failures.get(url) ?? 0) + 1);
      answer(result);
    });
    Logger.getMe().debug(`加载资源：${url}`, this);
  }

  /** A given-up address still answers, so that nobody waits for it for ever. */
  private answerNothing(answer: (result: null) => void): void {
    answer(null);
  }

  private sweep(): void {
    for (const [url, since] of this.waits) {
      if (timer.now - since < this.releaseDelay) continue;
      this.waits.delete(url);
      loader.release(url);
    }
  }
}
