/*
 * Tests the chat from the incoming message to the text on the screen, and from the input field to
 * the request that is sent. A bench logs a player in, delivers messages, taps controls and moves
 * time on; the tests then read the drawn labels, the dots, the partners and the sent bodies. One
 * chat manager serves all tests, so what a test leaves behind has to be cleared before the next.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { create, Label, type ProtoBody, RichLabel, type Sprite } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResourceStored } from '#src/game/resource/pattern/resource/stored/ResourceStored';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { PfApi } from '#src/pf/PfApi';
import { fillTable } from '#tests/fillTable';
import { ScreenBench } from '#tests/ScreenBench';
import { readRows } from '#tools/tables/readRows';
import { SysRef } from '../../SysRef';
import { CardFrameManager } from '../card/CardFrameManager';
import { MessageBox } from '../messageBox/MessageBox';
import { GameAction } from '../Others/GameAction';
import { OthersManager } from '../Others/OthersManager';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { ChatChannels } from './ChatChannels';
import { ChatItem } from './ChatItem';
import { heardLine, madeLine, messageOf } from './ChatLine';
import { ChatManager } from './ChatManager';
import { ChatType } from './ChatType';
import { SysMsgItem } from './SysMsgItem';

const { PRIVATE, GUILD, WORLD, SYS_BOX, SYS_BOX_2, CITY } = ChatType;
const [me, ann, bob] = [1, 21, 22];

// The tables are filled once for all tests; the shared hero below needs its row in CARD.
for (const table of [TplType.CHAT_CFG, TplType.CARD]) fillTable(table, ...readRows(table));

const bench = new ScreenBench({
  othersManager: OthersManager,
  cardFrame: CardFrameManager,
  chatManager: ChatManager,
});
/**
 * Both spies stay silent and keep their calls, so tests can check what the player would have been
 * told or asked.
 */
const message = vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});
const question = vi.spyOn(MessageBox, 'showMsg').mockImplementation(() => null as never);
const chat = SysRef.chatManager;
let data: Data;

// Level 30 lets the tests speak in the world channel, which wants 5. The banned word is what the
// speaking test expects to be replaced.
beforeEach(() => {
  data = bench.logIn({ level: 30 });
  data.OnlyId = me;
  data.classes[2] = new Role();
  ResourceStored.bannedWords = ['外挂'];
  message.mockClear();
  question.mockClear();
  chat.closeMe();
  // Partners outlive a login here, so they are removed one by one. The loop runs over a copy,
  // because removal may shorten the list that it reads.
  for (const { dwOnlyId } of [...chat.pmTargets]) chat.checkDelPMTarget(dwOnlyId);
});

/**
 * The fields of the line come last and replace the defaults. Unless told otherwise, ann speaks in
 * the world channel at level 9.
 */
const hear = (line: ProtoBody) =>
  bench.notice('2.9', { btChatType: WORLD, szName: '甲', dwSrcOnlyId: ann, nLev: 9, ...line });

const whisper = (from: number, szChatMsg = '在吗', line: ProtoBody = {}) =>
  hear({ btChatType: PRIVATE, dwSrcOnlyId: from, dwDestOnlyId: me, szChatMsg, ...line });

async function openOn(channel: number): Promise<void> {
  chat.openWithType(channel);
  await bench.opened(chat);
}

/** What can be read in a part of the window, from top to bottom. */
function textsIn(node: Sprite): string[] {
  // A hidden node hides its whole branch, so texts of closed parts are not taken for visible ones.
  if (!node.visible) return [];
  if (node instanceof RichLabel) return [plainOf(node)];
  // Sorting a copy leaves the order of the children alone, which also decides what is drawn on
  // top.
  return [...node.children].sort((a, b) => a.y - b.y).flatMap(textsIn);
}

function plainOf(label: RichLabel): string {
  // What is not a label counts as a picture, so an image smuggled into words shows up in the text.
  return label.elements.map((one) => (one instanceof Label ? one.text : '<picture>')).join('');
}

/**
 * One digit for each of tip0 to tip5: '000010' means that tip4 alone is visible.
 */
