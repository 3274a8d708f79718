import { expect, test } from 'vitest';
import { create, List, stage } from '#engine';
import { keepPlaces } from './keepPlaces';

test('rows stay in their places, and new ones follow, until the list is opened again', () => {
  const list = create(List);
  const show = (rows: string) => keepPlaces(list, [...rows], (row) => row).join('');
  stage.addChild(list);
  expect([show('abc'), show('bca'), show('dba')]).toEqual(['abc', 'abc', 'abd']);
  list.removeSelf();
  expect(show('dba')).toBe('dba');
  stage.addChild(list);
  expect([show('bca'), show('abc')]).toEqual(['bca', 'bca']);
});
