import { deflate } from '#src/engine/data/inflate';
import type { Table } from './readTable';

/** Writes the versions of resources, by path or folder, as the client reads them. */
export function writeVersions({ rows }: Table): Uint8Array {
  const list = rows
    .map(([path, version]) => `<res><resPath>${path}</resPath><resVer>${version}</resVer></res>`)
    .join('');
  return deflate(new TextEncoder().encode(`<resCfg><list>${list}</list></resCfg>`));
}
