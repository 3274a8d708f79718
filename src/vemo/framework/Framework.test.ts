/*
 * Tests the delivery of notices, suspension and the handover of totems on a real Framework whose
 * built-in bundles are all TestLeaders. A leader writes each notice into the shared list and then
 * runs the reaction set for it, if there is one. The helper frame() moves the loop on by one step
 * and returns what arrived in it. Time comes from a variable, so a handler can seem slow without
 * any waiting.
 */
import { beforeEach, expect, test } from 'vitest';
import { classes, clock, create, frameLoop, setErrorSink, stage } from '#engine';
import { Logger } from '../tools/log/Logger';
import { BundleContext } from './BundleContext';
import { builtInEnvironment } from './builtInEnvironment';
import { Framework } from './Framework';
import { Leader } from './Leader';
import type { IBundleActivator } from './roles';
import type { TotemNotice } from './TotemNotice';

/** What each totem's leader received, in order: "totem:notice". */
let received: string[];
let errors: unknown[];
let framework: Framework;
/**
 * Runs on from test to test, as beforeEach does not set it back.
 */
let now = 0;

class TestLeader extends Leader {
  /** What to do on a notice, by its name. */
  readonly reactions: Record<string, () => void> = {};

  override execute(notice: TotemNotice): void {
    received.push(`${this.getTotem()}:${notice.getName()}`);
    this.reactions[notice.getName()]?.();
  }
}

class TestActivator implements IBundleActivator {
  start(context: BundleContext): void {
    context.addBundle(create(TestLeader, context));
  }
}

function leader(totem: string): TestLeader {
  return framework.totemManager.getLeaderByTotem(totem) as TestLeader;
}

function listen(name: string, ...totems: string[]): void {
  for (const totem of totems) framework.totemManager.registerNotice(name, totem);
}

/**
 * Starts a new list, so what was delivered directly before the call is not in the result.
 */
function frame(): string[] {
  received = [];
  frameLoop.step(16);
  return received;
}

beforeEach(() => {
  Logger.getMe().level = 'OFF';
  clock.source = () => now;
  received = [];
  errors = [];
  // Collects the errors, so that a test can compare what was reported.
  setErrorSink((error) => errors.push(error));
  // The activators must be registered before the framework starts, or their bundles could not be
  // installed. Entries that are not objects have no activator and are skipped.
  for (const entry of Object.values(builtInEnvironment)) {
    if (typeof entry === 'object') classes.register(entry.activator, TestActivator);
  }
  framework = create(Framework);
  framework.setProperty('system.log', 'OFF');
  framework.start(new BundleContext(framework, stage, null));
});

test('queued notices arrive in the next frame, in the order in which they were posted', () => {
  listen('a', 'map', 'login');
  listen('b', 'login');
  // The same pair again: map still gets each notice once.
  listen('a', 'map');
  // Level 1, like the default level of the next calls, puts the notice into the queue.
  leader('boot').send('a', null, null, 1);
  leader('boot').send('b');
  leader('boot').send('nobody');
  leader('login').send('a');
  expect(received).toEqual([]);
  expect(frame()).toEqual(['map:a', 'login:a', 'login:b', 'map:a', 'login:a']);
  expect(frame()).toEqual([]);
});

test('a notice of level 0 is through before its sender goes on', () => {
  listen('outer', 'map', 'login');
  listen('inner', 'boot');
  // This runs while outer is still on its way from map to login, so inner reaches boot in between.
  leader('map').reactions.outer = () => leader('map').send('inner', null, null, 0);
  leader('demo').send('outer', null, null, 0);
  expect(received).toEqual(['map:outer', 'boot:inner', 'login:outer']);
});

test('a slow notice leaves the rest to the next frame', () => {
  listen('slow', 'map');
  listen('quick', 'map');
  leader('map').reactions.slow = () => {
    // After this jump of 17 the frame delivers nothing more, and the last two notices wait.
    now += 17;
  };
  for (const name of ['quick', 'slow', 'quick', 'quick']) leader('demo').send(name);
  expect(frame()).toEqual(['map:quick', 'map:slow']);
  expect(frame()).toEqual(['map:quick', 'map:quick']);
});

test('a handler that fails costs nobody else the notice', () => {
  const failure = new Error('broken handler');
  listen('a', 'map', 'login');
  leader('map').reactions.a = () => {
    throw failure;
  };
  leader('demo').send('a');
  leader('demo').send('a');
  expect(frame()).toEqual(['map:a', 'login:a', 'map:a', 'login:a']);
  // One error for each notice, as the handler fails both times.
  expect(errors).toEqual([failure, failure]);
});

test('while suspended only notices of level 0 arrive; the others wait in order', () => {
  listen('a', 'map');
  listen('b', 'map');
  // Takes effect within the running frame: both b stay in the queue.
  leader('map').reactions.a = () => framework.suspend();
  for (const name of ['a', 'b', 'b']) leader('demo').send(name);
  expect(frame()).toEqual(['map:a']);
  leader('demo').send('b', null, null, 0);
  // The direct notice joins the list of the last frame, which still holds map:a.
  expect(received).toEqual(['map:a', 'map:b']);
  expect(frame()).toEqual([]);
  framework.resume();
  expect(frame()).toEqual(['map:b', 'map:b']);
});

test('a leader of a higher level takes its totem over; its reserve follows it', () => {
  // Names its notice itself, so the test needs no listen() for it.
  class Listener extends TestLeader {
    override getLeaderNoticeList(): readonly string[] {
      return ['a'];
    }
  }
  const context = framework.bundleManager.getBundlesContext('game.bry.map');
  const first = context.addBundle(create(Listener, context, 1));
  // An equal level does not displace the leader that came first, so this one stays in reserve.
  const reserve = context.addBundle(create(Listener, context, 1));
  expect(leader('map')).toBe(first);
  leader('demo').send('a');
  expect(frame()).toEqual(['map:a']);
  first.die();
  // With first dead, the totem goes to the reserve and not back to the leader made at the start.
  framework.updateLeaders();
  expect(leader('map')).toBe(reserve);
});
