import { frameLoop } from '#engine';

/** Milliseconds by which the game is further than the server; below 0 it is behind. */
let lead = 0;

/** Takes the game's time on without waiting for it. Whoever does it tells the server afterwards. */
export function stepTime(ms: number): void {
  frameLoop.step(ms);
  lead += ms;
}

/** The game's time has stood still for so long. */
export function loseTime(ms: number): void {
  lead -= ms;
}

/**
 * Brings the server's clock to the game's time, or what is ready here would not be so there. What the
 * server was asked before it has answered when it answers this.
 */
export async function tellTime(): Promise<void> {
  const ms = lead;
  lead = 0;
  await fetch(`/clock/along?ms=${ms}`);
}
