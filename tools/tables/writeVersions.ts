import { deflate } from '#src/engine/data/inflate';

/** Writes the versions of resources, by path or folder, as the client reads them. */
export function writeVersions(versions: Iterable<[string, string | number]>): Uint8Array {
  const list = Array.from(
    versions,
    ([path, version]) => `<res><resPath>${path}</resPath><resVer>${version}</resVer></res>`,
  );
  return deflate(new TextEncoder().encode(`<resCfg><list>${list.join('')}</list></resCfg>`));
}
