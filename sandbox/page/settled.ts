import { loader } from '#engine';
import { stepTime, tellTime } from './steppedTime';

/** So often in a row nothing is under way before the game counts as settled. */
const quietRounds = 5;

/** How much of the game's time lies between them: together longer than windows need to open. */
const [frames, frame] = [3, 50];

/** A game that never comes to rest is left alone after so many milliseconds. */
const patience = 10_000;

/**
 * Waits until no file and no answer of the server is under way, while what moves comes to its end.
 * Unless the game has to wait, that takes a small part of the time that it would take players.
 */
export async function settled(): Promise<void> {
  const end = performance.now() + patience;
  for (let quiet = 0; quiet < quietRounds && performance.now() < end; ) {
    if (quiet) for (let i = 0; i < frames; i++) stepTime(frame);
    await tellTime();
    quiet = loader.busy ? 0 : quiet + 1;
  }
}
