/** Milliseconds before the second attempt. */
const firstPause = 250;
const longestPause = 4000;

/**
 * The pauses between attempts while there is no network. Each is twice as long as the one before, and
 * ends when the browser is online again.
 */
export class Patience {
  private pause = firstPause;

  /** Whether the network has been away for some seconds. */
  get isTried(): boolean {
    return this.pause === longestPause;
  }

  rest(): Promise<void> {
    const { pause } = this;
    this.pause = Math.min(2 * pause, longestPause);
    const page = typeof window === 'undefined' ? null : window;
    return new Promise((resolve) => {
      const end = () => {
        clearTimeout(timeout);
        page?.removeEventListener('online', end);
        resolve();
      };
      const timeout = setTimeout(end, pause);
      page?.addEventListener('online', end);
    });
  }
}
