import protobuf, { type Field, type Type } from 'protobufjs';

/** A message as a plain object with the field names of its schema. */
export type ProtoBody = Record<string, unknown>;

/**
 * 64-bit fields that hold amounts. They are summed and sorted, so they are numbers even where a
 * number is no longer exact; every other 64-bit field is an id or a set of bits.
 */
export const amount = /score|damage|gold|exp|hp$|vote|val(ue)?2?$|^(changed|addjl)$/i;

/**
 * Fields with names that people gave themselves or their clans. Servers and variables have others,
 * and the names in announcements stand among whole sentences.
 */
const naming = /^(?!zone|strVar|szSrc|Operat).*names?$|^whosroom$/i;

/** What becomes of people's names on their way in, and on their way out again. */
export interface NameFilter {
  read(name: string): string;
  write(name: string): string;
}

const asTheyAre: NameFilter = { read: (name) => name, write: (name) => name };

/** What a value needs on its way between a body and the schema library. */
type Kind = 'plain' | 'text' | 'name' | 'amount' | 'id' | 'message';

interface Part {
  name: string;
  repeated: boolean;
  kind: Kind;
  /** That of the messages in the field. */
  shape: MessageShape | null;
}

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

/**
 * The fields of one message type, looked through once: every message of the game passes here, so
 * it is plain loops over plain values.
 */
export class MessageShape {
  private static readonly known = new WeakMap<Type, MessageShape>();

  private parts: Part[] = [];

  static of(type: Type): MessageShape {
    const known = MessageShape.known.get(type);
    if (known) return known;
    const shape = new MessageShape();
    // Known before its parts are, for a message may hold others of its own type.
    MessageShape.known.set(type, shape);
    shape.parts = type.fieldsArray.map(readPart);
    return shape;
  }

  /** Makes a body of a decoded message; absent fields have their defaults. */
  read(message: object, names = asTheyAre): ProtoBody {
    const source = message as ProtoBody;
    const body: ProtoBody = {};
    for (const part of this.parts) {
      const value = source[part.name];
      body[part.name] = part.repeated
        ? readList(part, value as unknown[], names)
        : readValue(part, value, names);
    }
    return body;
  }

  /** The way to the first value of a body that is no field, such as "items.0.count", or null. */
  strayIn(body: ProtoBody): string | null {
    for (const [name, value] of Object.entries(body)) {
      const part = this.parts.find((one) => one.name === name);
      if (!part) return name;
      const stray = part.shape && strayInside(part.shape, value);
      if (stray) return `${name}.${stray}`;
    }
    return null;
  }

  /** Makes of a body what the schema library can encode; what is no field is left out. */
  write(body: ProtoBody, names = asTheyAre): ProtoBody {
    const message: ProtoBody = {};
    for (const part of this.parts) {
      const value = body[part.name];
      if (value === undefined || value === null) continue;
      message[part.name] =
        part.repeated && Array.isArray(value)
          ? writeList(part, value, names)
          : writeValue(part, value, names);
    }
    return message;
  }
}

function strayInside(shape: MessageShape, value: unknown): string | null {
  if (!Array.isArray(value)) return value ? shape.strayIn(value as ProtoBody) : null;
  const found = value.map((one) => shape.strayIn(one as ProtoBody));
  const at = found.findIndex(Boolean);
  return at < 0 ? null : `${at}.${found[at]}`;
}

function readPart(field: Field): Part {
  const { resolvedType } = field.resolve();
  const inner = resolvedType instanceof protobuf.Type ? resolvedType : null;
  return {
    name: field.name,
    repeated: field.repeated,
    kind: kindOf(field, inner),
    shape: inner && MessageShape.of(inner),
  };
}

function kindOf(field: Field, inner: Type | null): Kind {
  if (inner) return 'message';
  if (field.bytes) return naming.test(field.name) ? 'name' : 'text';
  if (!field.long) return 'plain';
  return amount.test(field.name) ? 'amount' : 'id';
}

function readList(part: Part, values: unknown[], names: NameFilter): unknown[] {
  const list: unknown[] = [];
  for (const value of values) list.push(readValue(part, value, names));
  return list;
}

function readValue(part: Part, value: unknown, names: NameFilter): unknown {
  switch (part.kind) {
    case 'plain':
      return value;
    case 'text':
      return readText(value as Uint8Array);
    case 'name':
      return names.read(readText(value as Uint8Array));
    case 'message':
      return value ? part.shape!.read(value, names) : null;
    default:
      return readLong(value as protobuf.Long, part.kind);
  }
}

function readText(bytes: Uint8Array): string {
  return bytes.length > 0 ? decoder.decode(bytes) : '';
}

function readLong({ low, high, unsigned }: protobuf.Long, kind: Kind): number | string {
  const upper = unsigned ? high >>> 0 : high;
  const number = upper * 2 ** 32 + (low >>> 0);
  if (kind === 'amount' || Number.isSafeInteger(number)) return number;
  return String((BigInt(upper) << 32n) + BigInt(low >>> 0));
}

function writeList(part: Part, values: unknown[], names: NameFilter): unknown[] {
  const list: unknown[] = [];
  for (const value of values) list.push(writeValue(part, value, names));
  return list;
}

function writeValue(part: Part, value: unknown, names: NameFilter): unknown {
  if (part.kind === 'message') {
    const inner = typeof value === 'object' && value;
    return inner ? part.shape!.write(value as ProtoBody, names) : value;
  }
  if (typeof value !== 'string') return value;
  if (part.kind === 'name') return encoder.encode(names.write(value));
  if (part.kind === 'text') return encoder.encode(value);
  const long = part.kind === 'id' || part.kind === 'amount';
  return long && /^-?\d+$/.test(value) ? halves(BigInt(value)) : value;
}

/** The form in which the schema library takes exact 64-bit values. */
function halves(value: bigint): { low: number; high: number } {
  return { low: Number(BigInt.asIntN(32, value)), high: Number(BigInt.asIntN(32, value >> 32n)) };
}
