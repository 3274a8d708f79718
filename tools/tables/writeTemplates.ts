import { ByteArray } from '#src/engine/data/ByteArray';
import { deflate } from '#src/engine/data/inflate';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Table } from './readTable';

/** Bytes that the number of a shared text takes; shorter texts are cheaper in place. */
const sharedSize = 4;

/** Writes tables as the file that the client's table parser reads. */
export function writeTemplates(tables: Table[]): Uint8Array {
  const file = new ByteArray();
  const texts = repeatedTexts(tables);
  const shared = new Map(texts.map((text, index) => [text, index]));
  if (texts.length > 0) {
    const rows = texts.map((text, index) => [String(index), text]);
    writeTable(file, { name: TplType.SHARED_STR, columns: ['id', 'str'], rows }, new Map());
  }
  for (const table of tables) writeTable(file, table, shared);
  return deflate(file.toUint8Array());
}

function repeatedTexts(tables: Table[]): string[] {
  const counts = new Map<string, number>();
  for (const { rows } of tables) {
    for (const [, ...cells] of rows) {
      for (const cell of cells) {
        if (cell.length > sharedSize) counts.set(cell, (counts.get(cell) ?? 0) + 1);
      }
    }
  }
  return [...counts].filter(([, count]) => count > 1).map(([text]) => text);
}

function writeTable(file: ByteArray, table: Table, shared: Map<string, number>): void {
  file.writeUTF(table.name);
  file.writeInt(table.rows.length);
  file.writeByte(table.columns.length);
  for (const column of table.columns) file.writeUTF(column);
  const record = new ByteArray();
  for (const [id = '', ...cells] of table.rows) {
    record.clear();
    writeText(record, id);
    for (const cell of cells) {
      const index = shared.get(cell);
      if (index === undefined) writeText(record, cell);
      else writeShared(record, index);
    }
    file.writeInt(record.length);
    file.writeBytes(record);
  }
}

function writeText(record: ByteArray, text: string): void {
  record.writeBoolean(false);
  record.writeUTF(text);
}

function writeShared(record: ByteArray, index: number): void {
  record.writeBoolean(true);
  record.writeInt(index);
}
