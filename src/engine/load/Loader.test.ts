import { type Texture, TextureSource } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { setErrorSink } from '../core/errors';
import { network } from '../net/network';
import type { Atlas } from './Atlas';
import type { AtlasData } from './AtlasData';
import { Loader } from './Loader';

const frame = { x: 0, y: 0, w: 10, h: 20, offsetX: 1, offsetY: 2 };
const atlas: AtlasData = {
  image: 'baseUI.png',
  prefix: 'ui/baseUI/',
  frames: [
    { ...frame, name: '10.png', sourceW: 30, sourceH: 40 },
    { ...frame, name: '2.png', sourceW: 50, sourceH: 60 },
  ],
};

const files: Record<string, string | undefined> = {
  'a.txt': 'A',
  'b.txt': 'B',
  'bad.json': '{',
  'bare.json': JSON.stringify({ ...atlas, image: 'missing.png' }),
  'blind.json': JSON.stringify({ ...atlas, image: 'blind.png' }),
  'blind.png': '',
  'pic.png': '',
  'res/atlas/ui/baseUI.json': JSON.stringify(atlas),
  'res/atlas/ui/baseUI.png': '',
};

let loader: Loader;
let fetched: string[];

beforeEach(() => {
  loader = new Loader();
  loader.decodeImage = async () => new TextureSource({ width: 64, height: 32 });
  fetched = [];
  network.fetch = async (url) => {
    fetched.push(url);
    const text = files[url.replace(/^base\/|\?.*$/g, '')];
    return text === undefined ? new Response('', { status: 404 }) : new Response(text);
  };
});

function load(url: string, type: Parameters<Loader['load']>[1]['type'] = 'text', options = {}) {
  return new Promise<unknown>((resolve) => loader.load(url, { type, ...options }, resolve));
}

test('a held file completes after the call, without a second download', async () => {
  await load('a.txt');
  const complete = vi.fn();
  loader.load('a.txt', { type: 'text' }, complete);
  expect(complete).not.toHaveBeenCalled();
  await load('b.txt');
  expect(complete.mock.calls).toEqual([['A']]);
  expect(fetched).toEqual(['a.txt', 'b.txt']);
});

test('requests for one path share the download, and a throwing one costs the others nothing', async () => {
  const errors = vi.fn();
  setErrorSink(errors);
  loader.load('a.txt', { type: 'text' }, () => {
    throw new Error('mine');
  });
  expect(await Promise.all([load('a.txt'), load('a.txt')])).toEqual(['A', 'A']);
  expect(errors).toHaveBeenCalledOnce();
  expect(fetched).toEqual(['a.txt']);
});

test.each([
  ['missing.txt', 'text', []],
  ['bad.json', 'json', ['Damaged file bad.json: SyntaxError']],
  ['bare.json', 'atlas', []],
  ['blind.json', 'atlas', ['Damaged file blind.png: Error: no picture']],
] as const)('%s gives nothing, tells what is damaged, and is fetched again', async (...one) => {
  const [url, type, expected] = one;
  const told: string[] = [];
  setErrorSink((error) => told.push((error as Error).message));
  loader.decodeImage = async () => {
    throw new Error('no picture');
  };
  loader.retryCount = 1;
  expect(await load(url, type)).toBeNull();
  expect(loader.get(url)).toBeNull();
  expect(told).toEqual(expected.map((text) => expect.stringContaining(text)));
  expect(await load(url, type)).toBeNull();
  expect(fetched.filter((one) => one === url)).toHaveLength(4);
});

test('a cancelled load calls nobody back; the next one starts anew', async () => {
  const dropped = vi.fn();
  loader.load('a.txt', { type: 'text' }, dropped);
  loader.cancel('a.txt');
  expect(await load('a.txt')).toBe('A');
  loader.load('b.txt', { type: 'text' }, dropped);
  await Promise.resolve().then(() => Promise.resolve());
  loader.cancel('b.txt');
  expect(await load('b.txt')).toBe('B');
  expect(dropped).not.toHaveBeenCalled();
  expect(fetched).toEqual(['a.txt', 'b.txt', 'b.txt']);
});

