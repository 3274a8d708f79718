import { ChatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/chat/ChatType';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { clans } from '../players/clans';
import { heroesOf } from '../players/heroes';
import { findPlayer, idOf, nameOf, profileOf, shownHero } from '../players/people';
import { hallBattles } from '../players/Records';
import { Resident } from '../players/Resident';
import { hears } from '../players/relations';
import { residents } from '../players/residents';
import { inGold, pay } from '../players/rewards';
import { hearersOf, type Line, lineOf, tell } from '../players/talk';
import { showTowerBattle } from '../players/towerBattles';
import { level, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Results of chat lines. */
const levelTooLow = 1;
const notThere = 3;
const tooPoor = 4;
const noClan = 5;
const noChannel = 6;

const open: readonly number[] = [
  ChatType.PRIVATE,
  ChatType.GUILD,
  ChatType.WORLD,
  ChatType.CITY,
  ChatType.CS,
];

const rules = rowsOf('mydb_Config_Chat_tbl');

/** Milliseconds until somebody answers, and from one thing to talk about to the next. */
const thinking = 1500;
const pause = 25_000;

const answers = [
  '少侠说得在理！',
  '哈哈，我也这么想 😄',
  '改天一起去秘境之塔吧？',
  '刚才在打铁，你说什么？',
  '江湖路远，且行且珍惜。',
];

const heroShare = (speaker: Player): Line => ({
  sharecardinfo: shownHero(speaker, heroesOf(speaker)[0]!),
});

const videoShare = (speaker: Player): Line => {
  const [battle] = hallBattles(speaker.server);
  if (!battle) return { szChatMsg: '今天的竞技场真热闹' };
  const { id: i64parm1, kind: i32parm1 } = battle;
  return { szChatMsg: '这一场打得精彩', chatspecialtype: 1, i64parm1, i32parm1 };
};

/** A floor of the tower that the speaker has cleared. */
const towerShare = (speaker: Player): Line => {
  const battle = showTowerBattle(speaker);
  if (!battle) return { szChatMsg: '秘境之塔真难爬' };
  return { szChatMsg: '1', i64parm1: battle.fightid, i32parm1: battle.floor };
};

/** What the residents say of their own accord, one after the other. */
const chatter: readonly ((speaker: Player) => Line)[] = [
  () => ({ szChatMsg: '有人一起组队刷冒险吗？就差一个前排了！' }),
  heroShare,
  () => ({ szChatMsg: '求一把好剑，金币管够 💰' }),
  towerShare,
  () => ({ szChatMsg: '今晚家族首领谁来？', btChatType: ChatType.GUILD }),
  videoShare,
];

interface Talk {
  /** When the player first came, in seconds. */
  since: number;
  /** How often somebody has answered the player, and how often somebody has begun to talk. */
  answered: number;
  begun: number;
  timer: NodeJS.Timeout | null;
}

const talks = new PlayerState<Talk>(() => {
  return { since: seconds(), answered: 0, begun: 0, timer: null };
});

function speak(player: Player, { btChatType, szChatMsg, dwDestOnlyId, ...line }: Line): void {
  const channel = Number(btChatType);
  if (!open.includes(channel)) refuse(noChannel);
  const rule = rules.get(channel)!;
  if (wealthOf(player, level) < Number(rule.聊天需要等级)) refuse(levelTooLow);
  const partner =
    channel === ChatType.PRIVATE ? findPlayer(player.server, dwDestOnlyId ?? 0) : undefined;
  if (channel === ChatType.PRIVATE && !partner?.isPresent) refuse(notThere);
  if (rule.聊天需要金币 !== '0') pay(player, inGold(Number(rule.聊天需要金币)), tooPoor);
  const { i64parm1, i32parm1 } = line;
  const said = { btChatType, szChatMsg, i64parm1, i32parm1, dwDestOnlyId };
  tell(listenersOf(player, channel, partner), player, {
    ...said,
    szTargetName: partner && nameOf(partner),
  });
  answer(player, partner, channel);
}

/** Two who talk privately hear nobody else. */
function listenersOf(player: Player, channel: number, partner?: Player): readonly Player[] {
  if (partner) return [player, ...player.server.online.filter((one) => one === partner)];
  return hearersOf(player, channel) ?? refuse(noClan);
}

/** The partner, or any resident, has something to say to that. */
function answer(player: Player, partner: Player | undefined, channel: number): void {
  const talk = talks.of(player);
  const speaker = partner ?? turnOf(player, talk.answered, channel);
  if (!(speaker instanceof Resident)) return;
  const szChatMsg = answers[talk.answered++ % answers.length]!;
  const to = partner && { dwDestOnlyId: idOf(player), szTargetName: nameOf(player) };
  const reply = () => tell([player], speaker, { btChatType: channel, szChatMsg, ...to });
  setTimeout(reply, thinking).unref();
}

/** The residents speak by turns, in the clan's channel its own. */
function turnOf(
  player: Player,
  turn: number,
  channel: number = ChatType.WORLD,
): Resident | undefined {
  const all = residents.of(player.server);
  const clan = clans.of(player);
  const present = channel === ChatType.GUILD ? all.filter((one) => clan?.members.has(one)) : all;
  return present[turn % present.length];
}

/** What was said before, and then something now and again. */
function greet(player: Player): void {
  const [first, second, third] = residents.of(player.server) as [Resident, Resident, Resident];
  const to = { dwDestOnlyId: idOf(player), szTargetName: nameOf(player) };
  const inClan = clans.of(player) !== null;
  const said: [speaker: Player, btChatType: number, szChatMsg: string][] = [
    [first, ChatType.WORLD, '早啊各位，今天的签到奖励不错。'],
    [second, ChatType.WORLD, '铁匠铺开张，打造九折！'],
    [third, ChatType.GUILD, '新人报到，请多关照～'],
    [first, ChatType.PRIVATE, '你好呀，要不要加个好友？'],
  ];
  const lines = said
    .filter(
      ([speaker, channel]) => hears(player, speaker) && (inClan || channel !== ChatType.GUILD),
    )
    .map(([speaker, btChatType, szChatMsg]) => {
      return lineOf(speaker, { btChatType, szChatMsg, ...(btChatType === ChatType.PRIVATE && to) });
    });
  const talk = talks.of(player);
  const chatmsgs = [
    ...lines,
    ...(inClan ? [{ btChatType: ChatType.GUILD, szChatMsg: '家族等级提升到了5级。' }] : []),
    { btChatType: ChatType.SYS_BOX, szChatMsg: '欢迎来到江湖，请文明发言，谨防上当受骗。' },
  ].map((line) => ({ ...line, dwSendTime: talk.since }));
  player.send('2.76', 'pbSendChatCacheToPlayer', { chatmsgs });
  if (talk.timer) clearInterval(talk.timer);
  talk.timer = setInterval(() => chat(player), pause).unref();
}

function chat(player: Player): void {
  const talk = talks.of(player);
  const speaker = turnOf(player, talk.begun)!;
  const topic = chatter[talk.begun++ % chatter.length]!;
  tell([player], speaker, { btChatType: ChatType.WORLD, ...topic(speaker) });
}

/**
 * Sends what a player's client seldom gets. `/notice?username=t1&id=1&n=12` is an announcement about
 * a number or a hero, `&text=...` one of the operators, and `&flood=500` brings as many lines of the
 * world's channel a second, for ten seconds.
 */
function announce({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  if (!player.session) return 'This account is not in the game.';
  const [speaker] = residents.of(sandbox) as [Resident];
  const text = query.get('text');
  const flood = Math.min(Number(query.get('flood')), mostLines);
  if (flood) pour(player, speaker, flood);
  else if (text) player.send('26.5', 'stSendNoticeMsgToPlayer', { szBuf: text });
  else {
    player.send('2.28', 'stChatNotice', {
      nID: Number(query.get('id')),
      szSrcName: [nameOf(speaker)],
      onlyids: [idOf(speaker)],
      nParam: [Number(query.get('n') ?? heroesOf(speaker)[0]!.cardid)],
      BoardItems: [{ itemid: 201014, itemcount: 2 }],
    });
  }
  return 'Sent.';
}

/** So many lines a second are more than any client can show. */
const mostLines = 5000;

function pour(player: Player, speaker: Player, lines: number): void {
  const step = 50;
  let count = 0;
  const timer = setInterval(() => {
    for (let i = 0; i < (lines * step) / 1000; i++) {
      const szChatMsg = `第${++count}句：刷屏刷屏，热闹热闹！`;
      tell([player], speaker, { btChatType: ChatType.WORLD, szChatMsg });
    }
    if (count >= lines * 10) clearInterval(timer);
  }, step).unref();
}

/** The chat, with residents who talk, and the profiles of all whom one can meet there. */
export default new Feature()
  .onReady(greet)
  .on('2.9', 'stCretChat', speak)
  .on('2.16', 'stQueryViewRankPlayerEquipInfo', (player, { dwOnlyId }) => {
    const other = findPlayer(player.server, dwOnlyId);
    const displayInfo = other && profileOf(other);
    const errorcode = other ? 0 : 1;
    player.send('2.17', 'stQueryViewRankPlayerEquipInfoRet', { errorcode, displayInfo });
  })
  .onWeb('/notice', announce);
