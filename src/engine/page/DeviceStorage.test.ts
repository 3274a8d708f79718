/*
 * Puts other stores behind `source`: first a working one on a map, then ones that refuse, to check
 * what is read after writing and removing.
 */
import { expect, test } from 'vitest';
import { DeviceStorage } from './DeviceStorage';

test('absent, damaged and removed values read as null', () => {
  const values = new Map<string, string>();
  const storage = new DeviceStorage();
  storage.source = () => ({
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => values.set(key, value),
    removeItem: (key) => values.delete(key),
  });
  storage.setJson('user', { name: '剑客' });
  expect(storage.getJson('user')).toEqual({ name: '剑客' });
  storage.setText('user', '{damaged');
  expect([storage.getJson('user'), storage.getJson('none')]).toEqual([null, null]);
  storage.remove('user');
  expect(storage.getText('user')).toBeNull();
});

/**
 * Serves both as a `source` that throws and as a method of a store that does.
 */
const fail = () => {
  throw new Error('refused');
};

test.each([
  ['the device keeps nothing', fail],
  ['its store is full', () => ({ getItem: () => 'old', setItem: fail, removeItem: fail })],
])('values last as long as the page where %s', (_why, source) => {
  const storage = new DeviceStorage();
  storage.source = source;
  storage.setJson('key', [1]);
  expect(storage.getJson('key')).toEqual([1]);
  storage.remove('key');
  // The full store still answers 'old'; the removal noted in memory has to hide it.
  expect(storage.getText('key')).toBeNull();
});
