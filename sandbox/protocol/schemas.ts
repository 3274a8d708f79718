import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { ProtoCodec } from '#src/engine/data/ProtoCodec';

const folder = new URL('../../resources/protobuf/', import.meta.url);

/** The codec with every message of the schema files. */
export function readSchemas(): ProtoCodec {
  const codec = new ProtoCodec();
  for (const name of readdirSync(fileURLToPath(folder))) {
    codec.add(name, readFileSync(fileURLToPath(new URL(name, folder)), 'utf8'));
  }
  return codec;
}
