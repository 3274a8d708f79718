/*
 * Builds template files in memory, in the byte layout that the parser expects, and checks what the
 * tables answer afterwards. The write helpers lay out cells, records and tables; parse deflates
 * the result and hands it to the one parser, which fills the static stores of TplBase. Nothing
 * empties those stores between tests, so a test that needs a fresh table gives it a name of its
 * own.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ByteArray, deflate } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import { TplBase } from './TplBase';
import { TplParser } from './TplParser';
import { TplTable } from './TplTable';

/** A cell is a text, or the number of a shared one. */
type Cell = string | number;

/**
 * The flag comes first and tells the reader which form follows: true for the number of a shared
 * text, false for the text itself.
 */
function writeCell(file: ByteArray, cell: Cell): void {
  file.writeBoolean(typeof cell === 'number');
  if (typeof cell === 'number') file.writeInt(cell);
  else file.writeUTF(cell);
}

/**
 * A table is its name, the number of records, the number of columns in one byte and the column
 * names, then the records.
 */
function writeTable(file: ByteArray, name: string, columns: string[], rows: Cell[][]): void {
  file.writeUTF(name);
  file.writeInt(rows.length);
  file.writeByte(columns.length);
  for (const column of columns) file.writeUTF(column);
  for (const row of rows) {
    const record = new ByteArray();
    for (const cell of row) writeCell(record, cell);
    // Bytes behind the last cell belong to the record and are passed over.
    record.writeInt(-1);
    // The length stands ahead of the cells so that the parser can step over them after reading the
    // id.
    file.writeInt(record.length);
    file.writeBytes(record);
  }
}

function parse(write: (file: ByteArray) => void): void {
  const file = new ByteArray();
  write(file);
  TplParser.getIns().parse(deflate(file.toUint8Array()));
}

/**
 * A text's place in the list is its number, starting at 0. This table must precede those whose ids
 * are shared texts, as ids are looked up during parsing.
 */
function writeShared(file: ByteArray, ...texts: string[]): void {
  const rows = texts.map((text, index) => [String(index), text]);
  writeTable(file, 'mydb_sharedStr_internaltbl', ['id', 'str'], rows);
}

afterEach(() => vi.restoreAllMocks());

test('a file of documents and tables, with shared, repeated and unordered ids', () => {
  parse((file) => {
    file.writeUTF('notes');
    // The number counts bytes, not characters: 14 for the markup and 3 for the one Chinese
    // character in UTF-8.
    file.writeInt(17);
    file.writeUTFBytes('<a><b>乙</b></a>');
    writeShared(file, 'abc', '共用');
    // Both columns named text resolve to the first of them, so 'x' shows up nowhere. The id 0 is a
    // shared number and stands for 'abc'.
    writeTable(
      file,
      'mydb_first_tbl',
      ['id', 'text', 'text'],
      [
        ['10', 'ten', 'x'],
        ['9', 1, 'x'],
        [0, 'shared id', 'x'],
        ['2', 'two', 'x'],
        ['9', 'later', 'x'],
      ],
    );
    writeTable(file, 'mydb_empty_tbl', ['id', 'a'], []);
  });

  expect(TplBase.templates.notes).toMatchObject({ name: 'a', children: [{ text: '乙' }] });
  const table = TplTable.getTbl('mydb_first_tbl');
  // Object keys that are whole numbers come first and rising, whatever the file order; 'abc'
  // follows them.
  expect(table.getTplInfo(0, null, true).list.map((record) => record.id)).toEqual([
    '2',
    '9',
    '10',
    'abc',
  ]);
  expect(table.getTplInfo('9')).toEqual({ id: '9', text: 'later' });
  // Number and text lead to the same key, and the record is kept after its first decoding, so both
  // calls give the same object.
  expect(table.getTplInfo(9)).toBe(table.getTplInfo('9'));
  expect(TplTable.getTbl('mydb_empty_tbl').getTplUnits()).toEqual([]);
});

test('every file has its own shared texts, whenever its records are read', () => {
  for (const file of ['first', 'second', 'third']) {
    parse((bytes) => {
      writeShared(bytes, `text of the ${file}`);
      writeTable(bytes, `mydb_${file}_file_tbl`, ['id', 'text'], [['1', 0]]);
    });
  }
  // Reading in another order than loading shows that a shared text is found by the bytes of its
  // table, not by which file came last.
  const texts = ['third', 'first', 'second'].map(
    (file) => TplTable.getTbl(`mydb_${file}_file_tbl`).getTplInfo(1)?.text,
  );
  expect(texts).toEqual(['text of the third', 'text of the first', 'text of the second']);
});

test('a decoder gets all rows of an id once, in file order', () => {
  const decode = vi.fn((rows: string[][]) => ({
    [rows[0]![0]!]: { steps: rows.map((r) => r[1]) },
  }));
  class StepsTpl extends TplBase {
    override getCustome(data: string[][]): Record<string, object> {
      return decode(data);
    }
  }
  TplBase.registerTpl('mydb_steps_tbl', StepsTpl);
  parse((file) => {
    writeShared(file, 'b');
    writeTable(
      file,
      'mydb_steps_tbl',
      ['id', 'step'],
      [
        ['7', 'a'],
        ['8', 'z'],
        ['7', 0],
        ['7', 'c'],
      ],
    );
  });
  const table = TplTable.getTbl<{ steps: string[] }>('mydb_steps_tbl');
  // The second row of id 7 holds the shared number 0, which reads as 'b'; the row of id 8 between
  // them is left out.
  expect(table.getTplInfo(7)).toEqual({ steps: ['a', 'b', 'c'] });
  table.getTplInfo('7');
  expect(decode).toHaveBeenCalledTimes(1);
  expect(() => TplBase.registerTpl('mydb_steps_tbl', TplBase)).toThrow(
    '模板表注册重复， 名称：mydb_steps_tbl',
  );
});

