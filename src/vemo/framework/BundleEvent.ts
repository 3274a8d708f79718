/*
 * Defines the event that tells a bundle's listeners about a change, with the names of its types
 * and the bundle concerned.
 */
import { EventRecord } from '#engine';
import type { Bundle } from './Bundle';

/** A bundle has come into another state. */
export class BundleEvent extends EventRecord {
  /**
   * Bundle picks from these names through its table of states; LOADING, UNRESOLVED and UPDATED
   * have no state there.
   */
  static readonly INSTALLED = 'INSTALLED';
  static readonly LOADING = 'LOADING';
  static readonly RESOLVED = 'RESOLVED';
  static readonly STARTED = 'STARTED';
  static readonly STARTING = 'STARTING';
  static readonly STOPPED = 'STOPPED';
  static readonly STOPPING = 'STOPPING';
  static readonly UNINSTALLED = 'UNINSTALLED';
  static readonly UNRESOLVED = 'UNRESOLVED';
  static readonly UPDATED = 'UPDATED';

  constructor(
    type: string,
    private readonly bundle: Bundle,
  ) {
    super(type);
  }

  getBundle(): Bundle {
    return this.bundle;
  }
}
