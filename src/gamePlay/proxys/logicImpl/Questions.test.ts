import { expect, test } from 'vitest';
import { Questions } from './Questions';

test('on the next line each window asks for what it shows: all of its lists, or that of the open tab', () => {
  const [page, popup] = [new Questions(), new Questions()];
  let asked: string[] = [];
  const ask = (...bodies: string[]) => {
    for (const body of bodies) Questions.keep(body.charAt(0), body, () => asked.push(body));
  };
  const again = () => {
    asked = [];
    for (const window of [page, popup]) window.askAgain();
    return asked.join(' ');
  };
  page.take(() => ask('a1', 'b1', 'b2', 'b2'));
  ask('a2', 'b1', 'c1');
  expect(again()).toBe('a2 b1 b2');
  popup.take(() => ask('a3'));
  ask('a4');
  expect(again()).toBe('a2 b1 b2 a4');
  popup.forget();
  ask('a5');
  expect(again()).toBe('a5 b1 b2');
});