test('who no longer waits takes the load away from nobody else', async () => {
  const [one, other] = [{}, {}];
  const dropped = vi.fn();
  loader.load('a.txt', { type: 'text', owner: one }, dropped);
  const rest = load('a.txt', 'text', { owner: other });
  loader.leave('a.txt', one);
  expect(await rest).toBe('A');
  loader.load('b.txt', { type: 'text', owner: one }, dropped);
  loader.leave('b.txt', one);
  expect(await load('a.txt')).toBe('A');
  expect(dropped).not.toHaveBeenCalled();
  expect(fetched).toEqual(['a.txt']);
});

test('urgent files start first, equal ones in the order of asking, a few at a time', async () => {
  const names = ['0', '1', '2', '3', '4', '5', '6', '7'];
  const answers: (() => void)[] = [];
  network.fetch = (url) => {
    fetched.push(url);
    return new Promise((resolve) => answers.push(() => resolve(new Response(url))));
  };
  const loads = names.map((url) => load(url, 'text', { priority: url === '7' ? 0 : 3 }));
  await expect.poll(() => fetched).toEqual(['7', '0', '1', '2', '3', '4']);
  answers[0]!();
  await expect.poll(() => fetched.at(-1)).toBe('5');
  for (let next = 1; next < names.length; next++) {
    await expect.poll(() => answers.length).toBeGreaterThan(next);
    answers[next]!();
  }
  expect(await Promise.all(loads)).toEqual(names);
});

test('the formatting step and the base path give both the address and the key', async () => {
  loader.basePath = 'base/';
  loader.formatUrl = (url) => `${url}?v=2`;
  await load('a.txt');
  expect(fetched).toEqual(['base/a.txt?v=2']);
  expect(loader.get('a.txt')).toBe('A');
  loader.formatUrl = (url) => `${url}?v=3`;
  expect(loader.get('a.txt')).toBeNull();
});

test('an atlas lists its pictures in file order and holds each under its own path', async () => {
  const { textures } = (await load('res/atlas/ui/baseUI.json', 'atlas')) as Atlas;
  expect(textures.map(({ width, height }) => [width, height])).toEqual([
    [30, 40],
    [50, 60],
  ]);
  expect(loader.get('ui/baseUI/2.png')).toBe(textures[1]);
  expect(await load('ui/baseUI/10.png', 'image')).toBe(textures[0]);

  loader.release('ui/baseUI/2.png');
  loader.release('ui/baseUI/10.png');
  expect(loader.get('ui/baseUI/2.png')).toBe(textures[1]);
  expect(loader.get('ui/baseUI/10.png')).toBe(textures[0]);
  loader.release('res/atlas/ui/baseUI.json');
  expect(loader.get('ui/baseUI/2.png')).toBeNull();
});

test('after release the path is forgotten and the picture fetched anew', async () => {
  const first = (await load('pic.png', 'image')) as Texture;
  loader.release('pic.png');
  expect(loader.get('pic.png')).toBeNull();
  expect(first.width).toBe(64);
  expect(await load('pic.png', 'image')).not.toBe(first);
  expect(fetched).toEqual(['pic.png', 'pic.png']);
});

test('a bundled picture brings the others along, and comes alone when the atlas lacks it', async () => {
  files['ui/baseUI/lost.png'] = '';
  const [first, second, lost] = ['10.png', '2.png', 'lost.png'].map((name) => `ui/baseUI/${name}`);
  loader.bundle('res/atlas/ui/baseUI.json', [first!, second!, lost!]);
  const both = await Promise.all([load(first!, 'image'), load(second!, 'image')]);
  expect(both).toMatchObject([{ label: first }, { label: second }]);
  const whole = ['res/atlas/ui/baseUI.json', 'res/atlas/ui/baseUI.png'];
  expect(fetched.splice(0)).toEqual(whole);
  expect(await load(lost!, 'image')).not.toBeNull();
  expect(fetched.splice(0)).toEqual([lost]);
  loader.release(first!);
  expect(loader.get(second!)).toBeNull();
  await load(second!, 'image');
  expect(fetched).toEqual(whole);
});

test('without the cache flag nothing is held', async () => {
  expect(await load('a.txt', 'text', { cache: false })).toBe('A');
  expect(loader.get('a.txt')).toBeNull();
});

test('progress runs from 0 to 1', async () => {
  network.fetch = async () => new Response('12345678', { headers: { 'content-length': '8' } });
  const progress = vi.fn();
  await load('a.txt', 'text', { progress });
  expect(progress.mock.calls).toEqual([[0], [1]]);
});
