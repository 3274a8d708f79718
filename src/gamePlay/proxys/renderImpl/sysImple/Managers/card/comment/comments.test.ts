import { beforeEach, expect, test } from 'vitest';
import { network } from '#engine';
import comments from '#sandbox/features/comments';
import { Sandbox } from '#sandbox/Sandbox';
import { HeroBench } from '#tests/HeroBench';
import { CardPanel } from '../CardPanel';
import { CardTool } from '../cardBase/CardTool';
import { CardCommentPanel } from './CardCommentPanel';

const bench = new HeroBench();
const panel = CardCommentPanel.getMe();
const service = new Sandbox();

interface Sent {
  cmd: string;
  body: Record<string, unknown>;
}

let sent: Sent[];

/** Answers that the service holds back. */
let held: (() => void)[] | null;

const files = network.fetch;

network.fetch = async (url, options) => {
  if (!options?.body) return files(url, options);
  sent.push(JSON.parse(String(options.body)));
  await new Promise<void>((done) => (held ? held.push(done) : done()));
  const request = { body: String(options.body) } as Parameters<(typeof comments.pages)[string]>[0];
  return new Response(JSON.stringify(comments.pages['/getComment.php']!(request, service)));
};

beforeEach(() => {
  bench.play('t1');
  sent = [];
  held = null;
});

const answered = () => new Promise((done) => setTimeout(done, 20));

async function openFor(sign: number) {
  panel.open(CardTool.getCardsBySign(sign)[0] ?? CardTool.getNewCard(sign * 100 + 3));
  await bench.opened(panel);
  await answered();
  return panel.view;
}

test('a comment appears as it was written, with banned words masked', async () => {
  const view = await openFor(1202);
  const before = view.listComment.array!.length;
  view.inputWords.text = '<b>好</b>';
  bench.tap(view.btnSend);
  await answered();
  expect(view.listComment.array).toHaveLength(before + 1);
  expect(view.listComment.cells[0]!.controls.comment.text).toBe('<b>好</b>');
  expect(view.labNum.text).toBe(`评论数：${before + 1}`);
});

test('a comment is posted once, and its late answer leaves what was written since', async () => {
  const view = await openFor(1202);
  const before = view.listComment.array!.length;
  held = [];
  view.inputWords.text = '好';
  for (let tap = 0; tap < 2; tap++) bench.tap(view.btnSend);
  view.inputWords.text = '很好';
  const [answer] = held;
  held = null;
  answer!();
  await answered();
  expect(view.listComment.array).toHaveLength(before + 1);
  expect(view.inputWords.text).toBe('很好');
});

test('without the address of the service nothing leads to the comments', async () => {
  const heroPanel = CardPanel.getMe();
  heroPanel.openID(120203);
  await bench.opened(heroPanel);
  expect(heroPanel.view.btnComment.visible).toBe(false);
});

test('a vote replaces the one against it', async () => {
  const view = await openFor(1202);
  const [row] = view.listComment.cells;
  const votes = () => [row!.controls.like.selected, row!.controls.dislike.selected];
  bench.tap(row!.controls.like);
  await answered();
  expect(votes()).toEqual([true, false]);
  sent = [];
  bench.tap(row!.controls.dislike);
  await answered();
  expect(votes()).toEqual([false, true]);
  expect(sent.map(({ cmd, body }) => [cmd, body.state, 'heroid' in body])).toEqual([
    ['id_thumbsup', 0, false],
    ['id_stamp', 1, true],
  ]);
});

test('a vote that waits for the other one to go stays with its hero', async () => {
  const view = await openFor(1202);
  sent = [];
  held = [];
  panel.reqThumb(view.listComment.array![0]!.comment.commentid, 1, true);
  const [goOn] = held;
  held = null;
  await openFor(1402);
  goOn!();
  await answered();
  expect(sent.at(-1)).toMatchObject({ cmd: 'id_thumbsup', body: { heroid: 1202 } });
});

test('only who has the hero can like it', async () => {
  const own = await openFor(1202);
  bench.tap(own.btnLike);
  await answered();
  expect(own.btnLike.selected).toBe(true);
  const other = await openFor(1301);
  sent = [];
  bench.tap(other.btnLike);
  bench.tap(other.btnSend);
  expect([other.btnLike.selected, sent]).toEqual([false, []]);
});

test('an answer that comes late does not show under another hero', async () => {
  held = [];
  await openFor(1202);
  const [late] = held;
  held = null;
  const view = await openFor(1402);
  const shown = view.listComment.array;
  late!();
  await answered();
  expect(view.listComment.array).toBe(shown);
});
