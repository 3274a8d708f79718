import { expect, test, vi } from 'vitest';
import { create, setErrorSink } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ScreenBench } from '#tests/ScreenBench';
import { RenderProxy } from './RenderProxy';
import { ManagerBase } from './sysImple/Managers/ManagerBase';
import { QuickListener } from './sysImple/Managers/Others/QuickListener';

const bench = new ScreenBench();
let heard: string[] = [];

/** Follows one notice and needs some time for it. */
class Follower extends ManagerBase {
  constructor(
    private readonly name: string,
    private readonly notice: string,
    private readonly time: number,
  ) {
    super();
  }

  override initManager(): void {
    this.registerNotice(this.notice, this.work);
  }

  work(): void {
    heard.push(this.name);
    bench.spend(this.time);
  }
}

/** What each frame brings, from the sending on. */
function frames(notice: string, count: number): string[] {
  bench.notice(notice);
  const seen = [heard.join('')];
  for (let i = 1; i < count; i++) {
    heard = [];
    bench.run(10);
    seen.push(heard.join(''));
  }
  heard = [];
  return seen;
}

test.each<[string, number[], string[]]>([
  ['33 ms exactly go on', [33, 0, 0], ['012', '']],
  ['the third of 20 ms waits', [20, 20, 20], ['01', '2', '']],
  ['the last one never defers', [0, 100], ['01', '']],
  ['the one before it does', [100, 0], ['0', '1', '']],
  ['each frame has a slice of its own', [40, 40, 40], ['0', '1', '2', '']],
])('%s', (name, times, expected) => {
  times.forEach((time, index) => {
    create(Follower, String(index), name, time);
  });
  expect(frames(name, expected.length)).toEqual(expected);
});

test('a later notice overtakes one that waits', () => {
  create(Follower, 'a', 'long', 50);
  create(Follower, 'b', 'long', 0);
  create(Follower, 'c', 'short', 0);
  bench.notice('long');
  bench.notice('short');
  expect(frames('none', 2)).toEqual(['ac', 'b']);
});

test('a failing follower costs the others nothing', () => {
  const errors = vi.fn();
  setErrorSink(errors);
  create(Follower, 'a', '', 0).registerNotice('fragile', () => {
    throw new Error('mine');
  });
  create(Follower, 'b', 'fragile', 0);
  expect(frames('fragile', 1)).toEqual(['b']);
  expect(errors).toHaveBeenCalledOnce();
});

test('a quick listener that fails costs nobody the notice, and hears none after it has left', () => {
  setErrorSink(() => {});
  const fail = vi.fn(() => {
    throw new Error('quick');
  });
  QuickListener.getMe().registerNotice('hasty', false, fail);
  create(Follower, 'a', 'hasty', 0);
  expect(frames('hasty', 1)).toEqual(['a']);
  QuickListener.getMe().unregisterNotice('hasty', false, fail);
  expect(frames('hasty', 1)).toEqual(['a']);
  expect(fail).toHaveBeenCalledOnce();
});

test('an entry for every registration, all gone at once', () => {
  const follower = create(Follower, 'a', 'twice', 0);
  follower.registerNotice('twice', follower.work);
  expect(frames('twice', 1)).toEqual(['aa']);
  follower.unregisterNotice('twice');
  expect(frames('twice', 1)).toEqual(['']);
});

test('"loginOK" reaches no screen; with "baseLoadingOk" it takes the layers anew', () => {
  create(Follower, 'login', 'loginOK', 0);
  create(Follower, 'base', 'baseLoadingOk', 0);
  const takeParts = vi.spyOn(BRYRender._this, 'takeParts');
  expect(frames('loginOK', 1)).toEqual(['']);
  expect(takeParts).not.toHaveBeenCalled();
  expect(frames('baseLoadingOk', 1)).toEqual(['base']);
  bench.notice('loginOK');
  expect(takeParts).toHaveBeenCalledTimes(2);
});

test('a login that waits for the features begins when the last of them has started', () => {
  create(Follower, 'slow', 'baseLoadingOk', 50);
  create(Follower, 'last', 'baseLoadingOk', 0);
  const send = vi.spyOn(BRYRender._this, 'send');
  expect(frames('baseLoadingOk', 1)).toEqual(['baseslow']);
  expect(send).not.toHaveBeenCalled();
  expect(frames('none', 2)).toEqual(['', 'last']);
  expect(send).toHaveBeenCalledExactlyOnceWith('featuresReady');
});

test('a direct call is through when it returns, whatever it takes', () => {
  const slow = [create(Follower, 'a', '', 50), create(Follower, 'b', '', 50)];
  for (const follower of slow) follower.registerNotice('initCfg', follower.work, true);
  RenderProxy._this.commandHandler('initCfg');
  expect(heard.join('')).toBe('ab');
});
