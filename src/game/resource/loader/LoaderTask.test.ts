import { beforeEach, expect, test, vi } from 'vitest';
import { clock, frameLoop, loader } from '#engine';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LoaderTask } from './LoaderTask';

Logger.getMe().level = 'OFF';
let time = 0;
clock.source = () => time;

/** The loads that the loader was asked for; the test answers them. */
const asked: [url: string, answer: (result: unknown) => void][] = [];
vi.spyOn(loader, 'load').mockImplementation((url, _options, complete) => {
  asked.push([url, complete as (result: unknown) => void]);
});
const release = vi.spyOn(loader, 'release').mockImplementation(() => {});
const leave = vi.spyOn(loader, 'leave').mockImplementation(() => {});

const icons = LoaderTask.getTask('icon');

beforeEach(() => {
  asked.length = 0;
  vi.clearAllMocks();
});

/** Lets seconds pass; the timers run once in each. */
function pass(seconds: number): void {
  for (let i = 0; i < seconds; i++) {
    time += 1000;
    frameLoop.frame();
  }
}

test('one task a type, some types have none', () => {
  expect(LoaderTask.getTask('icon')).toBe(icons);
  expect(LoaderTask.getTask('icon', false)).not.toBe(LoaderTask.getTask('icon', false));
  expect(
    ['util', 'bitmapFont', 'prefab', 'constructor'].map((type) => LoaderTask.getTask(type)),
  ).toEqual([null, null, null, null]);
});

test('an address is given up after three failures, and then answers by itself', () => {
  const heard: unknown[] = [];
  const hear = (result: unknown) => heard.push(result);
  const answers = [null, '', 'found', null];
  for (const answer of answers) {
    icons.run('bad.png', hear);
    asked.pop()![1](answer);
  }
  icons.run('bad.png', hear);
  expect(asked).toEqual([]);
  expect(heard).toEqual(answers);
  pass(1);
  expect(heard).toEqual([...answers, null]);
});

test('a download that fails is one failure, however many wait for it', () => {
  for (let attempt = 0; attempt < 3; attempt++) {
    for (let control = 0; control < 5; control++) icons.run('lost.png', () => {});
    expect(asked).toHaveLength(5);
    for (const [, answer] of asked.splice(0)) answer(null);
  }
  icons.run('lost.png', () => {});
  expect(asked).toEqual([]);
});

test('the caller gets what it has asked for by name or address', () => {
  const caller = { loaded: vi.fn() };
  icons.run('a.png', caller.loaded, caller, null, null, true);
  icons.runByUrl('icon/b.png', caller.loaded, caller, null, true);
  icons.run('c.png', caller.loaded, caller);
  for (const [url, answer] of asked) answer(url);
  expect(caller.loaded.mock.calls).toEqual([
    ['icon/a.png', { resType: 'icon', resID: 'a.png', resClip: '' }],
    ['icon/b.png', { resType: 'icon', url: 'icon/b.png' }],
    ['icon/c.png', undefined],
  ]);
  expect(caller.loaded.mock.contexts).toEqual([caller, caller, caller]);
});

test('released 180 seconds after the last referrer has gone', () => {
  const [a, b] = [{}, {}];
  const url = 'icon/sword.png';
  icons.run('sword.png', null, a);
  icons.run('sword.png', null, a);
  icons.addRefOnceByUrl(b, url);
  icons.clearRefOnce(a, 'sword.png');
  icons.clearRefOnce({}, 'sword.png');
  pass(300);
  expect(release).not.toHaveBeenCalled();

  icons.clearRefOnce(b, 'sword.png');
  expect(leave).toHaveBeenCalledWith(url, b);
  pass(100);
  icons.addRefOnceByUrl(a, url);
  pass(100);
  icons.clearRefOnceByUrl(a, url);
  pass(179);
  expect(release).not.toHaveBeenCalled();
  pass(2);
  expect(release.mock.calls).toEqual([[url]]);
});

test('at once when asked to; never where the type is kept or not held at all', () => {
  const refer = {};
  icons.addRefOnceByUrl(refer, 'icon/now.png');
  icons.clearRefOnceByUrl(refer, 'icon/now.png', true);
  expect(release).toHaveBeenCalledOnce();
  release.mockClear();
  for (const type of ['uiAtlas', 'uiACBase', 'avatar'] as const) {
    LoaderTask.getTask(type).run('1', null, refer);
    LoaderTask.getTask(type).clearRefOnce(refer, '1');
  }
  pass(200);
  expect(release).not.toHaveBeenCalled();
});
