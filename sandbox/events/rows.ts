import { rowsOf } from '../tables';

type Cells = gameTables.mydb_huodongzi_tbl;

/** Something to take or to buy in an event. */
export interface Entry {
  /** From 1 on; entry k has the bit k - 1. */
  number: number;
  /** How often a player can have it, see `limitOf`; 0 where the table does not say it. */
  limit: number;
  /** What it asks for: the first is what must be counted, unless the kind says something else. */
  keys: number[];
  rewards: string;
  row: Cells;
}

/** An event as the tables describe it. */
export interface EventRow {
  id: number;
  name: string;
  /** The client's window, and its page there. */
  window: number;
  kind: number;
  /** When it is open, in days of the calendar. */
  from: number;
  days: number;
  entries: Entry[];
}

const keys = ['关键字1|key1', '关键字2|key2', '关键字3|key3', '关键字4|key4'] as const;

const entryOf = (row: Cells): Entry => ({
  number: Number(row['子条目|subId']),
  limit: Number(row['次数限制|limitNum']) || 0,
  keys: keys.map((key) => Number(row[key])),
  rewards: row['奖励物品（战）|awardItem'].replaceAll(':', '_'),
  row,
});

const entryRows = [...rowsOf('mydb_huodongzi_tbl').values()];

const entriesOf = (event: number) =>
  entryRows.filter((row) => Number(row['主条目|mainId']) === event).map(entryOf);

/** All events, by their ids. */
export const eventRows: ReadonlyMap<number, EventRow> = new Map(
  [...rowsOf('mydb_huodongzhu_tbl_utf8')].map(([id, row]) => [
    id,
    {
      id,
      name: row.活动名称,
      window: Number(row['活动类型|ntype']),
      kind: Number(row.nActivityType),
      from: Number(row['距离开始时间间隔|distanceTime']),
      days: Number(row['持续天数|dureTime']),
      entries: entriesOf(id),
    },
  ]),
);
