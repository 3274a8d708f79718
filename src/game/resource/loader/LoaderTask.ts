import { type LoadOptions, loader, type Picture, shownSources, stage, timer } from '#engine';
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

/** How long a resource outlives its last referrer. */
const releaseDelay = 180_000;

/**
 * Loads the files of one resource type. All tasks together count who still needs a file, since
 * several types may lead to the same one.
 */
export class LoaderTask {
  private static readonly pool = new Map<string, LoaderTask>();

  /** Loads that brought nothing, by address, never reset. */
  private static readonly failures = new Map<string, number>();

  /** Addresses whose present download has not been counted: it has one result for all who wait. */
  private static readonly uncounted = new Set<string>();

  private static readonly referrers = new Map<string, Set<unknown>>();

  /** When the last referrer left, by address. */
  private static readonly waits = new Map<string, number>();

  private static isSwept = false;

  private constructor(
    readonly resType: string,
    private readonly settings: TaskSettings,
  ) {
    if (settings.swept && !LoaderTask.isSwept) timer.loop(1000, LoaderTask, LoaderTask.sweep);
    LoaderTask.isSwept ||= settings.swept === true;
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

  private static sweep(): void {
    const due = [...LoaderTask.waits].filter(([, since]) => timer.now - since >= releaseDelay);
    if (due.length > 0) LoaderTask.release(due.map(([url]) => url));
  }

  /** Not every control is a referrer: what the stage still shows waits once more. */
  private static release(urls: readonly string[]): void {
    const shown = shownSources(stage);
    for (const url of urls) {
      const source = loader.get<Picture['texture']>(url)?.source;
      if (source && shown.has(source)) {
        LoaderTask.waits.set(url, timer.now);
      } else {
        LoaderTask.waits.delete(url);
        loader.release(url);
      }
    }
  }

  private static count(url: string, result: unknown): void {
    if (!LoaderTask.uncounted.delete(url) || result) return;
    LoaderTask.failures.set(url, (LoaderTask.failures.get(url) ?? 0) + 1);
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
    LoaderTask.waits.delete(url);
    if (addRef) this.addRefOnceByUrl(caller, url);
  }

  addRefOnceByUrl(refer: unknown, url: string): void {
    if (!this.settings.cached || !refer) return;
    const list = LoaderTask.referrers.get(url);
    if (list) list.add(refer);
    else LoaderTask.referrers.set(url, new Set([refer]));
    LoaderTask.waits.delete(url);
  }

  /** Who leaves no longer gets an answer; the last one starts the wait for the release. */
  clearRefOnceByUrl(refer: unknown, url: string, clearNow = false): void {
    const list = LoaderTask.referrers.get(url);
    if (!this.settings.cached || !list?.delete(refer)) return;
    loader.leave(url, refer);
    if (list.size > 0) return;
    LoaderTask.referrers.delete(url);
    if (clearNow) LoaderTask.release([url]);
    else if (this.settings.swept) LoaderTask.waits.set(url, timer.now);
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
    const options = {
      type: kind,
      priority,
      cache: cached,
      progress: progress?.bind(caller),
      owner: caller,
    };
    LoaderTask.uncounted.add(url);
    loader.load<R>(url, options, (result) => {
      Logger.getMe().debug(`资源加载完成：${url}`, this);
      LoaderTask.count(url, result);
      answer(result);
    });
    Logger.getMe().debug(`加载资源：${url}`, this);
  }

  /** A given-up address still answers, so that nobody waits for it for ever. */
  private answerNothing(answer: (result: null) => void): void {
    answer(null);
  }
}
