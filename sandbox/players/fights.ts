import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { refuse } from '../Refusal';
import type { Goods } from './rewards';
import { giveSpoils } from './spoils';

/**
 * What comes of a battle when the client has played it; answers what it brings, or null when the
 * feature has told the client of the result itself.
 */
type Outcome = (won: boolean) => Goods | null;

interface Fight {
  record: netData.pbFightResult;
  settle: Outcome;
  /** The client plays it. After a lost connection nobody knows whether it has got it. */
  isPlayed: boolean;
}

interface End {
  tell: () => void;
  /** After a lost connection nobody knows whether the client has heard it. */
  isHeard: boolean;
}

interface Fights {
  /** The battle that waits for its settlement. */
  open: Fight | null;
  /** How the last one has ended. */
  end: End | null;
  /** The player has loaded the page anew during the last one, and is yet to hear of its end. */
  isNews: boolean;
  /** The last request for a settlement, for tests. */
  asked: netData.pbQueryFightResult | null;
}

const noFight = 1;

export const fights = new PlayerState<Fights>(() => ({
  open: null,
  end: null,
  isNews: false,
  asked: null,
}));

/**
 * An answer that begins a battle. While another one runs it is refused, and takes nothing; one that was
 * lost on its way ends first.
 */
export function unlessFighting<Rest extends unknown[], Result>(
  answer: (player: Player, ...rest: Rest) => Result,
  refusal: number,
): typeof answer {
  return (player, ...rest) => {
    if (fights.of(player).open?.isPlayed) refuse(refusal);
    endLostFight(player);
    return answer(player, ...rest);
  };
}

/** Has the client play a battle; nothing comes of it before the client asks for the settlement. */
export function sendFight(
  player: Player,
  record: netData.pbFightResult,
  settle: Outcome = () => '',
): void {
  openFight(player, record, settle);
  player.send('7.11', 'pbFightResult', record);
}

/** The same for a battle that goes out in another message. */
export function openFight(
  player: Player,
  record: netData.pbFightResult,
  settle: Outcome = () => '',
): void {
  const open = { record, settle, isPlayed: true };
  Object.assign(fights.of(player), { open, end: null });
}

/** Answers a request for a settlement, with all messages in which the client reads how the battle has ended. */
export function tellEnd(player: Player, tell: () => void): void {
  fights.of(player).end = { tell, isHeard: true };
  tell();
}

/** The client begins anew, and may have lost the battle, or how it has ended. */
export function doubtFight(player: Player): void {
  const { open, end, isNews } = fights.of(player);
  fights.of(player).isNews = false;
  if (open) open.isPlayed = false;
  if (end) end.isHeard = isNews;
  if (isNews) end?.tell();
}

/** A page that was loaded anew knows nothing of the battle: it hears of the end as soon as it is in the game. */
export function leaveFight(player: Player): void {
  const state = fights.of(player);
  if (!state.open) return;
  endLostFight(player);
  state.isNews = true;
}

/** Nobody will ask how it has ended: the player gets what it brings all the same. */
export function endLostFight(player: Player): void {
  if (fights.of(player).open) settleFight(player, { fighttype: 0, Giveup: 0 });
}

/** Whoever leaves a battle has lost it. */
export function settleFight(player: Player, request: netData.pbQueryFightResult): void {
  const state = fights.of(player);
  const fight = state.open;
  state.open = null;
  state.asked = request;
  if (!fight) {
    const { end } = state;
    if (end && !end.isHeard) tellEnd(player, end.tell);
    else player.send('7.13', 'pbQueryFightResultRet', { thecode: noFight });
    return;
  }
  const { insid } = fight.record;
  const win = fight.record.win && request.Giveup === 0;
  const won = fight.settle(win);
  if (won === null) return;
  const answer = { win, insid, ...giveSpoils(player, won) };
  tellEnd(player, () => player.send('7.13', 'pbQueryFightResultRet', answer));
}
