import { expect, test } from 'vitest';
import { readGrabs, updateRedBags } from './RedBags';

const now = 1_709_712_000;

const bag = (i64onlyid: number, redpackindex: number, grabinfo = '') => ({
  i64onlyid,
  redpackindex,
  grabinfo,
  delivername: '甲',
  deliversex: 1,
  leftresnum: 5,
  clanid: 7,
  endtime: 0,
});

const all = updateRedBags(
  [],
  {
    updatetype: 0,
    infos: [bag(1, 1), bag(2, 3, `${now},5,1,我;`), bag(3, 2), bag(4, 2)],
    clanredpackcursize: 4,
  },
  '我',
);

test.each([
  ['a full list', all, [3, 4, 1, 2]],
  ['a new bag', change(bag(5, 3)), [5, 3, 4, 1, 2]],
  [
    'one that the player has grabbed',
    change(bag(3, 2, `${now},1,0,乙;${now},5,1,我;`)),
    [4, 1, 2, 3],
  ],
  ['a message without bags', change(), [3, 4, 1, 2]],
])('%s stands in the order of use', (_name, list, ids) => {
  expect(list.map(({ i64onlyid }) => i64onlyid)).toEqual(ids);
});

function change(...infos: ReturnType<typeof bag>[]) {
  return updateRedBags(all, { updatetype: 1, infos, clanredpackcursize: 5 }, '我');
}

test.each([
  ['keep their commas', '甲,乙', '甲,乙'],
  ['write no line for somebody else', 'b;1,9,0,s1.我', 'b;1,9,0,s1.我'],
  ['are clean', '甲\n\u202e乙', '甲□乙'],
])('names %s', (_name, name, shown) => {
  const grabs = readGrabs(`${now},5,1,${name};${now},3,0,丙;`);
  expect(grabs).toEqual([
    { time: now, amount: 5, sex: 1, name: shown },
    { time: now, amount: 3, sex: 0, name: '丙' },
  ]);
});

test('nobody has grabbed anything yet', () => {
  expect(readGrabs('')).toEqual([]);
});
