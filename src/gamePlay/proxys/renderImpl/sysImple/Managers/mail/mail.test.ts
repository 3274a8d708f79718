import { beforeEach, describe, expect, test, vi } from 'vitest';
import type { Label } from '#engine';
import mail from '#sandbox/features/mail';
import { sendLetter } from '#sandbox/players/letters';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { day } from '#sandbox/time/zone';
import { parseMarkup } from '#src/engine/display/rich/parseMarkup';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { HeroBench } from '#tests/HeroBench';
import { SysRef } from '../../SysRef';
import { ActEntranManager } from '../funEntrance/ActEntranManager';
import { MessageBox } from '../messageBox/MessageBox';
import { letterText } from './letterText';
import { MailManager } from './MailManager';
import { MailPanel } from './MailPanel';

const bench = new HeroBench({ actEntranceManager: ActEntranManager, mailManager: MailManager }, [
  mail,
]);
const window = SysRef.mailManager;
const letter = MailPanel.getMe();
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const count = vi.spyOn(SysRef.actEntranceManager, 'refreshMailTip').mockImplementation(() => {});

let guest: Guest;

beforeEach(async () => {
  letter.closeMe();
  window.closeMe();
  guest = bench.play(`reader-${Math.random()}`);
  await bench.open(window);
  bench.exchange();
  message.mockClear();
});

const titles = () => window.view.listMail.array!.map((one) => one!.szTitle);

async function read(title: string): Promise<void> {
  bench.tap(window.view.listMail.cellOf(titles().indexOf(title))!);
  bench.exchange();
  await bench.opened(letter);
}

test('the window opens with the first letters, however far down the player was', async () => {
  const mails = Array.from({ length: 40 }, (_, index) => ({ dwMailID: index + 1, keepDay: 99 }));
  bench.notice('8.2', { mails });
  window.view.listMail.scrollTo(30);
  window.closeMe();
  bench.run(300);
  await bench.open(window);
  expect(window.view.listMail.cellOf(0)).not.toBeNull();
});

test('letters that wait come first, then the newest', async () => {
  expect(titles()).toEqual(['初入江湖', '竞技场排名奖励', '上次多谢你', '维护公告']);
  await read('初入江湖');
  expect(titles()).toEqual(['竞技场排名奖励', '上次多谢你', '初入江湖', '维护公告']);
  expect(letter.view.listRwd.array).toMatchObject([{ dwBaseId: 701001, dwCount: 5000 }, {}]);
});

test('items are taken from one letter, which can then be thrown away', async () => {
  await read('初入江湖');
  bench.tap(letter.view.btnGet);
  bench.tap(letter.view.btnGet);
  bench.exchange();
  bench.exchange();
  expect([letter.isOpen, message.mock.lastCall]).toEqual([false, ['附件已领取']]);
  await read('初入江湖');
  expect([letter.view.btnGet.label, letter.view.boxRwd.visible]).toEqual(['删 除', false]);
  bench.tap(letter.view.btnGet);
  bench.exchange();
  bench.exchange();
  expect(titles()).not.toContain('初入江湖');
});

test('all items at once, after a question for the sake of unread letters: the mailbox is empty then', () => {
  const ask = vi.spyOn(MessageBox, 'showMsg').mockReturnValue(MessageBox.prototype);
  bench.tap(window.view.btnGet);
  const [question, then] = ask.mock.lastCall!;
  expect([question, bench.sent]).toEqual([expect.stringContaining('未读的信件'), []]);
  then!(true);
  bench.exchange();
  bench.exchange();
  expect([titles(), window.view.btnGet.disabled, count.mock.lastCall]).toEqual([
    [],
    true,
    [0, false],
  ]);
});

test('read letters are thrown away, but not with items in them', async () => {
  await read('初入江湖');
  letter.closeMe();
  bench.run(300);
  bench.exchange();
  bench.tap(window.view.btnDel);
  expect([message.mock.lastCall, bench.sent]).toEqual([['还有附件未领取,不可删除'], []]);
  await read('初入江湖');
  bench.tap(letter.view.btnGet);
  bench.exchange();
  bench.exchange();
  bench.tap(window.view.btnDel);
  bench.exchange();
  bench.exchange();
  expect([titles(), window.isOpen]).toEqual([['竞技场排名奖励', '上次多谢你'], true]);
});

test.each([
  ['refused', () => bench.notice('2.6', { maincmd: 8, subcmd: 24, code: 4 })],
  ['lost with the connection', () => bench.loseLine()],
])('what was %s can be tried again', async (_name, fail) => {
  const [row] = window.view.listMail.cells;
  bench.tap(row!);
  bench.sent.length = 0;
  fail();
  bench.tap(row!);
  bench.exchange();
  await bench.opened(letter);
  bench.tap(letter.view.btnGet);
  fail();
  bench.tap(letter.view.btnGet);
  expect(bench.sent.filter(({ code }) => code === '8.5')).toHaveLength(2);
});

