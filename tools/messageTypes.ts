/*
 * Turns the protobuf schemas into one TypeScript declaration text. All schema texts are parsed
 * into a single root first, so a field may name a message from another file; only then are fields
 * resolved and the messages directly inside `netData` printed as interfaces. The closing
 * `Messages` interface maps each name to its type.
 */
import protobuf, { type Field, type Type } from 'protobufjs';
import { amount } from '#src/engine/data/MessageShape';
import { readSchemaFiles } from './schemas';
import { writeTypes } from './writeTypes';

const head = `// Written from resources/protobuf by tools/messageTypes.ts.
declare namespace netData {
  /** A number where it is exact, else the decimal text; 0 stands for none. */
  type Id = number | string;
`;

/** Declares every message of the schema files as the type `netData.<name>`. */
export function writeMessageTypes(): void {
  writeTypes('netData', declareMessages());
}

function declareMessages(): string {
  const schema = new protobuf.Root();
  for (const text of readSchemaFiles().values()) {
    protobuf.parse(text, schema, { keepCase: true });
  }
  const messages = schema.lookup('netData') as protobuf.Namespace;
  const types = messages.nestedArray.filter((one) => one instanceof protobuf.Type);
  const names = types.map(({ name }) => `    ${name}: ${name};\n`).join('');
  return `${head}${types.map(declareMessage).join('')}
  interface Messages {
${names}  }
}
`;
}

function declareMessage(type: Type): string {
  const fields = type.fieldsArray.map((field) => `    ${field.name}: ${typeOf(field)};\n`).join('');
  return `\n  interface ${type.name} {\n${fields}  }\n`;
}

function typeOf(field: Field): string {
  const one = typeOfValue(field);
  // Lists are settled first: a repeated message field becomes `X[]`, without the `| null` of a
  // single one.
  if (field.repeated) return `${one}[]`;
  return field.resolve().resolvedType instanceof protobuf.Type ? `${one} | null` : one;
}

function typeOfValue(field: Field): string {
  const { resolvedType } = field.resolve();
  if (resolvedType) return resolvedType instanceof protobuf.Type ? resolvedType.name : 'number';
  // For 64-bit types such as `int64` the field's name decides: `number` if it matches `amount`,
  // else `Id`, which can also hold decimal text.
  if (/64$/.test(field.type)) return amount.test(field.name) ? 'number' : 'Id';
  if (field.type === 'bytes' || field.type === 'string') return 'string';
  return field.type === 'bool' ? 'boolean' : 'number';
}
