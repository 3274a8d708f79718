const day = 24 * 60 * 60 * 1000;

/** The number of the present day, which began at midnight. */
export function today(): number {
  const now = new Date();
  return Math.floor((now.getTime() - now.getTimezoneOffset() * 60_000) / day);
}
