/** What the runtime of the mini-game edition puts into the page as `miniGameHost`. */
export interface MiniGameHost {
  /** Fetches a part of the client by its name; the answer is its files by name, null on failure. */
  loadPackage(
    name: string,
    progress: (written: number, expected: number) => void,
    done: (files: Record<string, string> | null) => void,
  ): void;
}

/** The runtime that delivers the mini-game edition in packages. Elsewhere there are none. */
export class MiniGame {
  host: MiniGameHost | null = (globalThis as { miniGameHost?: MiniGameHost }).miniGameHost ?? null;

  loadPackage(...args: Parameters<MiniGameHost['loadPackage']>): void {
    if (this.host) this.host.loadPackage(...args);
    else args[2](null);
  }
}

export const miniGame = new MiniGame();
