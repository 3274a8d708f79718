import type { BundleHeader } from './BundleHeader';

/** The environment's entry for one bundle. */
export class BundleSymbolic {
  private readonly require: readonly string[];

  constructor(
    private readonly symbolic: string,
    private readonly path: string,
    private readonly header: BundleHeader,
  ) {
    this.require = header.requireBundles.filter((name) => name !== '');
  }

  getSymbolic(): string {
    return this.symbolic;
  }

  getPath(): string {
    return this.path;
  }

  getHeader(): BundleHeader {
    return this.header;
  }

  /** The keys of the bundles that must be active first. */
  getRequire(): readonly string[] {
    return this.require;
  }

  getTotem(): string {
    return this.header.totem;
  }
}
