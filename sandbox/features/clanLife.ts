import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { clanHappenings } from '../players/clanHappenings';
import { clans, contribute } from '../players/clans';
import { Resident } from '../players/Resident';
import { tell } from '../players/talk';

/** Milliseconds from one thing that happens in a clan to the next. */
const pause = 45_000;

const talk = [
  '今天的捐献别忘了呀。',
  '首领还剩一口气，谁来补刀？',
  '来新人了，大家多关照。',
  '茶已备好。',
];

const lives = new PlayerState<{ timer: NodeJS.Timeout | null; turn: number }>(() => {
  return { timer: null, turn: 0 };
});

/** Somebody gives, and somebody writes. */
clanHappenings.push((player, clan, turn) => {
  const own = [...clan.members.keys()].filter((one) => one instanceof Resident);
  const speaker = own[turn % own.length];
  if (!speaker) return;
  contribute(speaker, clan, 20);
  tell([player], speaker, { btChatType: ChatType.GUILD, szChatMsg: talk[turn % talk.length]! });
});

function live(player: Player): void {
  const clan = clans.of(player);
  if (!clan) return;
  const turn = lives.of(player).turn++;
  for (const happen of clanHappenings) happen(player, clan, turn);
}

/** What goes on in a clan without its players. */
export default new Feature().onReady((player) => {
  const life = lives.of(player);
  if (life.timer) clearInterval(life.timer);
  life.timer = setInterval(() => live(player), pause).unref();
});