const dots = () => {
  const { tip0, tip1, tip2, tip3, tip4, tip5 } = chat.view;
  return [tip0, tip1, tip2, tip3, tip4, tip5].map(({ visible }) => Number(visible)).join('');
};

describe('the words of strangers', () => {
  const label = create(RichLabel);
  const show = (szChatMsg: string) => {
    const line = messageOf({ btChatType: WORLD, dwSrcOnlyId: ann, szChatMsg });
    label.innerHTML = ChatItem.getFmtedMsg(heardLine(line));
    return plainOf(label);
  };

  test.each([
    "<b>粗</b><img src='http://a.b/c.png'>",
    '{~点我|24|~}{i:http://a.b/c.png}{c:ff0000 红}',
    "<span href='81?1'>点我</span>",
    '&lt;p&gt;&amp;&amp;amp;&nbsp;&l',
    "$& $1 $' 'x' \"y\"",
    'Ali:a/nb s:40 c:00ff00 x',
  ])('%s', (words) => {
    // Escaped words must come back letter by letter, even those that contain entities of their
    // own.
    expect(show(StrTools.replaceEscape(words))).toBe(words);
    // Somebody's own client may leave out the entities.
    expect(show(words)).not.toContain('<picture>');
    // No element takes input, so nothing a stranger writes can be tapped as a link.
    expect(label.elements.every(({ input }) => input === 'off')).toBe(true);
  });

  // Direction marks and runs of line breaks shrink to one space, and a letter keeps two of its
  // sixty combining marks. Long words end after 300 characters with an ellipsis. Characters are
  // counted whole: 301 emoji fill 602 code units, yet 300 of them stay unbroken.
  test.each([
    ['turned \u202eexe.gnp\u2066', 'turned exe.gnp '],
    ['一\n\n\n二\u2028三', '一 二 三'],
    [`z${'\u0310'.repeat(60)}a`, 'z\u0310\u0310a'],
    ['长'.repeat(5000), `${'长'.repeat(300)}…`],
    ['😀'.repeat(301), `${'😀'.repeat(300)}…`],
  ])('stay in their place: %.20j', (words, expected) => {
    expect(show(words)).toBe(expected);
  });
});

describe('links', () => {
  // Taps are recorded instead of carried out, which gives the action and its value for comparison.
  const doAction = vi.spyOn(GameAction, 'doAction').mockImplementation(() => true);
  const label = create(RichLabel).on('link', null, ChatItem.linkClick);

  /** The text of a line, and the actions of its links. */
  function follow(line: Parameters<typeof ChatItem.getFmtedMsg>[0]): [string, unknown[]] {
    // Calls of an earlier line would otherwise be counted for this one.
    doAction.mockClear();
    label.innerHTML = ChatItem.getFmtedMsg(line);
    for (const one of label.elements) {
      if (one.input === 'on') one.event('click', { current: one });
    }
    return [plainOf(label), doAction.mock.calls];
  }

  // The same link syntax works in a made line and stays plain text in a heard one. The name of the
  // heard speaker holds a tag, which has to appear as written.
  const made = (szChatMsg: string) => madeLine({ btChatType: WORLD, szChatMsg });
  const heard = (fields: Partial<netData.stCretChat>) =>
    heardLine(messageOf({ btChatType: WORLD, szChatMsg: '', szName: '甲<b>', ...fields }));

  // A row ends with the expected action, or without one if nothing may be tapped; the rest
  // parameter is then an empty list.
  test.each([
    ['words of tables', made('去{~查看|81|123~}'), '去查看', [81, { value: '123' }]],
    ['without a value', made('{~充值|24~}'), '充值', [24, { value: '' }]],
    ['finished markup', made(RTTool.cStr('{~a|24~}', '#fff')), '{~a|24~}'],
    [
      'a floor of the tower',
      heard({ szChatMsg: '1', i64parm1: 31, i32parm1: 5 }),
      '试练塔通关录像分享[甲<b>vs试练塔第5层]点击观看',
      [102, { value: '31' }],
    ],
    [
      'a video',
      heard({ szChatMsg: '险胜{~a|24~}', chatspecialtype: 1, i64parm1: 7, i32parm1: 2 }),
      '险胜{~a|24~},点击观看',
      [101, { value: '7_2' }],
    ],
    ['numbers without a share', heard({ szChatMsg: '早', i32parm1: 5 }), '早'],
    ['a share that nobody knows', heard({ szChatMsg: '__proto__', i32parm1: 5 }), '__proto__'],
  ])('%s', (_name, line, text, ...actions) => {
    const [shown, done] = follow(line);
    expect(shown).toBe(text);
    // A link in several colours may answer once for each piece, so the first call stands for all.
    expect(done.length === 0 ? [] : [done[0]]).toEqual(actions);
  });

  test('a shared hero has one number, however often the line is drawn', () => {
    const sharecardinfo = { cardid: 110104, cardlev: 5 } as netData.pbDisPlayFormationSingle;
    const line = heard({ sharecardinfo });
    const [text, [first]] = follow(line);
    expect(text).toBe('大家看看我这个[赤岩]如何？点击英雄名查看');
    // Making the text takes a new number each time. Equal actions therefore show that the markup
    // was made once and kept with its line.
    expect(follow(line)[1]).toEqual(follow(line)[1]);
    const { value } = (first as [number, { value: string }])[1];
    // The number in the link has to lead back to the hero that was shared.
    expect(ChatItem.displayByChatMsg(Number(value))).toMatchObject({ display: { cardlev: 5 } });
  });
});

