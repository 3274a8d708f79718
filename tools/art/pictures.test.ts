import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { expect, test } from 'vitest';
import type { AtlasData } from '#src/engine/load/AtlasData';
import { skins } from '#src/gamePlay/ui/kit/skins';
import { filesUnder } from '../pack/filesUnder';
import { readTable } from '../tables/readTable';

const drawn = filesUnder('public').filter((file) => /\.(png|jpg)$/.test(file));
const paths = new Set(drawn.map((file) => file.slice('public/'.length)));
const names = new Set(drawn.map((file) => basename(file)));

test('every picture that the code names is in the resource set', () => {
  const missing = filesUnder('src')
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) => {
      const asked = readFileSync(file, 'utf8').matchAll(/['"]([\w/]+\.(?:png|jpg))['"]/g);
      return Array.from(asked, ([, name = '']) => name)
        .filter((name) => !(name.includes('/') ? paths : names).has(name))
        .map((name) => `${file}: ${name}`);
    });
  expect(missing).toEqual([]);
});

test('the borders that a skin keeps fit into its picture', () => {
  const atlas = JSON.parse(readFileSync('public/res/atlas/ui/baseUI.json', 'utf8')) as AtlasData;
  for (const { skin, sizeGrid } of Object.values(skins)) {
    const frame = atlas.frames.find(({ name }) => atlas.prefix + name === skin);
    expect(frame, skin).toMatchObject({ w: frame?.sourceW, h: frame?.sourceH });
    const [top = 0, right = 0, bottom = 0, left = 0] = sizeGrid.split(',').map(Number);
    expect(left + right, skin).toBeLessThan(frame!.sourceW);
    expect(top + bottom, skin).toBeLessThan(frame!.sourceH);
  }
});

test.each([
  ['mydb_item_base_tbl_utf8', '物品图标'],
  ['mydb_cardobj_tbl', '头像'],
  ['mydb_cardobj_tbl', '卡牌资源'],
  ['mydb_monster_tbl', '怪物头像'],
  ['mydb_touxiangkuang_tbl', '头像框图片'],
  ['mydb_skillinfo_tbl', '技能图标', ''],
  ['mydb_status_tbl', '状态图标', ''],
])('every icon in %s, column %s, is drawn', (name, column, ending = '.png') => {
  const { columns, rows } = readTable(name);
  const icons = new Set(rows.map((row) => row[columns.indexOf(column)]!));
  expect([...icons].filter((icon) => !paths.has(`icon/${icon}${ending}`))).toEqual([]);
});
