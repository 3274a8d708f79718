const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;

/** How long a member is away, from a time in seconds. */
export function offlineText(seconds: number): string {
  if (seconds >= day) return `${Math.floor(seconds / day)}天前`;
  if (seconds > hour) return `${Math.floor(seconds / hour)}小时前`;
  if (seconds > minute) return `${Math.floor(seconds / minute)}分钟前`;
  return '刚刚';
}
