/*
 * Checks which layers `GameStage` shows and lets take input after a row of states, and how its
 * debug console and the clipping behave. Each test gets a new `GameStage` on the engine's one
 * stage. `layers` names its layers from the lowest to the topmost, and `namesOf` picks the names
 * that meet a condition, in that same order.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Label, type Sprite, stage } from '#engine';
import { GameStage } from './GameStage';

/**
 * Kept in the order of `layers`, since the names are compared as one joined text.
 */
const lockable = ['map', 'module', 'main', 'float', 'tips', 'boot', 'maploader', 'alert'];
/**
 * No state hides these, so they are filtered out before the switched layers are compared.
 */
const always = ['sky', 'mainMask', 'alert', 'debug'];

let game: GameStage;

function layers(): Record<string, Sprite> {
  return {
    map: game.getMap(),
    module: game.getModule(),
    sky: game.getSky(),
    main: game.getMain(),
    float: game.getFloat(),
    tips: game.getTips(),
    mainMask: game.getMainMask(),
    boot: game.getBoot(),
    maploader: game.getMaploader(),
    preloader: game.getPreloader(),
    alert: game.getAlert(),
    debug: game.getDebug(),
  };
}

function namesOf(matches: (layer: Sprite) => boolean): string {
  const entries = Object.entries(layers()).filter(([, layer]) => matches(layer));
  return entries.map(([name]) => name).join(' ');
}

beforeEach(() => {
  // The stage outlives a test, and layers left from the last one would spoil the comparison of its
  // children.
  stage.removeChildren();
  game = new GameStage(stage);
});

test('the layers lie on the stage from the map to the debug layer', () => {
  expect(stage.children).toEqual(Object.values(layers()));
});

const screens = 'map module main float tips';

// The states are set one after another on a new `GameStage`. After "login normal" the boot layer
// still shows, because `normal` does not decide on it. "nonsense" leaves the lock alone but
// becomes the present state, so the `normal` after it takes effect and unlocks.
test.each([
  ['', 'preloader', true],
  ['login', 'boot', true],
  ['login normal', `${screens} boot`, true],
  ['login normal preloading', 'preloader', true],
  ['normal', screens, true],
  ['normal maploading', 'maploader', true],
  ['login maploading', 'boot maploader', true],
  ['normal lock', screens, false],
  ['normal lockalert', screens, false],
  ['normal lock alert', screens, true],
  ['normal lock debugConsole', screens, false],
  ['normal lock nonsense normal', screens, true],
])('after "%s" these show: %s', (states, shown, open) => {
  // Splitting an empty text gives one empty entry; without the filter it would be set as a state.
  for (const state of states.split(' ').filter(Boolean)) game.setState(state);
  const switched = namesOf((layer) => layer.visible)
    .split(' ')
    .filter((name) => !always.includes(name));
  expect(new Set(switched)).toEqual(new Set(shown.split(' ')));
  expect(namesOf((layer) => layer.visible)).toMatch(/sky.*mainMask.*alert.*debug/);
  expect(namesOf((layer) => layer.input === 'off')).toBe(open ? '' : lockable.join(' '));
});

test('the low console shows the last line whole, the high one many', () => {
  game.toggleShowDebugTxt();
  // Child 0 is the version label from the constructor; the console's label was added after it by
  // the toggle.
  const text = game.getDebug().childAt(1) as Label;
  for (let line = 1; line <= 150; line++) game.debugInfo(`line ${line}`);
  const seen = () => {
    // Turns the scroll position into a line number, rounded up so that a line cut off at the top
    // does not count as seen.
    const first = Math.ceil((text.scrollY / text.textHeight) * text.lines.length);
    return [text.height, text.lines.slice(first).map((line) => line.split(' clientVer')[0])];
  };
  expect([text.lines.length, seen()]).toEqual([100, [40, ['line 150']]]);
  for (const height of [600, 40]) {
    // Two clicks at one place make the double click: the first pair opens the console from 40 to
    // 600, the second closes it again.
    for (let click = 0; click < 2; click++) {
      stage.pointer.press(50, 20);
      stage.pointer.release(50, 20);
    }
    expect(text.height).toBe(height);
  }
});

test('the present state again leaves alone what others have changed', () => {
  game.setState('normal');
  // Stands for another part of the program that blocks a layer; running the state again would set
  // it back to `auto`.
  game.getMain().input = 'off';
  game.setState('normal');
  expect(game.getMain().input).toBe('off');
});

test.each([
  ['a fraction of a pixel, as on phones of 16:9', 750.4, false],
  ['more than that', 760, true],
])('a screen that is wider than the design by %s has its layers cut off: %s', (_, width, cut) => {
  stage.fit(width, 1334);
  expect(game.getMain().clip !== null).toBe(cut);
  // Back to the design size, because later tests use the same stage.
  stage.fit(750, 1334);
});
