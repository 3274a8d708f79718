import { expect, test } from 'vitest';
import { finalFights, groupFights, treeOf } from './bracket';
import type { Fight } from './sides';

/** "1a" is the first fight, which its attacker has won; "2b" his enemy, "3-" nobody yet. */
const fightOf = (text: string) => {
  const [place, result] = [Number(text[0]), text[1]!];
  const winside = 'ab-'.indexOf(result);
  return { groupindex: place, winside, attackername: `A${place}`, enemyname: `B${place}` } as Fight;
};

const shown = (fights: string, first: number) =>
  treeOf(fights.split(' ').map(fightOf), first).map((pairing) =>
    pairing ? `${pairing.attackername}:${pairing.enemyname}:${pairing.winside}` : '',
  );

test.each([
  ['nobody has won', '1- 2- 3- 4-', ['', '', '']],
  ['one of two has won', '1- 2a 3a 4-', ['', '', '']],
  ['two have won', '1a 2b 3b 4b', ['A1:B2:-1', 'B3:B4:-1', '']],
  ['the next fight is known', '1a 2b 3b 4b 5-', ['A5:B5:2', 'B3:B4:-1', '']],
  ['only the last is missing', '1a 2a 3a 4a 5b 6a', ['A5:B5:1', 'A6:B6:0', 'B5:A6:-1']],
  ['the first fights are missing', '5a 6a 7b', ['A5:B5:0', 'A6:B6:0', 'A7:B7:1']],
])('in a group where %s', (_, fights, later) => {
  expect(shown(fights, groupFights).slice(groupFights)).toEqual(later);
});

test('fights stand in their places, whatever their order', () => {
  expect(shown('2a 1b', finalFights)).toEqual(['A1:B1:1', 'A2:B2:0', 'B1:A2:-1']);
  expect(shown('2a', finalFights)).toEqual(['', 'A2:B2:0', '']);
});
