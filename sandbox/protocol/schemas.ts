import { fileURLToPath } from 'node:url';
import { ProtoCodec } from '#src/engine/data/ProtoCodec';
import { readSchemaFiles } from '#tools/schemas';

const root = fileURLToPath(new URL('../../', import.meta.url));

/** The codec with every message of the schema files. */
export function readSchemas(): ProtoCodec {
  const codec = new ProtoCodec();
  for (const [name, text] of readSchemaFiles(root)) codec.add(name, text);
  return codec;
}
