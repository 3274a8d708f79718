import { readRows } from '#tools/tables/readRows';
import { give } from '../bags';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { changeValue, gold } from './role';

const mainQuest = 1;
const goldItem = 701001;
const notFinished = 2;

interface Quest {
  /** Progress that finishes it. */
  steps: number;
  rewards: (readonly [item: number, count: number])[];
  next: number;
}

const quests = new Map(readQuests());

function* readQuests(): Generator<[number, Quest]> {
  for (const row of readRows('mydb_task_tbl')) {
    const rewards = row
      .奖励物品!.split('|')
      .map((pair) => pair.split('_').map(Number) as [number, number]);
    const steps = Number(row.任务完成条件);
    yield [Number(row.任务id), { steps, rewards, next: Number(row.下个任务id) }];
  }
}

/** The present quest of each player; its id is 0 when all are done. "new" accounts begin the first. */
const states = new PlayerState(({ kind }) =>
  kind === 'new' ? { taskid: 1, insnum: 0 } : { taskid: 2, insnum: 1 },
);

function infos(player: Player) {
  const { taskid, insnum } = states.of(player);
  return { infos: taskid ? [{ tasktype: mainQuest, taskid, insnum }] : [] };
}

/** Whatever a player does here helps with the quest. */
export function advance(player: Player): void {
  const state = states.of(player);
  if (!state.taskid) return;
  state.insnum++;
  player.send('9.2', 'stQuestDoing', infos(player));
}

function finish(player: Player, taskid: number): void {
  const state = states.of(player);
  const quest = quests.get(taskid);
  const done = quest && state.taskid === taskid && state.insnum >= quest.steps;
  const answer = { parm1: mainQuest, parm2: taskid };
  if (!done) {
    player.result('9.4', notFinished, answer);
    return;
  }
  Object.assign(state, { taskid: quest.next, insnum: 0 });
  for (const [item, count] of quest.rewards) {
    if (item === goldItem) changeValue(player, gold, count);
    else give(player, item, count);
  }
  player.send('9.1', 'stTaskSync', infos(player));
  player.result('9.4', 0, answer);
}

/** The main quests. */
export default new Feature()
  .onReady((player) => player.send('9.1', 'stTaskSync', infos(player)))
  .on('9.3', 'stQuestFinish', (player, { taskid }) => finish(player, taskid));
