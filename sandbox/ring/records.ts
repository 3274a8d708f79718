import type { Player } from '../Player';
import { personOf } from '../players/people';
import { type Entry, Records } from '../players/Records';
import type { Draft } from '../protocol/Draft';
import type { Sandbox } from '../Sandbox';
import { attack, type Contender, isRobot, pointsOf, robots } from './contenders';
import type { Series } from './series';

interface Note {
  won: boolean;
  /** Which of the battles were fought. */
  fought: boolean[];
  sides: Draft<netData.pbPlayerInfo>[];
}

const kind = 21;
const mostShown = 20;
const series = new Records<Note>(kind, 300);

export function keepSeries(
  server: Sandbox,
  sides: readonly Contender[],
  { battles, won }: Series,
): void {
  const records = battles.flatMap(({ fightresult }) => fightresult ?? []);
  const fought = battles.map(({ fightresult }) => fightresult !== null);
  series.keep(server, records, { won, fought, sides: sides.map((one) => sideOf(server, one)) });
}

/** The latest series of a player, on either side. */
export function recordsOf(player: Player): Draft<netData.pbLeiTaiFightRecSql> {
  const recs = series.of(player.server, player).slice(0, mostShown).map(recordOf);
  return { onlyid: personOf(player).id, recs };
}

function recordOf({ time, battles, note }: Entry<Note>): Draft<netData.pbLeiTaiFightRec> {
  const ids = battles.map(({ id }) => id);
  const [player1, player2] = note.sides;
  const fightids = attack.map((_, index) => (note.fought[index] ? ids.shift()! : 0));
  return { thetime: time, player1, player2, fightids, win: note.won };
}

/** After the series. */
function sideOf(server: Sandbox, one: Contender): Draft<netData.pbPlayerInfo> {
  const finalpoint = pointsOf(server, one);
  if (isRobot(one)) return { botid: one, finalpoint, lev: Number(robots.get(one)!.等级) };
  const { id: onlyid, name, level: lev, head: headid } = personOf(one);
  return { onlyid, name, lev, headid, finalpoint };
}
