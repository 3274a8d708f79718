import { ownOf } from '../ownOf';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { nameOf } from './people';
import { Resident } from './Resident';
import { hears } from './relations';
import { type Goods, sumOf } from './rewards';

/** A letter in a player's mail. */
export interface Letter {
  id: number;
  from: string;
  title: string;
  text: string;
  /** What is still in it. */
  goods: Goods;
  read: boolean;
  /** In seconds. */
  time: number;
  /** Days until it is thrown away. */
  days: number;
}

type Draft = Pick<Letter, 'title' | 'text'> & Partial<Letter>;

const minute = 60;
const hour = 60 * minute;
const system = '江湖驿站';

const welcome: Draft = {
  title: '初入江湖',
  text: '少侠有礼了。{br}{br}{c:c0522d 薄礼一份}，聊作盘缠。江湖路远，愿你遇见的都是好人。',
  goods: '701001_5000|201001_2',
};

/** What lies in the mail at the beginning, with the age of each. */
const first: readonly (Draft & { age: number })[] = [
  { ...welcome, age: 2 * minute },
  {
    age: 3 * hour,
    title: '竞技场排名奖励',
    text: '你在昨日的竞技场中名列{c:c0522d 第12名}，奖励随信附上，请查收。',
    goods: '701002_50|701001_20000|201002_3',
    days: 1,
  },
  {
    age: 26 * hour,
    title: '维护公告',
    text: '本周四清晨{c:c0522d 5点至7点}停机维护，届时请各位少侠暂歇。',
    read: true,
  },
  {
    age: 50 * hour,
    from: 's1.沈青梧',
    title: '上次多谢你',
    text: '多亏你帮忙，山寨才能拿下。\n改日请你喝酒！',
  },
];

/** A gift that does not fit into one row. */
const splendid: Draft & { age: number } = {
  age: 20 * minute,
  title: '江湖盛典大礼',
  text: '盛典已毕，诸位少侠的{c:c0522d 大礼}在此。',
  goods: '701001_99999|701002_500|201001_20|201002_8|201004_10|203002_30|204002_5',
};

export const mailboxes = new PlayerState<{ letters: Map<number, Letter>; lastId: number }>(
  ({ kind }) => {
    const drafts = ownOf({ new: first.slice(0, 1), rich: [...first, splendid] }, kind) ?? first;
    const letters = drafts.map(({ age, ...draft }, index) =>
      write(index + 1, { ...draft, time: seconds() - age }),
    );
    return {
      letters: new Map(letters.map((letter) => [letter.id, letter])),
      lastId: letters.length,
    };
  },
);

/** Puts a letter into a player's mail, and tells the client. That of a blocked writer is lost. */
export function sendLetter(player: Player, draft: Draft, writer?: Player): void {
  if (writer && !hears(player, writer)) return;
  const mailbox = mailboxes.of(player);
  const id = ++mailbox.lastId;
  mailbox.letters.set(id, write(id, writer ? { ...draft, from: nameOf(writer) } : draft));
  player.send('8.4', 'stMailGetNewMail', { newmails: 1 });
}

/** Tells players of their places in a contest, with what these bring. */
export function rewardPlace(
  player: Player,
  { title, contest, place, goods }: { title: string; contest: string; place: number; goods: Goods },
): void {
  const text = `你在${contest}中名列{c:c0522d 第${place}名}，奖励随信附上，请查收。`;
  if (!(player instanceof Resident)) sendLetter(player, { title, text, goods });
}

function write(id: number, draft: Draft): Letter {
  const plain = { from: system, read: false, time: seconds(), days: 7 };
  return { ...plain, ...draft, goods: sumOf(draft.goods ?? ''), id };
}
