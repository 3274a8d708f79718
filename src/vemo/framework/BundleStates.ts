/**
 * Names the states of a bundle's life, which Bundle sets and compares as strings.
 */
export class BundleStates {
  static readonly INSTALLED = 'INSTALLED';
  static readonly RESOLVED = 'RESOLVED';
  static readonly STARTING = 'STARTING';
  static readonly ACTIVE = 'ACTIVE';
  static readonly STOPPING = 'STOPPING';
  static readonly UNINSTALLED = 'UNINSTALLED';
  static readonly DEAD = 'DEAD';
}
