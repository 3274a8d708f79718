import { Calendar } from '#src/game/bry/render/sysTools/utils/timer/Calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { rechargedToday } from '../players/recharges';
import { giveAndShow } from '../players/rewards';
import { roleValues } from '../players/roleValues';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { serverDay } from '../time/opening';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/** Results of claims. */
const success = 1;
const noTier = 3;
const takenBefore = 4;
const tooLittle = 5;

const rows = [...rowsOf('mydb_meirishouchong_tbl').values()];

/** Tiers that were taken, as bits. */
const logs = new PeriodState(daily, () => ({ taken: 0 }));

/** The first days of a server have rewards of their own, then each day of the week has. */
function tierOf(player: Player, index: number) {
  const day = serverDay(player.server);
  const [type, time] = day > 7 ? [2, Calendar.server.weekday(seconds())] : [1, day - 1];
  return rows.find(
    (row) =>
      Number(row.类型) === type && Number(row.时间要求) === time && Number(row.档位) === index,
  );
}

function take(player: Player, index: number): void {
  const tier = tierOf(player, index) ?? refuse(noTier);
  const log = logs.of(player);
  if (log.taken & (1 << index)) refuse(takenBefore);
  if (rechargedToday(player) < Number(tier.需求元宝)) refuse(tooLittle);
  log.taken |= 1 << index;
  player.result('13.44', success, { parm1: log.taken });
  giveAndShow(player, tier.奖励);
}

roleValues.push((player) => ({ dailychargelog: logs.of(player).taken }));

/** Rewards for what is recharged on one day. */
export default new Feature().on('13.44', 'stGetDailyChargePrize', (player, { index }) =>
  take(player, index),
);
