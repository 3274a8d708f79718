import { createHash } from 'node:crypto';
import { TextureSource } from 'pixi.js';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import {
  ByteArray,
  create,
  deflate,
  frameLoop,
  loader,
  type MiniGameHost,
  miniGame,
  network,
  page,
  scenes,
  setErrorSink,
} from '#engine';
import type { ProgressInfo } from '#src/game/bry/bootstrap/impl/BootView';
import { buildSettings } from '#src/pf/buildSettings';
import { PfApi } from '#src/pf/PfApi';
import type { BundleContext } from '#src/vemo/framework/BundleContext';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { Logger } from '#src/vemo/tools/log/Logger';
import { writeBannedWords } from '#tools/tables/writeBannedWords';
import { writeTemplates } from '#tools/tables/writeTemplates';
import { writeVersions } from '#tools/tables/writeVersions';
import { ResourceStored } from '../pattern/resource/stored/ResourceStored';
import { ResVersions } from '../utils/ResVersions';
import { PreloadChain } from './PreloadChain';
import { ProgramModules } from './ProgramModules';
import { ResLeader } from './ResLeader';
import { urlPatterns, urlProperty } from './urlPatterns';

const tables = [{ name: 'mydb_String_tbl', columns: ['id', 'text'], rows: [['1', '好']] }];
const publisher = `class Kit { wxApp = false }
  offer({ PfApi: class { static getMe() { return new Kit(); } } })`;

/** What the web server has. Every schema file is empty. */
const files: Record<string, string | Uint8Array> = {
  'resCfg/resCfg': writeVersions([['template/templates', 7]]),
  'font/SIMKAI.ttf': 'font',
  'template/nameTable': writeTemplates([]),
  'template/bannedWords': writeBannedWords('ab\nCD\n'),
  'template/templates': writeTemplates(tables),
  'uiCfg/ui.json': '{ "replaced": { "type": "Box" } }',
  'res/atlas/ui/baseUI.json': '{ "image": "baseUI.png", "prefix": "ui/baseUI/", "frames": [] }',
  'res/atlas/ui/baseUI.png': '',
  'js/publisher.js': publisher,
  'js/gamePlay9.js': 'offer({ RenderProxy: class {} })',
};

const defaults = { 'system.resCfgVer': '1.0', 'system.loadUI': 'true' };
let missing: string;
let fetched: string[];
let sent: TotemNotice[];
let errors: string[];
let leader: ResLeader;

loader.formatUrl = ResVersions.format;
loader.decodeImage = async () => new TextureSource({ width: 8, height: 8 });
network.fetch = async (url) => {
  fetched.push(url);
  const path = url.replace(/\?.*$/, '');
  const file = path.startsWith('protobuf/') ? 'syntax = "proto3";' : files[path];
  const found = file !== undefined && path !== missing;
  return found ? new Response(file as BodyInit) : new Response('', { status: 404 });
};
setErrorSink(() => {});
const alert = vi.spyOn(page, 'alert').mockImplementation(() => {});

beforeEach(() => {
  Logger.getMe().level = 'OFF';
  vi.spyOn(Logger.getMe(), 'error').mockImplementation((message) => errors.push(String(message)));
  loader.release('res/atlas/ui/baseUI.json');
  [missing, fetched, sent, errors] = ['', [], [], []];
  alert.mockClear();
});

/** Has some requests of a test answered in another way. */
function answerOtherwise(answer: (fetch: typeof network.fetch) => typeof network.fetch): void {
  const { fetch } = network;
  network.fetch = answer(fetch);
  onTestFinished(() => {
    network.fetch = fetch;
  });
}

/** What the loading screen said, in order. */
function reports(): ProgressInfo[] {
  const bodies = sent.filter((notice) => notice.getName() === 'showProgress');
  return bodies.map((notice) => notice.getBody() as ProgressInfo);
}

