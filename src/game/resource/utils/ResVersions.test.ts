/*
 * Checks how resource addresses get their `?v=` suffix and how the loader builds an address from
 * type, id and clip. One version table is written and read back at load time and shared by the
 * tests, so a new row can change several cases. `beforeEach` takes away the native shell that the
 * first test installs, as no versions are added inside it.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { loader, nativeShell } from '#engine';
import { writeVersions } from '#tools/tables/writeVersions';
import { ResLoader } from '../loader/ResLoader';
import { ResVersions } from './ResVersions';

// A later row replaces an earlier one, so `bg.jpg` ends at 12. Version 0 and `x`, which parses to
// NaN, are falsy and give no suffix.
ResVersions.read(
  writeVersions([
    ['avatar/10023', 4],
    ['ui/common', 5],
    ['ui/common/bg.jpg', 1],
    ['ui/common/bg.jpg', 12],
    ['icon/old.png', 0],
    ['icon/odd.png', 'x'],
    ['mapCfg/1', 6],
    ['protobuf/baseStructs.proto', 8],
  ]),
);

beforeEach(() => {
  nativeShell.host = null;
});

test.each([
  ['avatar/10023/10023.sk', '?v=4'],
  ['avatar/10023/run/A0.json', '?v=4'],
  ['avatar/10023', ''],
  ['ui/common/bg.jpg', '?v=12'],
  ['ui/common/other.jpg', ''],
  ['icon/old.png', ''],
  ['icon/odd.png', ''],
  ['mapCfg/1', '?v=6'],
])('%s gets "%s"', (path, suffix) => {
  expect(ResVersions.format(path)).toBe(path + suffix);
  nativeShell.host = {
    createClass: () => ({ call() {}, callWithBack() {} }),
    exit() {},
    onBack: null,
  };
  expect(ResVersions.format(path)).toBe(path);
});

test.each([
  ['./', '', 'protobuf/baseStructs.proto', './protobuf/baseStructs.proto?v=8'],
  ['./', './protobuf/a.proto?v=2', 'baseStructs.proto', './protobuf/baseStructs.proto?v=8'],
  ['https://x.y/r/', 'https://x.y/r/protobuf/a.proto', 'b.proto', 'https://x.y/r/protobuf/b.proto'],
])('schema file under %s, asked for by "%s"', (base, origin, name, url) => {
  // `./protobuf/a.proto?v=2` contains the base, so what follows its last slash, old version
  // included, gives way to the new name.
  loader.basePath = base;
  expect(ResVersions.schemaUrl(origin, name)).toBe(url);
});

describe('addresses of resources', () => {
  test.each<[string, string | number, string | undefined, string | null]>([
    ['avatar', 10023, '10023.sk', 'avatar/10023/10023.sk'],
    ['map', 1001, undefined, 'map/1001'],
    ['uiAtlasClip', 'pk', 'first.png', 'ui/pk/first.png'],
    ['uiAtlas', 'baseUI.json', '', 'res/atlas/ui/baseUI.json'],
    ['icon', '$&.png', 'ignored', 'icon/$&.png'],
    ['bitmapFont', 'num', undefined, 'bitmapFont/num.fnt'],
    ['unknown', 1, undefined, null],
  ])('%s %s %s', (type, id, clip, url) => {
    expect(ResLoader.getFullResUrl(type, id, clip)).toBe(url);
  });
});
