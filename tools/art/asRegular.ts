/**
 * Lets a heavy cut pass for the regular one of its family: browsers make no bold letters from a
 * font that calls itself bold. Takes and changes an unpacked TrueType font.
 */
export function asRegular(font: Buffer): Buffer {
  const style = tableAt(font, 'OS/2');
  font.writeUInt16BE(400, style + 4);
  const selection = font.readUInt16BE(style + 62);
  font.writeUInt16BE((selection & ~0x20) | 0x40, style + 62);
  const head = tableAt(font, 'head');
  font.writeUInt16BE(font.readUInt16BE(head + 44) & ~1, head + 44);
  return font;
}

function tableAt(font: Buffer, tag: string): number {
  const count = font.readUInt16BE(4);
  for (let entry = 12; entry < 12 + count * 16; entry += 16) {
    if (font.toString('latin1', entry, entry + 4) === tag) return font.readUInt32BE(entry + 8);
  }
  throw new Error(`The font has no table "${tag}"`);
}
