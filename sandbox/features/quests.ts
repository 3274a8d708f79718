import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { deedListeners, doneOf } from '../players/deeds';
import { give } from '../players/rewards';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

const mainQuest = 1;

/** Results of a request for a reward. */
const unknownQuest = 1;
const notFinished = 2;

const quests = rowsOf('mydb_task_tbl');

/** The quest with which everybody begins who is not new to the game. */
const questOfOthers = 11;

/** The present quest of each player; 0 when all are done. */
const current = new PlayerState(({ kind }) => ({ taskid: kind === 'new' ? 1 : questOfOthers }));

function infos(player: Player) {
  const { taskid } = current.of(player);
  const insnum = doneOf(player, Number(quests.get(taskid)?.额外参数1));
  return { infos: taskid ? [{ tasktype: mainQuest, taskid, insnum }] : [] };
}

function finish(player: Player, taskid: number): void {
  const quest = quests.get(taskid);
  if (!quest || current.of(player).taskid !== taskid) refuse(unknownQuest);
  const done = doneOf(player, Number(quest.额外参数1)) >= Number(quest.任务完成条件);
  const answer = { parm1: mainQuest, parm2: taskid };
  if (!done) refuse(notFinished, answer);
  current.of(player).taskid = Number(quest.下个任务id);
  give(player, quest.奖励物品);
  player.send('9.1', 'stTaskSync', infos(player));
  player.result('9.4', 0, answer);
}

deedListeners.push((player) => player.send('9.2', 'stQuestDoing', infos(player)));

/** The main quests. */
export default new Feature()
  // Before those who tell what the player has done.
  .onReady((player) => player.send('9.1', 'stTaskSync', infos(player)), 'items')
  .on('9.3', 'stQuestFinish', (player, { taskid }) => finish(player, taskid), '9.4');
