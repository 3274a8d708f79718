import { LogLevel } from '../tools/log/LogLevel';

/** What the framework uses where the boot settings say nothing. */
export class FrameworkDefault {
  static readonly LOG = LogLevel.ALL;
  static readonly PLUGINS = 'plugins';
  static readonly TYPE = 'cpp';
  static readonly ENV = 'built-in';
}
