/**
 * Where battles that are watched lead back to. Whoever asks for one names the place, an `OperType`; the
 * feature that has this place enters here how it opens. All other battles lead to the `endOpenPanel` of
 * their battlefield.
 */
export const waysBack = new Map<number, () => void>();
