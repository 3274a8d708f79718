/** The two clocks of a device drift apart by less than this. */
const leastSleep = 2000;

/** No connection outlasts more: the date was changed. */
const mostSleep = 600_000;

/**
 * Makes a source of milliseconds that never go back. `performance.now` stands still while a phone
 * sleeps, where the date goes on; this one does too.
 */
export function sleeplessTime(): () => number {
  let slept = 0;
  let ahead = Date.now() - performance.now();
  return () => {
    const now = performance.now();
    const missed = Date.now() - now - ahead;
    if (Math.abs(missed) > leastSleep) ahead += missed;
    if (missed > leastSleep && missed < mostSleep) slept += missed;
    return now + slept;
  };
}
