/** A class that layouts name; it is made without arguments. */
export type RuntimeClass = new () => object;

export type RuntimeNames = Readonly<Record<string, RuntimeClass>>;

/**
 * Classes that layouts refer to by name: full and dotted ("customUI.GridBox") or short
 * ("GridBox"). It holds only what was entered, so no name can reach something of the page.
 */
export class ClassRegistry {
  private readonly types = new Map<string, RuntimeClass>();

  private readonly names = new Map<RuntimeClass, string>();

  /** Short names of the view that is being built. */
  private viewNames: RuntimeNames = {};

  register(name: string, type: RuntimeClass): void {
    this.types.set(name, type);
    if (!this.names.has(type)) this.names.set(type, name);
  }

  get(name: string): RuntimeClass | undefined {
    if (Object.hasOwn(this.viewNames, name)) return this.viewNames[name];
    return this.types.get(name) ?? this.types.get(name.slice(name.lastIndexOf('.') + 1));
  }

  /** The first name that a class was registered under. */
  nameOf(type: RuntimeClass): string {
    const name = this.names.get(type);
    if (name === undefined) throw new Error(`The class ${type.name} is not registered`);
    return name;
  }

  /** Builds a view with short names of its own: two features may use one name differently. */
  during<T>(names: RuntimeNames, build: () => T): T {
    const outer = this.viewNames;
    this.viewNames = { ...outer, ...names };
    try {
      return build();
    } finally {
      this.viewNames = outer;
    }
  }

  /** For what a view's layout describes but is built later: `during` brings the names back. */
  get currentNames(): RuntimeNames {
    return this.viewNames;
  }
}

export const classes = new ClassRegistry();
