import { EventRecord } from '#engine';
import type { Bundle } from './Bundle';

/** Marks a step of the framework's start. */
export class FrameworkEvent extends EventRecord {
  static readonly START = 'frameworkStart';
  static readonly BUNDLE_LOADED = 'frameworkBundleLoaded';
  static readonly PROGRESS = 'frameworkProgress';
  static readonly ERROR = 'frameworkError';
  static readonly AUTHENTICATION_ERROR = 'authenticationError';

  /** How far a step is; the steps of the start have no parts. */
  complete = 0;
  total = 0;

  constructor(
    type: string,
    private readonly bundle: Bundle | null = null,
    private readonly error: Error | null = null,
  ) {
    super(type);
  }

  getType(): string {
    return this.type;
  }

  getBundle(): Bundle | null {
    return this.bundle;
  }

  getError(): Error | null {
    return this.error;
  }
}
