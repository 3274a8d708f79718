import type { Read } from './tables';
import { privilegesOf } from './vip';
import { worthIn } from './worth';

/** Makes the cells of a column, each from its row. */
type Column = (read: Read) => (row: Record<string, string>) => string | number;

const ingotsForYuan = 10;

/** Columns that players read, where they follow from other tables or from the rest of their rows. */
export const computedColumns: {
  readonly [table: string]: { readonly [column: string]: Column } | undefined;
} = {
  mydb_qiyulibao_tbl: {
    返利比: (read) => {
      const worth = worthIn(read);
      return (row) => {
        const price = ingotsForYuan * Number(row.礼包价格);
        return Math.floor((100 * worth(row.奖励道具!)) / price) - 100;
      };
    },
  },
  mydb_vipconfig_tbl: { 特权描述: privilegesOf as Column },
  mydb_viplibao_tbl: {
    原价: (read) => {
      const worth = worthIn(read);
      return (row) => Math.floor(worth(row.礼包奖励!));
    },
  },
};
