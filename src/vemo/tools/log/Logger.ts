import { LogLevel } from './LogLevel';

/** The one console log. */
export class Logger {
  private static me: Logger | null = null;

  /** "ALL", "OFF", or the one level whose lines are written. */
  level: string = LogLevel.ALL;

  static getMe(): Logger {
    Logger.me ??= new Logger();
    return Logger.me;
  }

  debug(message: unknown, target?: unknown): void {
    this.log(message, LogLevel.DEBUG, target);
  }

  info(message: unknown, target?: unknown): void {
    this.log(message, LogLevel.INFO, target);
  }

  warn(message: unknown, target?: unknown): void {
    this.log(message, LogLevel.WARN, target);
  }

  error(message: unknown, target?: unknown): void {
    this.log(message, LogLevel.ERROR, target);
  }

  fatal(message: unknown, target?: unknown): void {
    this.log(message, LogLevel.FATAL, target);
  }

  /** The target names the sender; it is not written. */
  log(message: unknown, type: string, _target?: unknown): void {
    if (this.level !== LogLevel.ALL && this.level !== type) return;
    console.log('[', new Date().toLocaleTimeString(), ']', type, '>>', '\n', message);
  }
}
