/*
 * Starts the whole client once on a replaced network and watches its leaders frame by frame. The
 * setup wraps their `execute` and `update` so that both write to `done`; the tests then step the
 * frames by hand and compare what was written. They share this one client and its settings, so
 * their order matters: the first frame has to deliver the posted notices before the second shows
 * the plain updates.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { clock, frameLoop, network, page, stage } from '#engine';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import type { DisplayMaster } from '#src/game/display/master/DisplayMaster';
import { Framework } from '#src/vemo/framework/Framework';
import type { Leader } from '#src/vemo/framework/Leader';
import { ServiceQuest } from '#src/vemo/framework/ServiceQuest';
import { framework_start } from './framework_start';

let framework: Framework;
let leaders: Leader[];
/** What the leaders do after the start, in order. */
const done: string[] = [];

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // On a busy machine one frame's time may be over before everything is delivered.
  clock.source = () => 0;
  // The answer of the settings service. Its empty `resCfgVer` makes the client fall back to the 7
  // of the page.
  const settings = {
    cp_pfAPIHost: 'http://h',
    res: 'http://h/game',
    resCfgVer: '',
    log: 'OFF',
    cver: 'PELLAM',
    urlVal: '?username=t1',
  };
  // Afterwards no resource arrives: the client stands at the first step of its loading.
  vi.spyOn(network, 'fetch')
    .mockResolvedValueOnce(Response.json(settings))
    .mockReturnValue(new Promise(() => {}));
  // `serviceQQ` stands only here, so a later test can see that the service's answer has replaced
  // it.
  globalThis.gameArgs = { log: 'ALL', serviceQQ: '10000', resCfgVer: '7' };
  // With this address set, the constructor asks the service and does not start from the page's
  // settings at once.
  globalThis.gameArgsUrl = 'http://h/loginParam.php';
  const start = new framework_start();
  // `runtime` is set just before the framework starts, but in the same synchronous run, so the
  // wait ends only after that start has returned.
  await vi.waitUntil(() => start.runtime !== null, { timeout: 50_000 });
  framework = Framework.getInstance();
  leaders = framework.bundleManager.getBundles() as Leader[];
  for (const leader of leaders) {
    // The methods are taken before they are replaced and called with the leader as `this`, so the
    // client behaves as before.
    const { execute, update } = leader;
    leader.execute = (notice) => {
      // A notice is written as "totem:name", an update as the totem alone.
      done.push(`${leader.getTotem()}:${notice.getName()}`);
      execute.call(leader, notice);
    };
    leader.update = () => {
      done.push(leader.getTotem());
      update.call(leader);
    };
  }
});

test('the bundles start in the order of their requirements', () => {
  expect(leaders.map((leader) => leader.getTotem()).join(' ')).toBe(
    'netconnection login display resource boot avatar map Render logic demo',
  );
});

test('the settings of a settings service take the place of all those of the page, but for its version', () => {
  expect(LoginInfo.qid).toBe('t1');
  expect(framework.getText('system.serviceQQ')).toBe('');
});

test('the first frame delivers what was posted during the start', () => {
  frameLoop.step(16);
  // `splice(0)` also empties the list, so the next test sees its own frame only.
  expect(done.splice(0)).toEqual([
    'logic:throwStatistics',
    'boot:preLoading',
    'display:changeState',
    'boot:changeState',
  ]);
});

test('the leaders are updated in the order in which their totems got them', () => {
  frameLoop.step(16);
  // By now the first file is being loaded, from a folder whose last "/" the settings lack.
  expect(vi.mocked(network.fetch).mock.lastCall![0]).toBe('http://h/game/resCfg/resCfg?v=7');
  // The updates come first; the progress notice posted meanwhile is delivered at the end of the
  // same frame.
  expect(done.splice(0).join(' ')).toBe(
    'login netconnection display demo logic Render map avatar boot resource boot:showProgress',
  );
});

test('a layer can be asked for as a service', () => {
  const display = framework.totemManager.getLeaderByTotem('display') as DisplayMaster;
  const asker = {
    layer: null as unknown,
    take: (layer: unknown) => Object.assign(asker, { layer }),
  };
  display.context.call(new ServiceQuest('getUIPoint', asker.take, asker, ['boot']));
  // The layer is read only after a frame has been stepped, which gives the answer time to be
  // delivered.
  frameLoop.step(16);
  expect(asker.layer).toBe(display.getGameStage().getBoot());
  // Without this, two nulls would satisfy the comparison above.
  expect(asker.layer).not.toBeNull();
  expect(display.getGameStage().getStage()).toBe(stage);
});

test('a milestone goes to the statistics service once the settings name one', () => {
  const asked = vi.mocked(network.fetch);
  // Posts the milestone, lets one frame deliver it and returns the address asked for last,
  // whichever request that was.
  const report = () => {
    leaders[0]!.send('throwStatistics', { event: 11, role: '李白', level: 1, param1: 'a 中' });
    frameLoop.step(16);
    return asked.mock.lastCall?.[0];
  };
  // The settings name no statistics path yet, so the last address is still that of another
  // request.
  expect(report()).not.toContain('event=');
  globalThis.gameArgs = { dataHost: 'http://h', sendPointPath: 'point.php' };
  expect(report()).toBe(
    'http://h/point.php?pf=PELLAM&sid=0&qid=t1&event=11&lv=1&inviter=&fps=0&os=pc' +
      '&browser=unknown&clientVer=1.0.5&seeintro=0&param1=a%20%E4%B8%AD',
  );
});

// The first answer is not JSON and fails in the request; the others parse but are refused as
// settings. Both ways lead to the same alert.
test.each(['<html>', 'null', '[]', '{}', '{"type":"error","log":"no database"}'])(
  'when the settings service answers %s, the player can load the page again',
  async (answer) => {
    // Closing the alert at once runs its callback, which is what reloads the page.
    const alert = vi.spyOn(page, 'alert').mockImplementation((_text, closed) => closed?.());
    const reload = vi.spyOn(page, 'reload').mockImplementation(() => {});
    vi.spyOn(network, 'fetch').mockResolvedValueOnce(new Response(answer));
    const start = new framework_start();
    await expect.poll(() => reload).toHaveBeenCalled();
    expect(alert).toHaveBeenCalledOnce();
    // The start has stopped before the framework was made.
    expect(start.runtime).toBeNull();
    // Gives the next row fresh call counts. It also takes away the replaced network call of the
    // setup, so tests that rely on that have to stand above.
    vi.restoreAllMocks();
  },
);
