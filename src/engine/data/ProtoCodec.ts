import protobuf, { type Field, type Type } from 'protobufjs';
import { guarded } from '../core/errors';
import { network } from '../net/network';

/** A message as a plain object with the field names of its schema. */
export type ProtoBody = Record<string, unknown>;

/**
 * 64-bit fields that hold amounts. They are summed and sorted, so they are numbers even where a
 * number is no longer exact; every other 64-bit field is an id or a set of bits.
 */
export const amount = /score|damage|gold|exp|hp$|vote|val(ue)?2?$|^changed$/i;

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/**
 * Turns messages into bytes and back, by schemas that are added while the program runs.
 *
 * Fields of type "bytes" are texts. 64-bit values are numbers when these are exact, else their
 * decimal texts; both forms can be encoded.
 */
export class ProtoCodec {
  /** Gives the address of a schema file, from the address of the one that asks for it, if any. */
  resolvePath: (origin: string, name: string) => string = (_origin, name) => name;

  private readonly root = new protobuf.Root();
  /** The imports of each file that was asked for, by its address. */
  private readonly files = new Map<string, Promise<string[]>>();

  /** Adds the text of a schema file and returns the names of the files that it imports. */
  add(fileName: string, text: string): string[] {
    Object.assign(protobuf.parse, { filename: fileName }); // named by its errors
    return protobuf.parse(text, this.root, { keepCase: true }).imports ?? [];
  }

  /** Fetches a schema file with all that it imports; each file is fetched and added once. */
  load(name: string, done: (loaded: boolean) => void): void {
    this.fetchAll('', name, new Set()).then(
      () => guarded(() => done(true)),
      () => guarded(() => done(false)),
    );
  }

  has(typeName: string): boolean {
    return this.find(typeName) !== null;
  }

  /** Says what is wrong with a body, or null when it can be encoded. */
  verify(typeName: string, body: ProtoBody): string | null {
    return this.type(typeName).verify(convert(this.type(typeName), body, write));
  }

  encode(typeName: string, body: ProtoBody): Uint8Array {
    const type = this.type(typeName);
    return type.encode(convert(type, body, write)).finish();
  }

  /** Every field is present: absent ones have their defaults, absent messages are null. */
  decode(typeName: string, bytes: Uint8Array = new Uint8Array(0)): ProtoBody {
    const type = this.type(typeName);
    return convert(type, type.toObject(type.decode(bytes), { defaults: true }), read);
  }

  private find(typeName: string): Type | null {
    return this.root.lookup(typeName, [protobuf.Type]) as Type | null;
  }

  private type(typeName: string): Type {
    const type = this.find(typeName);
    if (!type) throw new Error(`No schema defines the message ${typeName}`);
    return type;
  }

  private async fetchAll(origin: string, name: string, seen: Set<string>): Promise<void> {
    const url = this.resolvePath(origin, name);
    if (seen.has(url)) return;
    seen.add(url);
    const imports = await this.fetchOnce(url);
    await Promise.all(imports.map((one) => this.fetchAll(url, one, seen)));
  }

  private fetchOnce(url: string): Promise<string[]> {
    const running = this.files.get(url);
    if (running) return running;
    const file = this.fetch(url);
    this.files.set(url, file);
    file.catch(() => this.files.delete(url));
    return file;
  }

  private async fetch(url: string): Promise<string[]> {
    const response = await network.fetch(url);
    if (!response.ok) throw new Error(`HTTP status ${response.status}`);
    return this.add(url, await response.text());
  }
}

type Conversion = (field: Field, value: unknown) => unknown;

/** Copies a message; every single value that is not a message goes through the conversion. */
function convert(type: Type, source: ProtoBody, conversion: Conversion): ProtoBody {
  const made: ProtoBody = {};
  for (const field of type.fieldsArray) {
    const one = (value: unknown) => convertValue(field, value, conversion);
    const value = source[field.name];
    made[field.name] = field.repeated && Array.isArray(value) ? value.map(one) : one(value);
  }
  return made;
}

function convertValue(field: Field, value: unknown, conversion: Conversion): unknown {
  const { resolvedType } = field.resolve();
  if (!(resolvedType instanceof protobuf.Type)) return conversion(field, value);
  if (typeof value !== 'object' || value === null) return value;
  return convert(resolvedType, value as ProtoBody, conversion);
}

function read(field: Field, value: unknown): unknown {
  if (field.bytes) return decoder.decode(value as Uint8Array);
  if (!field.long) return value;
  const number = Number(value);
  return Number.isSafeInteger(number) || amount.test(field.name) ? number : String(value);
}

function write(field: Field, value: unknown): unknown {
  if (typeof value !== 'string') return value;
  if (field.bytes) return encoder.encode(value);
  return field.long && /^-?\d+$/.test(value) ? halves(BigInt(value)) : value;
}

/** The form in which the schema library takes exact 64-bit values. */
function halves(value: bigint): { low: number; high: number } {
  return { low: Number(BigInt.asIntN(32, value)), high: Number(BigInt.asIntN(32, value >> 32n)) };
}
