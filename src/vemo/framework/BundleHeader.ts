/** What an environment entry gives for its bundle. */
export interface HeaderData {
  name?: string;
  totem?: string;
  symbolicName?: string;
  activator?: string;
  version?: string;
  path?: string;
  requireBundles?: readonly string[] | string;
  owner?: string;
  description?: string;
}

/** Describes one bundle of the environment. */
export class BundleHeader {
  /** The name to show. */
  name = '';
  totem = '';
  /** The bundle's unique key. */
  symbolicName = '';
  /** Key of the activator in the class registry. */
  activator = '';
  version = '';
  path = '';
  /** The keys of the bundles that must be active first. */
  requireBundles: readonly string[] = [];
  owner = '';
  description = '';

  setData({ requireBundles, ...texts }: HeaderData): this {
    Object.assign(this, texts);
    this.setRequireBundles(requireBundles);
    return this;
  }

  /** Takes a list, or a text with commas; anything else requires nothing. */
  setRequireBundles(value: unknown): void {
    if (Array.isArray(value)) this.requireBundles = [...value];
    else this.requireBundles = typeof value === 'string' ? value.split(',') : [];
  }

  toString(): string {
    const lines = {
      name: this.name,
      totem: this.totem,
      symblic: this.symbolicName,
      activator: this.activator,
      version: this.version,
      classPath: this.path,
      export: this.requireBundles,
    };
    return Object.entries(lines)
      .map(([label, value]) => `\n${label}: \t ${value}`)
      .join('');
  }
}
