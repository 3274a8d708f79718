import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { leaveFight } from '../players/fights';

const perPage = 20;
const names = (
  '听涛 揽月 望川 逐云 临风 归鸿 问剑 长歌 流火 踏雪 ' +
  '惊鸿 折桂 飞霜 观澜 拂晓 枕流 碧落 青冥 扶摇 沧浪 ' +
  '醉月 寻梅 落英 空山 松涛 寒江 孤舟 残阳 烟雨 晴川 ' +
  '朝露 暮雪 星河 云起 鹤鸣 凌霄 破阵 琴心 竹影 秋水 ' +
  '春山 夜泊 渔火 远岫 清商'
).split(' ');
const total = names.length;

/** Bits of a server's state. */
const smooth = 1;
const busy = 2;
const maintained = 4;
const closed = 8;

/** Some servers that cannot be entered. */
const shut: { readonly [id: number]: number } = { 27: maintained, 33: closed, 9: smooth | closed };

/** Servers where the account has played, the latest first; "new" and "shut" accounts begin anew. */
const played = new PlayerState<number[]>(({ kind }) => (['new', 'shut'].includes(kind) ? [] : [1]));

/** Every server is this one. */
function server({ host }: WebRequest, id: number, state = shut[id] ?? (id % 4 ? smooth : busy)) {
  const { hostname, port } = new URL(`http://${host}`);
  return {
    id,
    name: names[id - 1]!,
    mpf: 0,
    state,
    pf: '',
    server: hostname,
    loginPort: Number(port),
    gamePort2: Number(port),
  };
}

function range(from: number, to: number): number[] {
  return Array.from({ length: to - from + 1 }, (_, index) => from + index);
}

/** Ids of the servers in a list: one of the player's own, or a page of all. */
function idsOf(type: string, player: Player): number[] {
  if (type === 'current') return played.of(player);
  if (type === 'rec') return range(total - 4, total);
  if (type === 'test') return [1];
  const page = Number(type);
  return range((page - 1) * perPage + 1, Math.min(page * perPage, total));
}

/** On the notice board of every edition; some of it is no business of a notice. */
const notice =
  '<p align="center"><span style="color:#7a2018;font-size:28px">开服公告</span></p><br/>' +
  '各位少侠，<span color="#489e0b">云海城</span>已经开放。每日登录可领取行囊一份，' +
  '道具与金币将直接放入背包。<br/><br/>' +
  '活动详情见<span color="#1d7a5c" href="https://example.com/news">官方网站</span>。' +
  '<script src="/stranger.js"></script><img src="logo.png" onerror="stranger()"/>';

/** The lists of servers, the reports of logins, and the notice board. */
export default new Feature()
  .onWeb('/serverlist.php', (request, sandbox) => {
    const player = sandbox.player(request.query.get('account') ?? '');
    // Only a new page asks for them: one that connects anew still knows its battle.
    leaveFight(player);
    const state = player.kind === 'shut' ? smooth | maintained : undefined;
    const ids = idsOf(request.query.get('type') ?? '', player);
    return { data: ids.map((id) => server(request, id, state)), pagenum: perPage, total };
  })
  .onWeb('/SendAccountLogin.php', ({ query }, sandbox) => {
    const ids = played.of(sandbox.player(query.get('account') ?? ''));
    const id = Number(query.get('serverid'));
    ids.splice(0, ids.length, id, ...ids.filter((one) => one !== id));
    return '';
  })
  .onWeb('/SendRoleInfo.php', () => '')
  .onWeb('/notice/PELLAM_notice.php', () => notice)
  .onWeb('/notice/BRENMOOR_notice.php', () => notice);
