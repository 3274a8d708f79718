import { beforeEach, expect, test, vi } from 'vitest';
import { create, type Label, type ProtoBody, page, RichLabel } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { fillItems } from '#tests/fillItems';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CardFrameManager } from '../card/CardFrameManager';
import { CombatChlgManager } from '../combat/CombatChlgManager';
import { OthersManager } from '../Others/OthersManager';
import { ChatManager } from './ChatManager';
import { NoticeManager } from './NoticeManager';
import { PlayerInterMenu } from './PlayerInterMenu';

const words = (编号: number, 公告文字: string, 公告位置 = 3) => ({
  编号,
  公告位置,
  公告文字,
  deleted: 0,
});

fillItems({ 10: { 物品名称_su8: '肉包' }, 11: { 物品名称_su8: '宝剑' }, 12: { 卡片id: 500 } });
fillTable(TplType.CARD, { 英雄ID: 500, 英雄名称: '赤岩', 星级: 5, 品质: 4 });
fillTable(TplType.MONSTER, { 怪物ID: 1_000_001, 怪物名称: '山贼' });
fillTable(
  TplType.NOTICE,
  words(0, '[1|0]成为尊贵的VIP[5|0]'),
  words(1, '[1|0]得到[4|0]，{去看[4|0]|27}！'),
  words(2, '[2|0]和[2|1]和[9|1]和[99|0]和[5|7]。'),
  words(3, '得到[3|1]'),
  words(4, '得到[8|1]'),
  words(5, '[13|0]和[13|1]'),
  words(6, '[18|0]的[19|0]'),
  words(11, '都有', 1),
  words(12, '飘过', 2),
  words(13, '另一种', 4),
  words(14, '不见', 5),
  words(22, '[1|0]'),
);

const bench = new ScreenBench({
  othersManager: OthersManager,
  cardFrame: CardFrameManager,
  combatChlgManager: CombatChlgManager,
  chatManager: ChatManager,
  noticeManager: NoticeManager,
  playerInter: PlayerInterMenu,
});
const say = vi.spyOn(SysRef.chatManager, 'sendMsg').mockImplementation(() => {});
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const label = create(RichLabel);
let data: Data;

beforeEach(() => {
  data = bench.logIn();
  say.mockClear();
  message.mockClear();
});

/** The text of the last line in the chat, and where its links lead. */
function said(): [string, ...string[]] {
  const targets: string[] = [];
  label.innerHTML = say.mock.lastCall![0].szChatMsg;
  label.on('link', null, (target: string) => targets.push(target));
  for (const one of label.elements) if (one.input === 'on') one.event('click', { current: one });
  label.offAll('link');
  return [label.elements.map((one) => (one as Label).text).join(''), ...targets];
}

const hostile = "<b>[4|0]{x|24}</b>$&'";