/** Runs the chain until nothing moves any more; gives the notices except those of progress. */
async function run(settings: Record<string, string> = {}): Promise<string> {
  const properties: Record<string, string> = { ...defaults, ...settings };
  for (const [type, pattern] of Object.entries(urlPatterns)) {
    properties[urlProperty(type)] = pattern;
  }
  const context = {
    logger: Logger.getMe(),
    getHeader: () => ({ totem: 'resource' }),
    getText: (key: string) => properties[key] ?? '',
    sendNotice: (notice: TotemNotice) => {
      sent.push(notice);
      if (notice.getName() === 'resVerOk') queueMicrotask(() => command('screenShown'));
    },
  };
  leader = create(ResLeader, context as unknown as BundleContext);
  leader.initializeLeader();
  leader.handleBootCommand('startPreLoading');
  for (let idle = 0; idle < 20; idle++) {
    const before = fetched.length + sent.length;
    await new Promise((resolve) => setTimeout(resolve, 1));
    if (fetched.length + sent.length > before) idle = 0;
  }
  const names = sent.map((notice) => notice.getName());
  return names.filter((name) => name !== 'showProgress').join(' ');
}

/** Gives a command that is carried out once the player sees the present screen. */
function command(name: 'screenShown' | 'addFeatures'): void {
  leader.handleBootCommand(name);
  for (let frame = 0; frame < 2; frame++) frameLoop.step(16);
}

const whole = 'resVerOk preLoadingOK throwStatistics gamePlayLoaded startLogin';

test('the whole way', async () => {
  expect(await run()).toBe(whole);
  expect(errors).toEqual([]);
  expect(ResourceStored.bannedWords).toEqual(['AB', 'CD', '']);
  expect(ResourceStored.rawTplData).toBeNull();
  expect(scenes.get('replaced')).toEqual({ type: 'Box' });
  expect(fetched[0]).toBe('resCfg/resCfg?v=1.0');
  expect(fetched.at(-1)).toBe('template/templates?v=7');
  expect(reports().findLast(({ curDoor }) => curDoor === 4)?.progress).toBe(1);
  expect(reports().every(({ maxDoor }) => maxDoor === 10)).toBe(true);
});

test.each<[string, string, string | undefined]>([
  ['resCfg/resCfg', '', '加载资源版本号错误'],
  ['font/SIMKAI.ttf', whole, undefined],
  ['template/nameTable', 'resVerOk', '加载名字库错误'],
  ['protobuf/about_mail.proto', 'resVerOk', '加载协议错误'],
  [
    'template/bannedWords',
    'resVerOk preLoadingOK throwStatistics gamePlayLoaded',
    '加载屏蔽字库错误',
  ],
  ['uiCfg/ui.json', whole, undefined],
  [
    'res/atlas/ui/baseUI.json',
    'resVerOk preLoadingOK throwStatistics gamePlayLoaded',
    '加载基础UI资源错误',
  ],
  [
    'template/templates',
    'resVerOk preLoadingOK throwStatistics gamePlayLoaded',
    '加载模板信息错误',
  ],
])('without %s', async (file, notices, error) => {
  missing = file;
  expect(await run()).toBe(notices);
  expect(errors[0]).toBe(error);
  expect(reports().at(-1)!.desc).toBe(`(${error ?? '模板信息加载中...'})`);
  expect(alert).toHaveBeenCalledTimes(file === 'resCfg/resCfg' ? 1 : 0);
});

test('a font that could not be had is asked for again, while the loading goes on', async () => {
  const file = 'font/SIMKAI.ttf';
  missing = file;
  expect(await run()).toBe(whole);
  expect(fetched.filter((url) => url === file)).toHaveLength(1);
  missing = '';
  frameLoop.step(10_000);
  await expect.poll(() => fetched.filter((url) => url === file)).toHaveLength(2);
});

test('whoever sees no loading screen for some seconds is told, until it comes after all', async () => {
  const { fetch } = network;
  let answer = () => {};
  const silence = new Promise<void>((resolve) => {
    answer = resolve;
  });
  network.fetch = (url) => silence.then(() => fetch(url));
  const withdraw = vi.spyOn(page, 'withdrawAlert');
  expect(await run()).toBe('');
  frameLoop.step(10_000);
  expect(alert).toHaveBeenCalledExactlyOnceWith(expect.any(String), expect.any(Function));
  answer();
  await expect.poll(() => sent.at(-1)!.getName()).toBe('startLogin');
  expect(withdraw).toHaveBeenCalledWith(alert.mock.lastCall![0]);
  frameLoop.step(10_000);
  expect(alert).toHaveBeenCalledOnce();
  network.fetch = fetch;
});

