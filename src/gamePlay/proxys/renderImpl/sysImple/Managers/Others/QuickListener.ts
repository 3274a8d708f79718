import { guarded } from '#engine';

type QuickFunction = (body: never) => void;

/** By notice name the functions, each with the object that it is called on. */
type Listeners = Map<string, Map<QuickFunction, unknown>>;

/** A registry of plain functions beside the managers; it hears every notice before them. */
export class QuickListener {
  private static me: QuickListener | null = null;

  private readonly notices: Listeners = new Map();
  private readonly calls: Listeners = new Map();

  static getMe(): QuickListener {
    QuickListener.me ??= new QuickListener();
    return QuickListener.me;
  }

  registerNotice(name: string, directCall: boolean, fun: QuickFunction, scope?: unknown): void {
    const listeners = directCall ? this.calls : this.notices;
    const functions = listeners.get(name) ?? new Map<QuickFunction, unknown>();
    listeners.set(name, functions);
    if (!functions.has(fun)) functions.set(fun, scope);
  }

  unregisterNotice(name: string, directCall: boolean, fun: QuickFunction): void {
    (directCall ? this.calls : this.notices).get(name)?.delete(fun);
  }

  exeNotice(name: string, body: unknown, directCall: boolean): void {
    const functions = (directCall ? this.calls : this.notices).get(name);
    for (const [fun, scope] of functions ?? []) guarded(() => fun.call(scope, body as never));
  }
}
