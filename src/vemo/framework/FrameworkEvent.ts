import { EventRecord } from '#engine';

/** Marks a step of the framework's start. */
export class FrameworkEvent extends EventRecord {
  static readonly START = 'frameworkStart';
  static readonly BUNDLE_LOADED = 'frameworkBundleLoaded';
  static readonly PROGRESS = 'frameworkProgress';
  static readonly ERROR = 'frameworkError';
  static readonly AUTHENTICATION_ERROR = 'authenticationError';
}