describe('channels', () => {
  test('lines are counted where they are not seen', async () => {
    await openOn(WORLD);
    hear({ btChatType: GUILD, szChatMsg: '家族' });
    hear({ szChatMsg: '世界' });
    bench.notice('2.76', { chatmsgs: [{ btChatType: SYS_BOX, szChatMsg: '系统' }] });
    bench.run(600);
    expect(textsIn(chat.view.pMsg).at(-1)).toBe('世界');
    // Three lines came in, but one dot is lit and the total is 1: the world line is on the screen
    // already.
    expect(dots()).toBe('000010');
    expect(RDBinder.getTypeDesc(RDType.CHAT)).toBe('1');
    bench.tap(chat.view.tabType.items[0]!);
    expect(textsIn(chat.view.pMsg)).toEqual(['系统']);
  });

  const markup = RTTool.cStr('家族升级了', '#ff0000');

  // The last value tells whether the line is drawn as the game's own, with its markup at work. A
  // clan line without a name counts as such, a world line without a name does not, and a share
  // never does, even in the system channel.
  test.each<[string, ProtoBody, string, boolean]>([
    ['the game about a player', { btChatType: SYS_BOX }, '家族升级了', true],
    ['the game in a line of the other kind', { btChatType: SYS_BOX_2 }, '家族升级了', true],
    ['the clan about a member', { btChatType: GUILD, szName: '' }, '家族升级了', true],
    ['a member', { btChatType: GUILD }, markup, false],
    ['somebody without a name', { szName: '' }, markup, false],
    [
      'a share where nobody can speak',
      { btChatType: SYS_BOX, szName: '', chatspecialtype: 1 },
      `${markup},点击观看`,
      false,
    ],
  ])('who speaks: %s', async (_name, line, text, official) => {
    // The clan channel refuses a player without a clan, so one is pretended.
    const clan = vi.spyOn(MyLogicData, 'guildName', 'get').mockReturnValue('望川');
    hear({ ...line, szChatMsg: markup });
    await openOn(ChatChannels.channelOf((line.btChatType as number) ?? WORLD));
    const { pMsg, boxMsg } = chat.view;
    // Unused cells may remain as hidden children; the lowest visible one holds the newest line.
    const last = boxMsg.children.filter(({ visible }) => visible).sort((a, b) => b.y - a.y)[0];
    expect([textsIn(pMsg).at(-1), last instanceof SysMsgItem]).toEqual([text, official]);
    clan.mockRestore();
  });

  // Five lines arrive with the same words: one live at time 5, then times 5 and 6 twice from the
  // cache. Two must remain, one for each time.
  test('what is told again after a reconnection is there once', async () => {
    await openOn(WORLD);
    hear({ szChatMsg: '早先', dwSendTime: 5 });
    const chatmsgs = [5, 6].map((dwSendTime) => {
      return { btChatType: WORLD, szName: '甲', dwSrcOnlyId: ann, szChatMsg: '早先', dwSendTime };
    });
    bench.notice('2.76', { chatmsgs });
    bench.notice('2.76', { chatmsgs });
    bench.run(200);
    expect(textsIn(chat.view.pMsg).filter((text) => text === '早先')).toHaveLength(2);
  });

  test.each([
    [CITY, '尚未设置所在地，请前往设置'],
    [GUILD, '当前没有公会，请先加入公会'],
  ])('channel %i wants something of the player', async (channel, text) => {
    await openOn(channel);
    expect(question.mock.calls.map(([words]) => words)).toEqual([text]);
    // The refused channel is not entered: the second tab stays chosen.
    expect(chat.view.tabType.selectedIndex).toBe(1);
  });

  test('thousands of lines leave no more behind than a hundred', async () => {
    await openOn(WORLD);
    // By then nobody waits for what the window has asked.
    bench.run(10_000);
    // Time moves on after every ten lines, so that drawing happens during the flood and not just
    // at its end.
    const flood = (count: number) => {
      for (let i = 1; i <= count; i++) {
        hear({ szChatMsg: `第${i}句` });
        if (i % 10 === 0) bench.run(20);
      }
      bench.run(200);
      return bench.footprint();
    };
    // 150 lines already exceed the hundred that are kept, so the first measure is taken with a
    // full channel. Another 2000 may then add nothing.
    const before = flood(150);
    expect(textsIn(chat.view.pMsg).at(-1)).toBe('第150句');
    expect(flood(2000)).toEqual(before);
    chat.view.pMsg.scrollTo(0);
    // Of 2000 lines the last hundred are left, which begin with 1901.
    expect(textsIn(chat.view.pMsg)[0]).toBe('第1901句');
  });

  test('a player has his newest portrait at all lines', async () => {
    hear({ szChatMsg: '旧', headId: 3, dwSrcOnlyId: bob });
    hear({ szChatMsg: '新', headId: 4, dwSrcOnlyId: bob });
    // The line asked about brings no portrait, so the 4 must come from what is remembered of bob.
    expect(
      chat.getHead(heardLine(messageOf({ btChatType: WORLD, szChatMsg: '', dwSrcOnlyId: bob }))),
    ).toBe(4);
  });
});

