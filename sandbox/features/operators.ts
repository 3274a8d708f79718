/*
 * Gives operators a menu of commands to run while they play, and hands out goods through a web
 * address as well. One table holds the commands: it is sent as the menu when a player is ready,
 * and request 9.9 looks up in it what to run. Goods written as text go through the same check on
 * each way in, so one format and one set of limits hold for all of them.
 */
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { templates } from '../players/heroes';
import { sendLetter } from '../players/letters';
import { giveAndShow, goodsOf } from '../players/rewards';
import { currencies } from '../players/wealth';
import { refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';

const items = rowsOf('mydb_item_base_tbl_utf8');
/** Items and heroes lie one beside the other; what fills a bag for ever helps nobody. */
const [mostMoney, mostItems] = [1_000_000_000, 10_000];

const results = { noRight: 1, noCommand: 2, wrongText: 3 };

interface Command {
  name: string;
  notice: string;
  /** Groups have none. */
  run?(player: Player, text: string): void;
}

const goodsText = '编号_数量，几样之间用“|”隔开，例如：201004_5|701002_500';

const commands: Readonly<Record<number, Command>> = {
  2: { name: '发放', notice: '给自己或所有在线玩家发放物品' },
  21: {
    name: '给自己',
    notice: goodsText,
    run: (player, text) => giveAndShow(player, checked(text)),
  },
  22: { name: '给所有人', notice: `以信件发送。${goodsText}`, run: sendToAll },
  3: { name: '公告', notice: '向所有在线玩家发送的公告', run: announce },
};

/**
 * Returns the text unchanged or refuses it whole. The pattern comes first, so that goodsOf reads
 * nothing but pairs such as 201004_5|701002_500; then one unknown id, a count of 0 or a count
 * above its limit is enough to reject everything.
 */
function checked(goods: string): string {
  const known = ({ itemid, itemcount }: netData.stBaseItemInfo) =>
    itemcount > 0 &&
    itemcount <= (currencies.has(itemid) ? mostMoney : mostItems) &&
    (items.has(itemid) || templates.has(itemid));
  const readable = /^\d+_\d+(\|\d+_\d+)*$/.test(goods);
  return readable && goodsOf(goods).every(known) ? goods : refuse(results.wrongText);
}

function sendToAll({ server }: Player, text: string): void {
  // Checked before the loop, so that a wrong text reaches nobody instead of failing after some
  // letters.
  const goods = checked(text);
  for (const player of server.online)
    sendLetter(player, { title: '系统发放', text: '请查收。', goods });
}

function announce({ server }: Player, szBuf: string): void {
  if (!szBuf) refuse(results.wrongText);
  for (const player of server.online) player.send('26.5', 'stSendNoticeMsgToPlayer', { szBuf });
}

const isOperator = ({ kind }: Player) => kind === 'operator';

function sendCommands(player: Player): void {
  if (!isOperator(player)) return;
  // Keys that are whole numbers come in rising order, whatever the order in the table: 2, 3, 21,
  // 22.
  const info = Object.entries(commands).map(([index, { name, notice }]) => {
    return { nIndex: Number(index), OperatName: name, notice };
  });
  player.send('9.8', 'stChuanjiabaoInfo', { info });
}

/** `/give?username=new&goods=701003_5000|201002_5` hands goods to whoever tries something out. */
function giveTo({ query }: WebRequest, sandbox: Sandbox): string {
  const goods = checked(query.get('goods') ?? '');
  giveAndShow(sandbox.player(query.get('username') ?? ''), goods);
  return `Gave ${goods}.`;
}

/** The commands of operators, who are checked at each. */
export default new Feature()
  .onReady(sendCommands)
  .on('9.9', 'stQueryChuanjiabao', (player, { nIndex, szinput }) => {
    if (!isOperator(player)) refuse(results.noRight);
    const { run } = commands[nIndex] ?? refuse(results.noCommand);
    // A group such as 2 is in the menu but has nothing to run, so it is answered like an unknown
    // number.
    if (!run) refuse(results.noCommand);
    run(player, szinput);
    player.result('9.9', 0);
  })
  .onWeb('/give', giveTo);
