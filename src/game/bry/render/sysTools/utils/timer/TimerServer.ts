import { clock, guarded } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { TimerCountMode } from './TimerCountMode';

/** Milliseconds, or the present date from a clock. */
type TimerValue = number | Date;

/** Written as a method so that a listener may ask for the one kind of value that it gets. */
type TimerListener = { call(value: TimerValue, text: string): void }['call'];

const day = 86_400_000;
const hour = 3_600_000;
const minute = 60_000;

/** What the parts of a date are called in formats. */
const tokens: readonly (readonly [token: string, read: (parts: DateParts) => string | number])[] = [
  ['[yy]', (parts) => parts.year],
  ['[momo]', (parts) => parts.month],
  ['[dd]', (parts) => parts.day],
  ['[hh]', (parts) => twoDigits(parts.hour)],
  ['[h]', (parts) => parts.hour],
  ['[mm]', (parts) => twoDigits(parts.minute)],
  ['[m]', (parts) => parts.minute],
  ['[ss]', (parts) => twoDigits(parts.second)],
  ['[s]', (parts) => parts.second],
  ['[day]', (parts) => Math.floor(parts.time / day)],
  ['[hour]', (parts) => Math.floor(parts.time / hour)],
  ['[minute]', (parts) => Math.floor(parts.time / minute)],
];

/**
 * A timer of the screens: it counts down, counts up or shows the time of day, and hands its listener
 * the value and the same as text, at most once an interval. All timers are checked in one pass.
 * Those that show a duration are made with `utcTime`.
 */
export class TimerServer {
  /** The running timers in the order of their starts. */
  private static readonly runningServers = new Set<TimerServer>();

  timerListener: TimerListener | null = null;

  private _cdTime = 0;
  private _delay = 0;
  private _interval = 480;
  private _startCountTime = 0;
  private _lastTikTokTime = 0;

  constructor(
    /** See `TimerCountMode`. */
    public countMode: number,
    private readonly _utcTime = false,
    /** The format of the text; empty for none. */
    public disMode = '[yy]年[momo]月[dd]日 [hh]:[mm]:[ss]',
  ) {}

  /** Checks every running timer. */
  static update(): void {
    // A timer that a listener stops or starts leaves or joins this same walk.
    for (const server of TimerServer.runningServers) guarded(() => server.checkTikTok());
  }

  static formatByDate(format: string, date: Date, utcTime = false): string {
    const parts = utcTime ? utcParts(date) : localParts(date);
    let text = format;
    for (const [token, read] of tokens) {
      if (text.includes(token)) text = text.replaceAll(token, String(read(parts)));
    }
    return text;
  }

  /** With `utcTime` a duration, without it the date of a time that the server told. */
  static formatByMiniSec(format: string, ms: number, utcTime = false): string {
    return TimerServer.formatByDate(format, new Date(ms), utcTime);
  }

  /** The largest unit of a time left, given in milliseconds. */
  static getDownStrBySec(ms: number): string {
    if (!(ms > 0)) return '';
    const format =
      ms >= day ? '[day]天' : ms >= hour ? '[hh]小时' : ms >= minute ? '[mm]分钟' : '[ss]秒';
    return TimerServer.formatByMiniSec(format, ms, true);
  }

  /** The colour of the same text. */
  static getDownColor(ms: number): string {
    if (!(ms > 0)) return '';
    return ms >= minute ? HTMLColor.QUALITY_GREEN : HTMLColor.QUALITY_RED;
  }

  get running(): boolean {
    return TimerServer.runningServers.has(this);
  }

  /** Starts anew from now: with the time to count down, or the value to count up from. */
  startCount(cdTime = 0, delay = 0, interval = 480): void {
    this._cdTime = cdTime;
    this._delay = delay;
    this._interval = interval;
    this._startCountTime = clock.now;
    this._lastTikTokTime = clock.now;
    TimerServer.runningServers.add(this);
    this.checkTikTok(true);
  }

  stopCount(): void {
    TimerServer.runningServers.delete(this);
  }

  /** Calls the listener when its interval is over, or at once with `force`. */
  checkTikTok(force = false): void {
    if (!this.running || !this.timerListener) return;
    if (!force && clock.now - this._lastTikTokTime < this._interval) return;
    this._lastTikTokTime = clock.now;
    const counted = clock.now - this._startCountTime - this._delay;
    if (this.countMode === TimerCountMode.COUNT_DOWN) this.tellRest(this._cdTime - counted);
    else if (this.countMode === TimerCountMode.COUNT_FORWARD)
      this.tellCounted(this._cdTime + counted);
    else this.tell(new Date());
  }

  private tellRest(rest: number): void {
    if (rest < 0) this.stopCount();
    const left = Math.max(rest, 0);
    if (left <= this._cdTime) this.tell(left);
  }

  private tellCounted(value: number): void {
    if (value >= 0) this.tell(value);
  }

  private tell(value: TimerValue): void {
    const text =
      this.disMode && TimerServer.formatByDate(this.disMode, new Date(value), this._utcTime);
    this.timerListener?.(value, text);
  }
}

interface DateParts {
  time: number;
  year: number;
  month: number;
  day: number;
  hour: number;
  minute: number;
  second: number;
}

function localParts(date: Date): DateParts {
  return {
    time: date.getTime(),
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    hour: date.getHours(),
    minute: date.getMinutes(),
    second: date.getSeconds(),
  };
}

function utcParts(date: Date): DateParts {
  return {
    time: date.getTime(),
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
    second: date.getUTCSeconds(),
  };
}

function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}
