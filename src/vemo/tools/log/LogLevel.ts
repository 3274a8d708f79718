/** Levels of log lines, and the two further settings of the log. */
export class LogLevel {
  static readonly DEBUG = 'DEBUG';
  static readonly INFO = 'INFO';
  static readonly WARN = 'WARN';
  static readonly ERROR = 'ERROR';
  static readonly FATAL = 'FATAL';
  static readonly ALL = 'ALL';
  static readonly OFF = 'OFF';
}
