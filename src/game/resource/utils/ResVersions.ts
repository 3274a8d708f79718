import { ByteArray, loader, nativeShell, parseXml, type XmlNode } from '#engine';
import { versionKey } from './versionKey';

/** The versions of the resource files, and the addresses that carry them. */
export class ResVersions {
  private static readonly versions: Record<string, string | number> = Object.create(null);

  static set(path: string, version: string | number): void {
    ResVersions.versions[path] = version;
  }

  /** Reads the version file: a compressed list of paths with their versions. */
  static read(file: Uint8Array): void {
    const bytes = new ByteArray(file);
    bytes.inflate();
    const [list] = parseXml(bytes.readUTFBytes()).children;
    for (const row of list?.children ?? []) {
      ResVersions.set(textOf(row, 'resPath'), Number.parseInt(textOf(row, 'resVer'), 10));
    }
  }

  /** Adds its version to the path of a resource. */
  static format(path: string): string {
    return path + ResVersions.suffix(versionKey(path));
  }

  /**
   * The address of a schema file. Those that a file imports lie beside it; the others lie under
   * the resource base.
   */
  static schemaUrl(origin: string, name: string): string {
    const base = loader.basePath;
    const url = origin.includes(base) ? origin.replace(/[^/]*$/, () => name) : base + name;
    return url + ResVersions.suffix(name.includes('protobuf/') ? name : `protobuf/${name}`);
  }

  private static suffix(key: string): string {
    const version = nativeShell.inside ? 0 : ResVersions.versions[key];
    return version ? `?v=${version}` : '';
  }
}

function textOf(row: XmlNode, name: string): string {
  return row.children.find((child) => child.name === name)?.text ?? '';
}
