/** Stands for a character that GBK lacks. */
const unknown = 0x3f;

const lineEnd = 0x0a;

/**
 * Texts as GBK bytes: one byte for ASCII, two for everything else.
 *
 * Platforms decode GBK but do not encode it, so the encoder's table is read out of the decoder
 * on first use.
 */
class Gbk {
  private readonly decoder = new TextDecoder('gbk');
  private codes: Map<string, number> | null = null;

  /** Number of bytes that a text takes. */
  length(text: string): number {
    let length = 0;
    for (const char of text) length += this.code(char) > 0xff ? 2 : 1;
    return length;
  }

  encode(text: string): Uint8Array<ArrayBuffer> {
    const bytes = new Uint8Array(this.length(text));
    let at = 0;
    for (const char of text) {
      const code = this.code(char);
      if (code > 0xff) bytes[at++] = code >> 8;
      bytes[at++] = code & 0xff;
    }
    return bytes;
  }

  decode(bytes: Uint8Array): string {
    return this.decoder.decode(bytes);
  }

  /** The longest beginning of a text that fits into a number of bytes. */
  cut(text: string, maxBytes: number): string {
    let length = 0;
    let end = 0;
    for (const char of text) {
      length += this.code(char) > 0xff ? 2 : 1;
      if (length > maxBytes) break;
      end += char.length;
    }
    return text.slice(0, end);
  }

  private code(char: string): number {
    const code = char.charCodeAt(0);
    if (code < 0x80) return code;
    this.codes ??= this.readTable();
    return this.codes.get(char) ?? unknown;
  }

  /** Decodes every pair of bytes, one a line, so that those without a character cost no other. */
  private readTable(): Map<string, number> {
    const pairs: number[] = [];
    for (let lead = 0x81; lead <= 0xfe; lead++) {
      for (let trail = 0x40; trail <= 0xfe; trail++) pairs.push((lead << 8) | trail);
    }
    const lines = Uint8Array.from(pairs.flatMap((pair) => [pair >> 8, pair & 0xff, lineEnd]));
    const codes = new Map<string, number>();
    for (const [index, char] of this.decode(lines).split('\n').entries()) {
      if (char.length === 1 && char !== '\ufffd') codes.set(char, pairs[index]!);
    }
    return codes;
  }
}

export const gbk = new Gbk();
