/*
 * Turns the rows of the pack table into handlers once, when the module is loaded. Rows with a
 * negative id become free packs, the others are given out as sales, and both share the same
 * limits.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { freePacks, quotaPacks, sendQuotaPacks } from '../players/quotaPacks';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { daily, monthly, weekly } from '../time/periods';

const takenBefore = 5;

const rows = [...rowsOf('mydb_xiangoushop_tbl').values()];

/** By the types of the table, which begin with 1. */
const limits = [daily, weekly, monthly].map((period) => new Limit(period));
const limitOf = (row: (typeof rows)[number]) => limits[Number(row.类型) - 1]!;

for (const row of rows) {
  const id = Number(row.充值档位);
  const take = (player: Player) => {
    // The use is counted first, and a refusal here stops the reward from being given. The id tells
    // the packs of one period apart.
    limitOf(row).use(player, Number(row.限购次数), takenBefore, { what: id });
    giveAndShow(player, row.奖励道具);
  };
  if (id < 0) {
    freePacks.set(id, (player) => {
      take(player);
      return {};
    });
  } else {
    sales.give({ id }, (player) => {
      take(player);
      sendQuotaPacks(player);
    });
  }
}

// Reports the uses of each period; index + 1 turns the position back into the type that limitOf
// reads.
quotaPacks.push((player) =>
  limits.flatMap((limit, index) =>
    [...limit.usedBy(player)].map(([nrechargeid, ntimes]) => ({
      nrechargeid,
      ntimes,
      ntype: index + 1,
    })),
  ),
);

/** Packs that can be taken a few times in a day, a week or a month. */
export default new Feature();