test('filters compare loosely, and a missing field equals only a wanted nothing', () => {
  parse((file) => {
    writeTable(
      file,
      'mydb_kinds_tbl',
      ['id', 'kind'],
      [
        ['1', '3'],
        ['2', '03'],
        ['3', 'x'],
        ['4', ''],
      ],
    );
  });
  const ids = (filter: Record<string, unknown>) =>
    TplTable.getTbl('mydb_kinds_tbl')
      .getTplUnits(filter)
      .map((record) => record.id);
  // Against a number the texts are converted, so '3' and '03' both match; two texts must be the
  // same, which leaves only '3' below.
  expect(ids({ kind: 3 })).toEqual(['1', '2']);
  expect(ids({ kind: '3' })).toEqual(['1']);
  // The empty text converts to 0, while 'x' becomes NaN and equals nothing.
  expect(ids({ kind: 0 })).toEqual(['4']);
  // A field that no record has is undefined, which loosely equals null but not 0.
  expect(ids({ other: null })).toHaveLength(4);
  expect(ids({ other: 0 })).toEqual([]);
});

test('what is missing is logged and answered with nothing, each time', () => {
  const log = vi.spyOn(Logger.getMe(), 'log').mockImplementation(() => {});
  parse((file) => writeTable(file, 'mydb_one_tbl', ['id'], [['1']]));
  const table = TplTable.getTbl('mydb_one_tbl');
  // A failed look-up keeps no record, so the second one goes the whole way again and logs both
  // lines again.
  for (let time = 0; time < 2; time++) expect(table.getTplInfo(5)).toBeNull();
  expect(TplTable.getTbl('mydb_none_tbl').getTplInfo(1)).toBeNull();
  expect(TplTable.getTbl('mydb_none_tbl').getTplUnits()).toEqual([]);
  const lines = log.mock.calls.map(([message, level]) => `${level} ${message}`);
  const missing = [
    'FATAL mydb_one_tbl template unit is not exist! id:5',
    'INFO mydb_one_tbl unit is not exist, id:5',
  ];
  expect(lines).toEqual([
    ...missing,
    ...missing,
    'FATAL error, mydb_none_tbl template is not exist',
    'FATAL mydb_none_tbl  template is not exist!',
  ]);
});

test('a file that breaks off keeps the tables before the break', () => {
  const broken = (write: (file: ByteArray) => void) => () =>
    parse((file) => {
      writeTable(file, 'mydb_whole_tbl', ['id'], [['1']]);
      write(file);
    });
  // The record still claims its full length, so its end lies one byte behind the end of the file.
  const cut = broken((file) => {
    writeTable(file, 'mydb_cut_tbl', ['id'], [['1']]);
    file.length -= 1;
  });
  const backwards = broken((file) => {
    writeTable(file, 'mydb_cut_tbl', ['id'], []);
    // The number of its records, then the first, which leads back to itself.
    file.position -= 1 + 2 + 2 + 4;
    file.writeInt(0x7fff_ffff);
    file.position = file.length;
    // Once these four bytes are read, going back by 4 leads to the same length again, and the huge
    // record count would repeat that about two billion times.
    file.writeInt(-4);
    writeCell(file, '1');
  });
  const endless = broken((file) => {
    file.writeUTF('notes');
    // The name takes 2 + 5 bytes and this number 4, so 11 bytes back is the start of the section,
    // which would then be read without end.
    file.writeInt(-11);
  });
  // The id itself is a shared number without a text, so this fails while the table is being
  // indexed, not at a later look-up.
  const unknownText = broken((file) => writeTable(file, 'mydb_bad_tbl', ['id'], [[99]]));
  vi.spyOn(Logger.getMe(), 'log').mockImplementation(() => {});
  expect(cut).toThrow();
  expect(backwards).toThrow();
  expect(endless).toThrow();
  expect(unknownText).toThrow();
  expect(TplBase.templates).toHaveProperty('mydb_whole_tbl');
  // A table is stored only after its last record is indexed, so a break inside it leaves no trace
  // of it.
  expect(TplBase.templates).not.toHaveProperty('mydb_cut_tbl');
});

test('a random name takes its second part from the marks of the sex', () => {
  parse((file) => {
    const columns = ['id', '字库标志', '字库内容_su8'];
    const rows = ['1', '2', '3', '4'].map((mark) => [mark, mark, `<${mark}>`]);
    writeTable(file, 'mydb_playername_tbl_utf8', columns, rows);
  });
  const names = (sex: number, random: number) => {
    vi.spyOn(Math, 'random').mockReturnValue(random);
    const role = { sex, szName: '' };
    TplParser.getIns().getRandomRoleName(role);
    return role.szName;
  };
  // Sex 1 draws from marks 2 and 4, sex 0 from 3 and 4. With two candidates 0 picks index 0, and
  // 0.99 gives floor(1.98) = 1, the text of mark 4.
  expect([names(1, 0), names(1, 0.99), names(0, 0), names(0, 0.99)]).toEqual([
    '<1><2>',
    '<1><4>',
    '<1><3>',
    '<1><4>',
  ]);
});
