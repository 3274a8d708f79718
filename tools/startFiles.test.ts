import { expect, test } from 'vitest';
import { startFiles } from './startFiles';

test('a folder that lacks a file of the start is no build', () => {
  expect(() => startFiles('tools')).toThrow('lacks assets/index-');
});
