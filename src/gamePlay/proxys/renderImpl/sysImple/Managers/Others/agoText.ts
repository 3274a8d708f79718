const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

/** How long something is ago, from a time in seconds. */
export function agoText(seconds: number): string {
  return `${spanText(seconds)}前`;
}

/** A time in its largest unit, at least a minute. */
export function spanText(seconds: number): string {
  if (seconds >= day) return `${Math.floor(seconds / day)}天`;
  if (seconds >= hour) return `${Math.floor(seconds / hour)}小时`;
  return `${Math.max(1, Math.floor(seconds / minute))}分钟`;
}
