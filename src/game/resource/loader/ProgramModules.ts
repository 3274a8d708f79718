import { buildSettings } from '#src/pf/buildSettings';

type AnyClass = abstract new (...args: never) => object;

/**
 * Parts of the program that the split edition delivers in files of their own. Such a file runs
 * only when the main program knows its digest; it then hands over its classes by calling `offer`
 * with a record of them.
 */
export class ProgramModules {
  private static readonly classes: Record<string, AnyClass> = Object.create(null);

  /** The class that a module has handed over in the place of the program's own. */
  static classOf<T extends AnyClass>(name: string, own: T): T {
    return (ProgramModules.classes[name] as T | undefined) ?? own;
  }

  /**
   * Runs a module that was fetched. One that is not known may have been kept by the browser since it was
   * the wrong one: it is fetched past all caches, and fails when it still is.
   */
  static async run(fileName: string, text: string, fetchAnew = async () => text): Promise<void> {
    const expected = buildSettings.moduleDigests[fileName];
    const digest = expected ? await digestOf(text) : null;
    const known = digest === null || digest === expected ? text : await fetchAnew();
    if (digest === null || (await digestOf(known)) !== expected) {
      throw new Error(`The module ${fileName} is not the one that belongs to this program`);
    }
    new Function('offer', known)((record: object) => Object.assign(ProgramModules.classes, record));
  }
}

/** Browsers offer digests to secure pages only; elsewhere no module runs. */
async function digestOf(text: string): Promise<string | null> {
  const digest = await globalThis.crypto?.subtle?.digest('SHA-256', new TextEncoder().encode(text));
  if (!digest) return null;
  return Array.from(new Uint8Array(digest), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
