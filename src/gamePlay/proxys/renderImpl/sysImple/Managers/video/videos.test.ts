import { expect, test } from 'vitest';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { passes } from './filterVideos';
import { OperType } from './OperType';
import { VideoManager } from './VideoManager';
import { VideoOperType } from './VideoOperType';

/** The kinds of the videos that were played. */
const played: unknown[] = [];

class Battles extends ManagerBase {
  handleChlgCombat(_record: unknown, _isReplay: boolean, kind: number): void {
    played.push(kind);
  }

  returnToBattle(): boolean {
    return false;
  }
}

const bench = new FeatureBench({ videoManager: VideoManager, combatChlgManager: Battles });

const [hot, arena, championship, ladder, duel, book] = [-1, 2, 9, 16, 18, 20];

const video = (resulttype: number, left: object, right: object, championleagueperiod = 0) =>
  ({
    resulttype,
    championleagueperiod,
    leftPlayer: left,
    rightPlayer: right,
  }) as netData.pbFightBriefing;

const ranked = (left: number, right: number) =>
  video(arena, { racerank: left }, { racerank: right });
const levelled = (left: number, right: number) => video(duel, { level: left }, { level: right });

test.each([
  ['everything', '0', ranked(3, 4), true],
  ['somebody without a place', '50', ranked(3, 0), true],
  ['the 50th is not behind the 50th', '50', ranked(3, 50), false],
  ['the 51st is', '50', ranked(51, 3), true],
  ['one of the first ten', '1_10', ranked(80, 10), true],
  ['nobody without a place', '1_10', ranked(80, 0), false],
  ['the last four', '1', video(championship, {}, {}, 1), true],
  ['the last 32', '1', video(championship, {}, {}, 2), false],
  ['a master', '60', levelled(12, 60), true],
  ['two beginners', '31_60', levelled(12, 30), false],
  ['any other kind', '7', video(ladder, {}, {}), true],
])('%s passes its filter', (_name, filter, info, shown) => {
  expect(passes(info, filter)).toBe(shown);
});

test.each([
  [hot, '0', '全部'],
  [arena, '1_10', '1-10名'],
  [arena, '50', '50名以后'],
  [championship, '2', '32强赛'],
  [duel, '31_60', '31-60级'],
  [duel, '60', '60级以上'],
  [ladder, '7', '全部'],
  [book, '0', ''],
])('the filter of kind %i with the key %s has its label', (kind, filter, label) => {
  expect(VideoOperType.getDesc(kind, filter, true)).toBe(label);
});

test('two battles that are asked for at once lead back each to its own place', () => {
  bench.play('t1');
  SysRef.videoManager.replay(duel, 7, OperType.CHAT);
  SysRef.videoManager.replay(book, 8, OperType.CHLGBOOK);
  for (const recordindex of [7, 8, 8]) bench.notice('2.72', { recordindex, fightrecord: {} });
  expect(played).toEqual([OperType.CHAT, OperType.CHLGBOOK]);
});

test('a battle does not begin over what the player has opened since he asked for it', async () => {
  bench.play('t1');
  played.length = 0;
  SysRef.videoManager.replay(duel, 7, OperType.CHAT);
  await bench.open(IntroPanel.getMe());
  bench.notice('2.72', { recordindex: 7, fightrecord: {} });
  expect(played).toEqual([]);
  IntroPanel.getMe().closeMe();
});