test('nobody is told so while the first files come slowly', async () => {
  let bring: (part: Uint8Array | null) => void = () => {};
  const body = new ReadableStream<Uint8Array>({
    start(stream) {
      bring = (part) => (part ? stream.enqueue(part) : stream.close());
    },
  });
  answerOtherwise((fetch) => async (url) => {
    return url.startsWith('resCfg') ? new Response(body) : fetch(url);
  });
  await run();
  for (const byte of files['resCfg/resCfg'] as Uint8Array) {
    frameLoop.step(5000);
    bring(Uint8Array.of(byte));
    await new Promise((resolve) => setTimeout(resolve));
  }
  bring(null);
  await expect.poll(() => sent.at(-1)!.getName()).toBe('startLogin');
  expect(alert).not.toHaveBeenCalled();
});

test('a damaged file counts as a missing one', async () => {
  const good = files['template/nameTable']!;
  files['template/nameTable'] = 'no zlib stream';
  expect(await run()).toBe('resVerOk');
  expect(errors).toEqual(['加载名字库错误']);
  files['template/nameTable'] = good;
});

test('damaged tables are shown, kept, and read again when a role has been chosen', async () => {
  const good = files['template/templates']!;
  files['template/templates'] = writeTemplates(tables).subarray(0, 10);
  expect(await run()).not.toContain('startLogin');
  expect(alert).toHaveBeenCalledOnce();
  files['template/templates'] = good;

  sent = [];
  leader.execute(new TotemNotice('1.7'));
  frameLoop.step(60);
  expect(sent).toEqual([]);
  ResourceStored.rawTplData = good as Uint8Array;
  leader.execute(new TotemNotice('1.7'));
  frameLoop.step(60);
  expect(sent.map((notice) => notice.getName())).toEqual(['startLogin']);
});

test('the features come behind the screen of the login, when their script can be had', async () => {
  const makeFeatures = vi.fn();
  const errorSink = vi.fn();
  setErrorSink(errorSink);
  const load = vi.spyOn(PreloadChain, 'loadFeatures').mockResolvedValue({ makeFeatures });
  for (let failed = 0; failed < 8; failed++) load.mockRejectedValueOnce(new Error('offline'));
  await run();
  expect(load).not.toHaveBeenCalled();
  vi.useFakeTimers();
  sent = [];
  for (let state = 0; state < 2; state++) command('addFeatures');
  await vi.advanceTimersByTimeAsync(15_000);
  expect(reports().at(-1)!.desc).toBe('(加载程序错误)');
  await vi.advanceTimersByTimeAsync(15_000);
  vi.useRealTimers();
  expect(sent.at(-1)!.getName()).toBe('baseLoadingOk');
  expect([makeFeatures.mock.calls.length, errorSink.mock.calls.length]).toEqual([1, 0]);
});

test('features whose script throws are reported', async () => {
  const error = new Error('mine');
  const reported = new Promise((resolve) => setErrorSink(resolve));
  vi.spyOn(PreloadChain, 'loadFeatures').mockRejectedValue(error);
  await run();
  command('addFeatures');
  expect(await reported).toBe(error);
  expect(reports().at(-1)!.desc).toBe('(加载程序错误)');
});

test('whose features have gone with a new build is told to load the page anew', async () => {
  const load = vi.spyOn(PreloadChain, 'loadFeatures').mockClear();
  load.mockRejectedValue(new Error('404'));
  vi.spyOn(page, 'isOutdated').mockResolvedValueOnce(true);
  const reload = vi.spyOn(page, 'reload').mockImplementation(() => {});
  await run();
  alert.mockImplementationOnce((_text, closed) => closed?.());
  command('addFeatures');
  await expect.poll(() => reload).toHaveBeenCalled();
  expect(load).toHaveBeenCalledOnce();
});

test('schemas and pictures that are read while the font is on its way are not fetched again', async () => {
  let bringFont = () => {};
  const font = new Promise<void>((resolve) => {
    bringFont = resolve;
  });
  answerOtherwise((fetch) => async (url) => {
    const response = await fetch(url);
    if (url.startsWith('font/')) await font;
    return response;
  });
  expect(await run()).toBe('resVerOk');
  await expect.poll(() => fetched).toContain('res/atlas/ui/baseUI.png');
  expect(fetched).toContain('protobuf/about_mail.proto');
  bringFont();
  await expect.poll(() => sent.at(-1)!.getName()).toBe('startLogin');
  expect(new Set(fetched).size).toBe(fetched.length);
});

