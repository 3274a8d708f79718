/** A class that layouts name; it is made without arguments. */
export type RuntimeClass = new () => object;

/**
 * Classes that layouts refer to by name: full and dotted ("customUI.GridBox") or short
 * ("GridBox"). It holds only what was entered, so no name can reach something of the page.
 */
export class ClassRegistry {
  private readonly types = new Map<string, RuntimeClass>();

  /** Short names of the views that are being built, the innermost last. */
  private readonly views: Readonly<Record<string, RuntimeClass>>[] = [];

  register(name: string, type: RuntimeClass): void {
    this.types.set(name, type);
  }

  get(name: string): RuntimeClass | undefined {
    const view = this.views.findLast((names) => Object.hasOwn(names, name));
    return view?.[name] ?? this.types.get(name);
  }

  /** Builds a view with short names of its own: two features may use one name differently. */
  during<T>(names: Readonly<Record<string, RuntimeClass>>, build: () => T): T {
    this.views.push(names);
    try {
      return build();
    } finally {
      this.views.pop();
    }
  }
}

export const classes = new ClassRegistry();
