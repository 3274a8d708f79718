import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { device } from '../page/Device';
import { stage } from './Stage';
import { TextInput } from './TextInput';

const page = document.createElement('div');

beforeAll(async () => {
  page.style.cssText = 'position: absolute; left: 0; top: 0';
  document.body.append(page);
  await stage.start(page);
  device.isDesktop = false;
  stage.screenMode = 'vertical';
});

afterEach(() => {
  stage.removeChildren();
});

/** A page on a phone of 740 x 360 that is held so. */
function hold(way: 'portrait' | 'landscape', width: number, height: number): void {
  vi.spyOn(window.screen.orientation, 'type', 'get').mockReturnValue(`${way}-primary`);
  vi.spyOn(window.screen, 'width', 'get').mockReturnValue(way === 'portrait' ? 360 : 740);
  vi.spyOn(window.screen, 'height', 'get').mockReturnValue(way === 'portrait' ? 740 : 360);
  vi.spyOn(window.visualViewport!, 'height', 'get').mockReturnValue(height);
  Object.assign(page.style, { width: `${width}px`, height: `${height}px` });
}

const nextPicture = () =>
  new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn)));

/** Where the picture lies in the page, and whether it is turned. */
function picture() {
  const { frame } = stage.screen!;
  const { x, y, width, height } = frame.getBoundingClientRect();
  return [x, y, width, height, frame.style.transform.includes('rotate')];
}

it.each([
  ['portrait', 360, 740, false],
  ['landscape', 740, 360, true],
  // Two programs share the screen.
  ['portrait', 360, 300, false],
  ['landscape', 350, 360, false],
  ['landscape', 390, 360, false],
] as const)('on a phone in %s a page of %s x %s is filled', async (way, width, height, turned) => {
  hold(way, width, height);
  await expect.poll(picture).toEqual([0, 0, width, height, turned]);
});

it('a keyboard leaves the picture as it is, and turning the phone fits it to the page', async () => {
  hold('portrait', 360, 740);
  await expect.poll(picture).toEqual([0, 0, 360, 740, false]);
  const input = stage.addChild(new TextInput()).size(300, 40).pos(0, 700);
  input.focus = true;
  hold('portrait', 360, 400);
  await nextPicture();
  expect(picture()).toEqual([0, 0, 360, 740, false]);
  hold('landscape', 740, 200);
  await expect.poll(picture).toEqual([0, 0, 740, 200, true]);
  // The player closes the keyboard without leaving the field.
  hold('landscape', 740, 360);
  await expect.poll(picture).toEqual([0, 0, 740, 360, true]);
});

it('a page that became lower while a field was in use is filled once that is left', async () => {
  hold('portrait', 360, 740);
  await expect.poll(picture).toEqual([0, 0, 360, 740, false]);
  const input = stage.addChild(new TextInput()).size(300, 40).pos(0, 700);
  input.focus = true;
  hold('portrait', 360, 300);
  await nextPicture();
  input.focus = false;
  await expect.poll(picture).toEqual([0, 0, 360, 300, false]);
});
