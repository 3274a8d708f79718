import { expect, test } from 'vitest';
import { readGrabs, updateRedBags } from './RedBags';

const bag = (i64onlyid: number, redpackindex: number, grabinfo = '') => ({
  ...{ i64onlyid, redpackindex, grabinfo, delivername: '甲', deliversex: 1 },
  ...{ leftresnum: 5, clanid: 7, endtime: 0 },
});

const all = updateRedBags(
  [],
  {
    updatetype: 0,
    infos: [bag(1, 1), bag(2, 3, '9,5,1,我;'), bag(3, 2), bag(4, 2)],
    clanredpackcursize: 4,
  },
  '我',
);

test.each([
  ['a full list', all, [3, 4, 1, 2]],
  ['a new bag', change(bag(5, 3)), [5, 3, 4, 1, 2]],
  ['one that the player has grabbed', change(bag(3, 2, '9,1,0,乙;9,5,1,我;')), [4, 1, 2, 3]],
  ['a message without bags', change(), [3, 4, 1, 2]],
])('%s stands in the order of use', (_name, list, ids) => {
  expect(list.map(({ i64onlyid }) => i64onlyid)).toEqual(ids);
});

function change(...infos: ReturnType<typeof bag>[]) {
  return updateRedBags(all, { updatetype: 1, infos, clanredpackcursize: 5 }, '我');
}

test('pieces without a name are no grabs, and names keep their commas', () => {
  expect(readGrabs('9,5,1,甲,乙;;7,7,7;')).toEqual([{ time: 9, amount: 5, sex: 1, name: '甲,乙' }]);
});
