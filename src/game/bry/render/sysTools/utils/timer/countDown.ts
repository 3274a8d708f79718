import type { Label } from '#engine';
import { TimerCountMode } from './TimerCountMode';
import { TimerServer } from './TimerServer';

const day = 86_400_000;
const hour = 3_600_000;
const minute = 60_000;

/** One for each label that has ever counted. */
const timers = new WeakMap<Label, TimerServer>();

interface Look {
  /** As `TimerServer` has it, such as "[hour]:[mm]:[ss]后刷新", or one for each time that is left. */
  format?: string | ((left: number) => string);
  /** Green, and red in the last minute. */
  tinted?: boolean;
  /** Runs once when the time is over. */
  ended?: () => void;
}

/**
 * Lets a label show how much of a time, in milliseconds, is left: "2天03小时", "05分钟09秒". It is empty
 * at the end, and at once for a time of 0, which also stops it.
 */
export function countDown(label: Label, time: number, look: Look = {}): void {
  const { format = largestUnits, tinted = false, ended } = look;
  const timer = timers.get(label) ?? new TimerServer(TimerCountMode.COUNT_DOWN, true, '');
  timers.set(label, timer);
  timer.timerListener = (left: number) => {
    const form = typeof format === 'string' ? format : format(left);
    label.text = left > 0 ? TimerServer.formatByMiniSec(form, left, true) : '';
    if (tinted && left > 0) label.color = TimerServer.getDownColor(left);
    if (left > 0) return;
    timer.stopCount();
    ended?.();
  };
  timer.stopCount();
  if (time > 0) timer.startCount(time);
  else label.text = '';
}

export function largestUnits(left: number): string {
  if (left >= day) return '[day]天[hh]小时';
  if (left >= hour) return '[hh]小时[mm]分钟';
  return left >= minute ? '[mm]分钟[ss]秒' : '[ss]秒';
}