test('the items of a letter are shown from the first one on', async () => {
  const stItems = Array.from({ length: 9 }, () => ({ dwItemId: 701001, dwItemNum: 5 }));
  const { listRwd } = letter.view;
  for (const dwMailID of [1, 2]) {
    bench.notice('8.7', { MailDetail: { dwMailID, stItems } });
    await bench.opened(letter);
    expect(listRwd.cellOf(0)).not.toBeNull();
    listRwd.scrollTo(8);
  }
});

test('a long title is there whole, and the words stand below it', async () => {
  const szTitle = '三周年庆典参与奖励补发通知'.repeat(3);
  bench.notice('8.2', { mails: [{ dwMailID: 1, szTitle, keepDay: 1, tSendTime: 2e9 }] });
  bench.notice('8.7', { MailDetail: { dwMailID: 1, szTitle } });
  await bench.opened(letter);
  const { labTitle, boxTimes } = letter.view;
  const inList = window.view.listMail.cellOf(0)!.controls.labTitle as Label;
  expect([inList, labTitle].map(({ lines }) => lines.join(''))).toEqual([
    szTitle,
    `【${szTitle}】`,
  ]);
  expect(boxTimes.y).toBeGreaterThan(labTitle.y + labTitle.height);
});

test('a refusal ends what the window was about to do', () => {
  bench.notice('8.2', { mails: [{ dwMailID: 99, boRead: true, keepDay: 7, tSendTime: 2e9 }] });
  bench.tap(window.view.btnDel);
  bench.notice('2.6', { maincmd: 8, subcmd: 24, code: 15 });
  bench.notice('2.6', { maincmd: 8, subcmd: 24, code: 12 });
  expect(window.isOpen).toBe(true);
});

test('new letters are counted until the list comes; those whose time is over leave it', () => {
  window.closeMe();
  sendLetter(guest.player, { title: '甲', text: '' });
  bench.notice('8.4', { newmails: 2 });
  expect(count.mock.lastCall).toEqual([3 + 2, true]);
  const now = Math.floor(MyLogicData.data.serverNow);
  window.openMe();
  bench.notice('8.2', {
    mails: [
      { dwMailID: 1, szTitle: '旧', tSendTime: now - 86_400, keepDay: 1 },
      { dwMailID: 2, szTitle: '新', tSendTime: now, keepDay: 1 },
    ],
  });
  MyLogicData.data.srvSysSec = now + 5;
  bench.run(1100);
  expect(titles()).toEqual(['新']);
});

test('a letter whose time is over does not come back', () => {
  clock.move(day);
  guest.ask('8.1');
  const [[, { mails }]] = guest.heard as [[string, netData.stMailQueryRet]];
  expect(mails.map(({ szTitle }) => szTitle)).toEqual(['初入江湖', '维护公告', '上次多谢你']);
});

test.each([
  ['江湖驿站', '', '公告(40)'],
  ['s1.沈青梧', '来自 沈青梧', '{c:ff0000 s:40 公告}(24)'],
])('a letter of %s', async (szSenderName, writer, text) => {
  bench.notice('8.7', { MailDetail: { szSenderName, szNotice: '{c:ff0000 s:40 公告}' } });
  await bench.opened(letter);
  const [line] = parseMarkup(letter.view.htmlDesc.innerHTML);
  const said = line!.runs.map((run) => run.kind === 'text' && `${run.text}(${run.look.fontSize})`);
  expect([letter.view.labWriter.text, said]).toEqual([writer, [text]]);
});

describe('the words of a letter', () => {
  const shown = (words: string) =>
    parseMarkup(letterText(words, '#000000', 24))
      .map(({ runs }) =>
        runs.map((run) => (run.kind === 'text' ? run.text : `(${run.src})`)).join(''),
      )
      .join('\n');

  test.each([
    ['colours and lines', '薄礼{c:c0522d 一份}{br}请收', '薄礼一份\n请收'],
    ['tags', '<b>粗</b><img src="http://x/y.png">', '<b>粗</b><img src="http://x/y.png">'],
    ['pictures', '见图{i:ui/news/a.png}/n如上', '见图(ui/news/a.png)\n如上'],
    ['names that look like one', '{c:c0522d Ali:ui/a.png}', 'Ali:ui/a.png'],
    ['marks that turn the text around', 'a\u202egnp{br}b', 'a gnp\nb'],
    ['links', '{~点我|81|9001~}', '~点我|81|9001~'],
    ['half marks', "{c:ff0000 红 $& &lt; '", "{c:ff0000 红 $& &lt; '"],
    ['quotes in a colour', "{c:ff'x> 红}", "c:ff'x> 红"],
  ])('show %s as they are', (_name, words, text) => {
    expect(shown(words)).toBe(text);
  });
});
