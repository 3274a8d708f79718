/*
 * Shows players their letters and lets them read, empty and throw them away. Each request gets the
 * mailbox through lettersOf, which first drops the letters whose days are over, so a late request
 * for one of them is refused as unknown. A letter's goods are a string, and an empty one means
 * that there is nothing to take, or nothing any more.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { type Letter, mailboxes } from '../players/letters';
import { giveAndShow, goodsOf, sumOf } from '../players/rewards';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';

/** The code under which the client hears of all results. */
const results = '8.24';

const day = 86_400;

const unknownLetter = 2;
const noLetters = 7;
const taken = 12;
const nothingRead = 15;
const nothingToTake = 16;
const notTaken = 17;
const thrownAway = 18;

/** Without those whose time is over. */
function lettersOf(player: Player): Map<number, Letter> {
  const { letters } = mailboxes.of(player);
  for (const { id, time, days } of letters.values()) {
    // A letter of 7 days goes once more than 604,800 seconds have passed since its time. Deleting
    // the current entry while going through a Map is allowed and skips none of the others.
    if (time + days * day < seconds()) letters.delete(id);
  }
  return letters;
}

function sendList(player: Player): void {
  const mails = [...lettersOf(player).values()].map((letter) => ({
    dwMailID: letter.id,
    szSenderName: letter.from,
    szTitle: letter.title,
    boRead: letter.read,
    boAccessory: letter.goods !== '',
    tSendTime: letter.time,
    keepDay: letter.days,
  }));
  player.send('8.2', 'stMailQueryRet', { mails });
}

function letterOf(player: Player, id: number): Letter {
  return lettersOf(player).get(id) ?? refuse(unknownLetter);
}

function read(player: Player, { dwMailID }: netData.stMailQueryDetail): void {
  const letter = letterOf(player, dwMailID);
  letter.read = true;
  const stItems = goodsOf(letter.goods).map(({ itemid, itemcount }) => {
    return { dwItemId: itemid, dwItemNum: itemcount };
  });
  player.send('8.7', 'stMailQueryDetailRet', {
    MailDetail: {
      dwMailID,
      szSenderName: letter.from,
      szTitle: letter.title,
      szNotice: letter.text,
      tSendTime: letter.time,
      keepDay: letter.days,
      boRead: true,
      stItems,
    },
  });
}

function take(player: Player, { dwMailID }: netData.stMailGetItem): void {
  const letter = letterOf(player, dwMailID);
  if (!letter.goods) refuse(nothingToTake);
  giveAndShow(player, letter.goods);
  // The letter stays in the box, but a second request now ends in nothingToTake, and throwAway
  // accepts the letter from here on.
  letter.goods = '';
  player.result(results, taken);
}

function takeAll(player: Player): void {
  const letters = lettersOf(player);
  if (letters.size === 0) refuse(noLetters);
  const goods = sumOf(...[...letters.values()].map((letter) => letter.goods));
  // All letters go, also unread ones and those without goods, which is why the goods are added up
  // first.
  letters.clear();
  if (goods) giveAndShow(player, goods);
  player.result(results, taken);
}

function throwAway(player: Player, { dwMailID }: netData.stMailDeleteMail): void {
  // Goods have to be taken first, so that they are not lost with the letter.
  if (letterOf(player, dwMailID).goods) refuse(notTaken);
  lettersOf(player).delete(dwMailID);
  player.result(results, thrownAway);
}

function throwReadAway(player: Player): void {
  const letters = lettersOf(player);
  // Only letters that were read and have nothing left in them go; unread ones stay even when they
  // hold no goods.
  const old = [...letters.values()].filter((letter) => letter.read && !letter.goods);
  if (old.length === 0) refuse(nothingRead);
  for (const { id } of old) letters.delete(id);
  player.result(results, thrownAway);
}

/** The mail. */
export default new Feature()
  .onReady(sendList)
  .on('8.1', null, sendList)
  .on('8.3', 'stMailQueryDetail', read, results)
  .on('8.5', 'stMailGetItem', take, results)
  .on('8.6', 'stMailDeleteMail', throwAway, results)
  .on('8.10', 'stCleanMails', takeAll, results)
  .on('8.22', 'stDelReadMailReq', throwReadAway, results);
