/** The time that the server tells. */
export function seconds(): number {
  return Math.floor(Date.now() / 1000);
}
