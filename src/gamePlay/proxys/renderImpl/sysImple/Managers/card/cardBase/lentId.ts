const ids = new Map<string, number>();

/**
 * The id of a hero is unique only in its owner's bag. A lent one has another on this client, below 0,
 * so that nobody takes it for one of the player's own.
 */
export function lentId(owner: netData.Id, onlyid: number): number {
  const key = `${owner}:${onlyid}`;
  const id = ids.get(key) ?? -1 - ids.size;
  ids.set(key, id);
  return id;
}