test.each<[string, ProtoBody, string, ...string[]]>([
  ['VIP 7', { nID: 0, szSrcName: ['甲VIP'], nParam: [7] }, '甲VIP成为尊贵的VIP7'],
  ['VIP 12', { nID: 0, szSrcName: ['甲'], nParam: [12] }, '甲成为尊贵的SVIP2'],
  [
    'a player, a hero and a link',
    { nID: 1, szSrcName: ['甲'], nParam: [500], onlyids: [7] },
    '甲得到[赤岩]，去看[赤岩]！',
    '81?7',
    expect.stringMatching(/^27\?{"nID":1,/),
    expect.stringMatching(/^27\?{"nID":1,/),
  ],
  ['a hero by his item', { nID: 1, szSrcName: ['甲'], nParam: [12] }, '甲得到[赤岩]，去看[赤岩]！'],
  ['no such hero', { nID: 1, szSrcName: ['甲'], nParam: [501] }, ''],
  [
    'what no table has',
    { nID: 2, nParam: [1_000_001, 5] },
    '山贼和无效的怪物id和无效的法阵ID:5和和。',
  ],
  ['the first number, whatever the place says', { nID: 3, nParam: [10, 11] }, '得到肉包'],
  [
    'items from the place on',
    {
      nID: 4,
      BoardItems: [{ itemid: 11 }, { itemid: 10, itemcount: 1 }, { itemid: 11, itemcount: 3 }],
    },
    '得到肉包\u00a0宝剑x3\u00a0',
  ],
  ['hostile words', { nID: 5, szSrcName: [hostile, '乙'] }, `${hostile}和乙`],
  ['a server and stars', { nID: 6, nParam: [500] }, '[500区]的[5]'],
  [
    'a player of another server',
    { nID: 22, szSrcName: [hostile], onlyids: [7] },
    '<b>[4|0]{x|24}</b>…',
    '82?7',
  ],
])('%s', (_name, notice, text, ...links) => {
  bench.notice('2.28', notice);
  const [shown, ...targets] = said();
  expect(shown).toBe(text);
  if (links.length > 0) expect(targets).toEqual(links);
});

const inMarquee = vi.spyOn(SysRef.noticeManager, 'showMarqueeBannerSys');

test.each([
  ['2.28', { nID: 11 }, [13], 1],
  ['2.28', { nID: 12 }, [], 1],
  ['2.28', { nID: 13 }, [991], 0],
  ['2.28', { nID: 14 }, [], 0],
  ['26.5', { szBuf: '维护' }, [13], 1],
  ['26.5', { szBuf: '维护', byNtTypeByLink: 1 }, [], 1],
  ['26.5', { szBuf: '维护', byNtTypeByLink: 2 }, [13], 0],
])('where %s %o is shown', (code, body, channels, marquees) => {
  inMarquee.mockClear();
  bench.notice(code, body);
  expect(say.mock.calls.map(([{ btChatType }]) => btChatType)).toEqual(channels);
  expect(inMarquee).toHaveBeenCalledTimes(marquees);
});

test('an announcement that the tables lack is told to the operators only', () => {
  const alert = vi.spyOn(page, 'alert').mockImplementation(() => {});
  bench.notice('2.28', { nID: 99 });
  expect(alert).toHaveBeenCalledWith('公告表没查到对应公告，公告id:99');
  expect(say).not.toHaveBeenCalled();
});

/** The texts on the marquee. */
function passing(): string[] {
  const [room] = BRYRender.myTips.children.at(-1)?.children ?? [];
  return (room?.children ?? []).map((line) => (line as RichLabel).innerHTML);
}

test('the marquee brings in one text after the other, and opens again while it closes', async () => {
  const { noticeManager } = SysRef;
  // Lets out what other announcements have brought in.
  bench.run(60_000);
  expect(BRYRender.myTips.numChildren).toBe(0);
  for (const szBuf of ['一二三', '四', '五']) bench.notice('26.5', { szBuf, byNtTypeByLink: 1 });
  bench.run(520);
  expect(passing()).toEqual(['一二三']);
  // 66 pixels of text and a gap of 40, at 180 pixels a second.
  bench.run(620);
  expect(passing()).toEqual(['一二三', '四']);
  await bench.until(() => passing().length === 0);
  bench.run(100);
  expect(BRYRender.myTips.numChildren).toBe(1);
  noticeManager.showMarqueeBannerSys({ nID: -1, szParam1: '六' });
  bench.run(700);
  expect(passing()).toEqual(['六']);
});

test('thousands of announcements do not pass for hours, nor keep the words of operators away', async () => {
  bench.run(60_000);
  bench.notice('2.28', { nID: 12 });
  bench.notice('26.5', { szBuf: '维护', byNtTypeByLink: 1 });
  for (let i = 1; i <= 2000; i++) bench.notice('2.28', { nID: 12 });
  await bench.until(() => passing().includes('维护'));
  bench.run(60_000);
  expect(BRYRender.myTips.numChildren).toBe(0);
});

const simpleinfo = { myname: '乙' };
const duel = {
  attonlyid: 1,
  fightrecord: { attackername: '甲', win: true },
  tardisplayinfo: { simpleinfo },
};

test('a duel is told, kept, and played for the one who challenged', () => {
  const play = vi.spyOn(SysRef.combatChlgManager, 'handleChlgCombat').mockImplementation(() => {});
  data.OnlyId = 1;
  bench.notice('29.22', { ...duel, thecode: 5 });
  expect([SysRef.playerInter.fightInfo.length, say.mock.calls.length]).toEqual([0, 0]);
  bench.notice('29.22', duel);
  expect(said()).toEqual(['甲对乙发起切磋,最终由甲取得胜利!点击观看', '100?0']);
  data.OnlyId = 2;
  bench.notice('29.22', { ...duel, fightrecord: { attackername: '甲' } });
  expect(said()).toEqual(['甲对乙发起切磋,最终由乙取得胜利!点击观看', '100?1']);
  expect(play).toHaveBeenCalledTimes(1);
  for (let later = 0; later < 99; later++) bench.notice('29.22', duel);
  expect(SysRef.playerInter.fightInfo.flatMap((one, place) => (one ? [place] : []))[0]).toBe(1);
});

test('the profile of a player opens a popup, unless there is no such player', () => {
  const show = vi.fn();
  doors.showPlayer = show;
  bench.notice('2.17', { errorcode: 1 });
  bench.notice('2.17', { errorcode: 1, displayInfo: {} });
  expect(message.mock.calls).toEqual([['该玩家不存在'], ['该玩家不存在']]);
  bench.notice('2.17', { displayInfo: { simpleinfo } });
  expect(show.mock.calls).toMatchObject([[{ displayInfo: { simpleinfo } }]]);
});
