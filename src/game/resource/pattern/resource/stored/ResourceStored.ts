import type { ProtoCodec } from '#engine';

/** What the resource side decodes once for the whole run. */
export class ResourceStored {
  /** All messages of the loaded schema files; null until they are loaded. */
  static pbRoot: ProtoCodec | null = null;

  /** Upper-cased words that players may not write. */
  static bannedWords: string[] = [];

  /** Bytes of the templates file from its arrival until it has been parsed. */
  static rawTplData: Uint8Array | null = null;

  /** Inflated bytes of the map configurations by map resource id. */
  static readonly mapCfg: Record<string, Uint8Array> = Object.create(null);
}
