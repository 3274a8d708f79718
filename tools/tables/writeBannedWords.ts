import { ByteArray } from '#src/engine/data/ByteArray';
import { deflate } from '#src/engine/data/inflate';

/** Writes a list of words, one a line, as the client reads it; line ends count. */
export function writeBannedWords(words: string): Uint8Array {
  const file = new ByteArray();
  const bytes = new TextEncoder().encode(words.replaceAll('\n', '\r\n'));
  file.writeUTF('bannedWords');
  file.writeInt(bytes.length);
  file.writeBytes(bytes);
  return deflate(file.toUint8Array());
}