describe('private talks', () => {
  test('what is not on the screen is counted for its partner', async () => {
    whisper(ann);
    whisper(bob);
    whisper(bob, '喂');
    // Partners stand in the order of their first line: ann with one, bob with two.
    expect(chat.pmTargets.map(({ unread }) => unread)).toEqual([1, 2]);
    chat.open4PM(bob);
    await bench.opened(chat);
    expect(textsIn(chat.view.pPMMsg)).toEqual(['在吗', '喂']);
    whisper(bob, '来了');
    whisper(ann, '哼');
    bench.run(200);
    expect(textsIn(chat.view.pPMMsg).at(-1)).toBe('来了');
    // Opening bob's talk clears his count, and his next line is read at once. Ann's second line
    // raises hers to 2.
    expect(chat.pmTargets.map(({ unread }) => unread)).toEqual([2, 0]);
    expect(dots()[3]).toBe('1');
    // Removing a partner takes the unread lines along, here both of them, and the dot goes out.
    chat.checkDelPMTarget(ann);
    bench.run(600);
    expect([chat.pmUnread, dots()[3]]).toEqual([0, '0']);
  });

  test('what others say leaves the talk where the player reads', async () => {
    // Thirty lines make the talk long enough to be scrolled away from its end.
    for (let line = 0; line < 30; line++) whisper(bob, `第${line}句`);
    chat.open4PM(bob);
    await bench.opened(chat);
    const { scrollBar } = chat.view.pPMMsg;
    chat.view.pPMMsg.scrollTo(50);
    whisper(ann);
    bench.run(200);
    expect(scrollBar.value).toBe(50);
    // A line of the open talk itself does move the view to the end.
    whisper(bob);
    bench.run(200);
    expect(scrollBar.value).toBe(scrollBar.max);
  });

  test('whom the player speaks to becomes a partner, known by name until he answers', () => {
    // The player's own line names the listener but tells nothing else, so the level starts at 0.
    // The answer brings the rest; its 9 is the default of hear.
    hear({ btChatType: PRIVATE, dwSrcOnlyId: me, dwDestOnlyId: bob, szTargetName: '乙' });
    expect(chat.pmTargets).toMatchObject([{ dwOnlyId: bob, szName: '乙', dwLevel: 0 }]);
    whisper(bob, '嗯', { szName: '乙改', cretSex: 1, headframeid: 2 });
    expect(chat.pmTargets).toMatchObject([{ szName: '乙改', dwLevel: 9, nSex: 1, headframeid: 2 }]);
  });

  test('the one whom the window was opened for can be seen among many', async () => {
    for (let id = 30; id < 40; id++) whisper(id);
    chat.open4PM(39);
    await bench.opened(chat);
    // The tenth partner has a cell only if the list was moved to him.
    expect(chat.view.listPMTargets.cellOf(9)).not.toBeNull();
  });
});

