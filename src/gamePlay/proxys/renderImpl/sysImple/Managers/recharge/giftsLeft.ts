/**
 * Whether gifts wait on the pages before and behind a level, as the dots on the arrows tell. The
 * first page counts itself, and the player's own level is never one of those before.
 */
export function giftsLeft(shown: number, own: number, taken: number) {
  const before = 2 ** Math.max(1, Math.min(own, shown)) - 1;
  const behind = Math.max(0, 2 ** (own + 1) - 2 ** (shown + 1));
  return { before: (taken & before) < before, behind: (taken & behind) < behind };
}
