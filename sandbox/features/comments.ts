/*
 * Answers the web requests about heroes: reading a hero's comments, writing one, and liking a hero
 * or a comment. The field cmd picks a function from answers, and its result goes back in an
 * envelope that repeats cmd. Boards are kept per server and by hero, and boardOf fills one with
 * made-up comments when it is first needed. Likes are sets of player ids, so that the numbers
 * shown are the sizes of the sets and a repeated like counts once.
 */
import { Feature, type WebRequest } from '../Feature';
import { fieldsOf } from '../httpRequests';
import { ownOf } from '../ownOf';
import { nameOf } from '../players/people';
import { residents } from '../players/residents';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';

interface Comment {
  id: number;
  rolename: string;
  comment: string;
  likes: Set<string>;
  dislikes: Set<string>;
}

/** What is said of one hero, and who likes it. */
interface Board {
  comments: Comment[];
  fans: Set<string>;
}

interface Body {
  guid?: string | number;
  heroid?: number;
  rolename?: string;
  comment?: string;
  commentid?: number;
  state?: number;
}

/**
 * In characters, for one comment.
 */
const longest = 30;
const wrong = 1;

const sayings = [
  '练到满级之后，谁见了都绕道走。',
  '新手也好上手，前期别急着换。',
  '配上一把好兵器，一回合就收工。',
  '立绘真好看，就冲这个也得养。',
  '站后排最稳，前排交给别人。',
  '等一件新皮肤，等到花都谢了。',
];

/** By hero. */
const boards = new ServerState(() => new Map<number, Board>());

/**
 * Shared by the boards of all servers, so that an id stands for one comment and vote can find it
 * without the hero.
 */
let lastId = 0;

/** Residents have been here before. */
function firstBoard(server: Sandbox, hero: number): Board {
  const all = residents.of(server);
  const comments = sayings.map((comment, index) => {
    const crowd = (count: number, kind: string) =>
      new Set(Array.from({ length: count }, (_, one) => `${kind}${one}`));
    const rolename = nameOf(all[(hero + index) % all.length]!);
    // The crowd sizes follow from the hero's number, so they look varied but are the same for each
    // server. Hero 10 gets 70 likes and no dislikes on the first saying, 60 likes and 10 dislikes
    // on the second.
    const likes = crowd((hero * (7 - index)) % 97, 'guest');
    const dislikes = crowd((hero * index) % 11, 'guest');
    return { id: ++lastId, rolename, comment, likes, dislikes };
  });
  // The sayings start with the most liked on top; later comments are put before them and nothing
  // is sorted again.
  comments.sort((a, b) => b.likes.size - a.likes.size);
  return { comments, fans: new Set(Array.from({ length: hero % 500 }, (_, one) => `fan${one}`)) };
}

/**
 * Stores the board at once, as a second firstBoard would give the sayings new ids and lose the
 * votes.
 */
function boardOf(sandbox: Sandbox, hero: number): Board {
  const all = boards.of(sandbox);
  const board = all.get(hero) ?? firstBoard(sandbox, hero);
  all.set(hero, board);
  return board;
}

/**
 * Sets the state that is asked for instead of flipping it, so the same request sent twice changes
 * nothing more.
 */
function toggle(set: Set<string>, who: string, on: boolean): void {
  if (on) set.add(who);
  else set.delete(who);
}

const likesOf = ({ fans }: Board, who: string) => [
  { sumlike: fans.size, hislike: Number(fans.has(who)) },
];

function listed({ id, rolename, comment, likes, dislikes }: Comment, who: string) {
  return {
    commentid: id,
    rolename,
    comment,
    thumbsup: likes.size,
    stamp: dislikes.size,
    histhumbsup: Number(likes.has(who)),
    hisstamp: Number(dislikes.has(who)),
  };
}

/** A vote names the hero only when it is given. */
function vote(sandbox: Sandbox, body: Body, kind: 'likes' | 'dislikes') {
  // Searches the boards that exist by now. A comment's id can be known from a board that was read
  // before, so that is enough.
  const all = [...boards.of(sandbox).values()].flatMap(({ comments }) => comments);
  const comment = all.find(({ id }) => id === body.commentid);
  if (!comment) return { errCode: wrong, errMsg: '该评论已不存在' };
  // The guid comes as a number or a string; as a string both forms are the same member of the set.
  const who = String(body.guid);
  toggle(comment[kind], who, body.state === 1);
  // The answer to a vote has other names for the two sums than the list has, hence the renaming.
  const { thumbsup, stamp, ...rest } = listed(comment, who);
  return { errCode: 0, errMsg: [{ ...rest, sumthumbsup: thumbsup, sumstamp: stamp }] };
}

const answers: Record<string, (sandbox: Sandbox, body: Body) => object> = {
  get_comment: (sandbox, { guid, heroid = 0 }) => {
    const board = boardOf(sandbox, heroid);
    const who = String(guid);
    return {
      errCode: 0,
      errMsg: board.comments.map((comment) => listed(comment, who)),
      errHeroMsg: likesOf(board, who),
    };
  },
  id_comment: (sandbox, { heroid = 0, rolename = '', comment = '' }) => {
    // Spreading counts code points, so a character outside the basic plane counts as one and not
    // as two.
    if (!comment || [...comment].length > longest)
      return { errCode: wrong, errMsg: '评论字数不符' };
    const fresh = { id: ++lastId, rolename, comment, likes: new Set(''), dislikes: new Set('') };
    boardOf(sandbox, heroid).comments.unshift(fresh);
    return { errCode: 0, errMsg: [] };
  },
  id_like: (sandbox, { guid, heroid = 0, state }) => {
    const board = boardOf(sandbox, heroid);
    toggle(board.fans, String(guid), state === 1);
    return { errCode: 0, errMsg: likesOf(board, String(guid)) };
  },
  id_thumbsup: (sandbox, body) => vote(sandbox, body, 'likes'),
  id_stamp: (sandbox, body) => vote(sandbox, body, 'dislikes'),
};

function answer(request: WebRequest, sandbox: Sandbox): object {
  const { cmd, body = {} } = fieldsOf<{ cmd: string; body?: Body }>(request.body);
  // A command without an answer gives undefined here and ends in the error reply.
  const result = ownOf(answers, cmd)?.(sandbox, body) ?? { errCode: wrong, errMsg: '未知操作' };
  return { cmd: 'cm_operTip', body: { cmd, ...result } };
}

/** Stands in for the service that keeps what players say of heroes. */
export default new Feature().onWeb('/getComment.php', answer);
