/** How far the pills have come that are being made. */
export interface Progress {
  finished: number;
  /** Seconds until the last one, and until the next one, is done. */
  left: number;
  leftOfOne: number;
  /** How far the next one is, from 0 to 1. */
  share: number;
}

/** `time` are the seconds that one pill takes. */
export function progressOf(
  { nNum, nBegintime }: netData.stSyncTurnHeroExpToItemData,
  time: number,
  now: number,
): Progress {
  // The clock of the client can be a second behind.
  const left = nBegintime + nNum * time - Math.max(now, nBegintime);
  if (left <= 0) return { finished: nNum, left: 0, leftOfOne: 0, share: 0 };
  const leftOfOne = left % time || time;
  const share = (time - leftOfOne) / time;
  return { finished: nNum - Math.ceil(left / time), left, leftOfOne, share };
}