test('of a damaged pack of maps those before the damage can be entered', async () => {
  await run();
  const data = deflate(new Uint8Array([7]));
  const pack = new ByteArray();
  for (const length of [data.length, -5]) {
    pack.writeByte(1);
    pack.writeUTFBytes(length > 0 ? 'a' : 'b');
    pack.writeInt(length);
    pack.writeBytes(data);
  }
  leader.mapCfgLoaded(pack.toUint8Array());
  expect(Object.entries(ResourceStored.mapCfg)).toEqual([['a', new Uint8Array([7])]]);
  expect(errors).toEqual(['加载地图配置文件错误']);
});

test('layouts are loaded only when the setting says so', async () => {
  expect(await run({ 'system.loadUI': 'false' })).toBe(whole);
  expect(fetched).not.toContain('uiCfg/ui.json');
});

test('the split edition runs only modules that it knows', async () => {
  const split = {
    'system.subPack': 'true',
    'system.pfApi': 'publisher.js',
    'system.gamePlayVer': '9',
  };
  const digest = createHash('sha256').update(publisher).digest('hex');
  buildSettings.moduleDigests = {
    'publisher.js': digest,
    'gamePlay9.js': '0'.repeat(64),
  };
  expect(await run(split)).toBe(whole);
  expect(fetched[0]).toBe(`js/publisher.js?v=${digest}`);
  class Own {}
  expect(PfApi.getMe().constructor.name).toBe('Kit');
  expect(ProgramModules.classOf('RenderProxy', Own)).toBe(Own);
});

test('a module that the browser has kept since it was the wrong one is fetched past its cache', async () => {
  const kept = files['js/publisher.js'] as string;
  const present = `${kept}\n// of today`;
  buildSettings.moduleDigests = {
    'publisher.js': createHash('sha256').update(present).digest('hex'),
  };
  answerOtherwise((fetch) => async (url, init) => {
    return init?.cache === 'reload' ? new Response(present) : fetch(url, init);
  });
  const replaceMe = vi.spyOn(PfApi, 'replaceMe');
  expect(await run({ 'system.subPack': 'true', 'system.pfApi': 'publisher.js' })).toBe(whole);
  expect(replaceMe).toHaveBeenCalledOnce();
});

test.each([
  ['font', 'font/SIMKAI.ttf'],
  ['module of the game play', 'js/gamePlay9.js'],
])('a %s that hangs does not stop the start', async (_what, file) => {
  const hanging = new Promise<Response>((resolve) => {
    onTestFinished(() => resolve(new Response('late')));
  });
  answerOtherwise((fetch) => (url, init) => (url.startsWith(file) ? hanging : fetch(url, init)));
  const notices = await run({ 'system.subPack': 'true', 'system.gamePlayVer': '9' });
  expect(notices).not.toContain('startLogin');
  frameLoop.step(12_000);
  await expect.poll(() => sent.at(-1)!.getName()).toBe('startLogin');
});

test('the mini-game edition has its schemas in a package of the runtime', async () => {
  PfApi.getMe().wxApp = true;
  const schema = 'syntax = "proto3"; package netData; message stTry { uint32 id = 1; }';
  const loadPackage = vi.fn<MiniGameHost['loadPackage']>((_name, progress, done) => {
    progress(1, 4);
    done({ 'about_login.proto': schema });
  });
  miniGame.host = { loadPackage };
  expect(await run()).toBe(whole);
  expect(loadPackage.mock.calls[0]![0]).toBe('protobuf');
  expect(fetched.some((url) => url.startsWith('protobuf/'))).toBe(false);
  expect(ResourceStored.pbRoot!.has('netData.stTry')).toBe(true);
  expect(reports()).toContainEqual({
    progress: 0.25,
    desc: '协议加载中...',
    curDoor: 4,
    maxDoor: 10,
  });

  for (const damaged of [null, { 'about_login.proto': 'message' }]) {
    [sent, errors] = [[], []];
    loadPackage.mockImplementation((_name, _progress, done) => done(damaged));
    expect(await run()).toBe('resVerOk');
    expect(errors).toEqual(['加载协议错误']);
  }
});
