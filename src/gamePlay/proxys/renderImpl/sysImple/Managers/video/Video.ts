import type { Sprite } from '#engine';

/** A battle video as the lists show it. */
export interface Video {
  info: netData.pbFightBriefing;
  liked: boolean;
  collected: boolean;
  /** A like would be welcome. */
  tip: boolean;
  /** Opens the choice of a channel beside that button. */
  share: (button: Sprite) => void;
}

/** Those of the latest battles first. */
export function latestFirst(videos: readonly netData.pbFightBriefing[]): netData.pbFightBriefing[] {
  return [...videos].sort((a, b) => b.timetick - a.timetick);
}