describe('speaking', () => {
  const say = (words: string) => {
    chat.view.inputWords.text = words;
    bench.tap(chat.view.btnSend);
  };

  // The expected texts fit a limit of 100 in which a Chinese character counts double: sixty become
  // fifty. After 97 letters an escaped bracket needs four more, which makes 101, so it is dropped
  // whole.
  test.each([
    ['<b>&', '&lt;b&gt;&amp;'],
    ['卖外挂', '卖*'],
    ['一二三四五'.repeat(12), '一二三四五'.repeat(10)],
    // No half entity is left at the end.
    [`${'a'.repeat(97)}<<`, 'a'.repeat(97)],
  ])('%j', async (words, szChatMsg) => {
    await openOn(WORLD);
    say(words);
    expect(bench.sent).toMatchObject([
      { code: '2.9', body: { btChatType: WORLD, dwSrcOnlyId: me, szChatMsg } },
    ]);
    expect(chat.view.inputWords.text).toBe('');
  });

  test('words go to whom they were meant for, also when the check takes its time', async () => {
    // Holds the callback of the latest check, so the test decides when the answer comes.
    let answer = (_sensitive: boolean) => {};
    const check = vi.spyOn(PfApi.getMe(), 'checkContentSensitive');
    check.mockImplementation((_words, then) => {
      answer = then;
    });
    whisper(ann);
    await openOn(PRIVATE);
    say('只告诉你');
    const first = answer;
    bench.tap(chat.view.btnSend);
    // A second tap during the check starts no other one, so the words cannot go out twice.
    expect(answer).toBe(first);
    bench.tap(chat.view.tabType.items[1]!);
    chat.view.inputWords.text = '大家好';
    answer(false);
    // The partner was fixed when the button was tapped: the words reach ann although the tab has
    // changed, and the new draft stays in the field.
    expect(bench.sent).toMatchObject([{ body: { btChatType: PRIVATE, dwDestOnlyId: ann } }]);
    expect(chat.view.inputWords.text).toBe('大家好');
    say('敏感');
    answer(true);
    // True means sensitive: nothing more is sent, and the words stay in the field to be changed.
    expect(bench.sent).toHaveLength(1);
    expect(message).toHaveBeenCalledWith('聊天内容含有敏感词');
    expect(chat.view.inputWords.text).toBe('敏感');
    check.mockRestore();
  });

  test('a channel wants a level', async () => {
    bench.logIn({ level: 4 });
    await openOn(WORLD);
    const { inputWords, btnSend } = chat.view;
    expect([inputWords.prompt, btnSend.disabled]).toEqual(['角色达到5级后可开启发言功能 ', true]);
    // The second argument asks for the message to the player; private talk is open at level 4.
    expect([chat.checkChannel(WORLD, true), chat.checkChannel(PRIVATE)]).toEqual([false, true]);
    expect(message).toHaveBeenCalledWith('世界聊天5级开启');
    bench.logIn({ level: 5 });
    // The open window has to follow the level at once, and level 5 itself is enough.
    bench.call('masterLevelChange', {});
    expect([inputWords.prompt, btnSend.disabled]).toEqual(['请在此输入内容...', false]);
  });
});
