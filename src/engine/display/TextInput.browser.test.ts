import { beforeAll, beforeEach, expect, it } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { stage } from './Stage';
import { TextInput } from './TextInput';

let input: TextInput;
let events: string[];

beforeAll(async () => {
  document.body.style.cssText = 'margin: 0; height: 100vh';
  await stage.start(document.body);
});

beforeEach(() => {
  stage.removeChildren();
  events = [];
  input = stage.addChild(new TextInput()).size(300, 40);
  for (const type of ['focus', 'input', 'enter', 'blur'] as const) {
    input.on(type, { type }, function () {
      events.push(`${this.type} ${input.text}`);
    });
  }
});

function element(): HTMLInputElement {
  return document.querySelector('input')!;
}

it('lets the player type over it, and hears nothing of what code writes', async () => {
  input.restrict = '0-9';
  input.maxChars = 4;
  input.focus = true;
  await userEvent.keyboard('1a2');
  input.text = '7';
  expect(element().value).toBe('7');
  await userEvent.keyboard('890123{Enter}');
  input.focus = false;
  expect(element()).toBeNull();
  const typed = ['input 1', 'input 12', 'input 78', 'input 789', 'input 7890'];
  expect(events).toEqual(['focus ', ...typed, 'enter 7890', 'blur 7890']);
});

it('limits pasted text, and leaves an input method alone until its words are done', async () => {
  input.restrict = '\u4e00-\u9fa5';
  input.maxChars = 3;
  input.focus = true;
  await cdp().send('Input.insertText', { text: 'ab剑c圣' });
  expect(input.text).toBe('剑圣');
  await cdp().send('Input.imeSetComposition', {
    text: 'wu xing',
    selectionStart: 7,
    selectionEnd: 7,
  });
  expect(element().value).toBe('剑圣wu xing');
  expect(input.text).toBe('剑圣');
  await cdp().send('Input.insertText', { text: '无形' });
  expect([input.text, element().value]).toEqual(['剑圣无', '剑圣无']);
});

it('lies over the field at the scale of the stage, and leaves with it', () => {
  input.pos(100, 200).scale(2);
  input.focus = true;
  const scale = document.querySelector('canvas')!.clientWidth / stage.width;
  const { left, top, width } = element().getBoundingClientRect();
  expect(left).toBeCloseTo(100 * scale);
  expect(top).toBeCloseTo(200 * scale);
  expect(width).toBeCloseTo(600 * scale);
  input.removeSelf();
  expect(element()).toBeNull();
  expect(events).toEqual(['focus ', 'blur ']);
});
