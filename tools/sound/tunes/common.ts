import { bell, drum, flute, rustle, string } from '../instruments';
import type { Tune } from '../Tune';

const effect = (tempo: number, voices: Tune['voices'], loudness = 0.6): Tune => ({
  tempo,
  key: 523.25,
  voices,
  loudness,
});

/** Sounds that belong to no single feature, by their file names. */
export const tunes: Record<string, Tune> = {
  /** Evening over the mountains: a zither alone, a flute joins in. */
  'BG_login.mp3': {
    tempo: 63,
    key: 293.66,
    loop: true,
    loudness: 0.6,
    voices: [
      {
        play: string,
        volume: 0.9,
        notes: `
          5, 6, 1:2 | 2 3 5:2 | 3:1.5 2:.5 1 6, | 5,:4 |
          6, 1 2:2 | 3 5 6:2 | 5:1.5 3:.5 2 3 | 1:4`,
      },
      {
        play: string,
        volume: 0.5,
        notes: `
          1,,:.5 5,,:.5 1,:.5 5,:.5 1:2 | 5,,:.5 2,:.5 5,:.5 2:.5 5,:2 |
          6,,:.5 3,:.5 6,:.5 1:.5 3,:2 | 1,,:.5 5,,:.5 1,:.5 3,:.5 5,:2 |
          6,,:.5 3,:.5 6,:.5 1:.5 3,:2 | 1,,:.5 5,,:.5 1,:.5 3,:.5 5,:2 |
          5,,:.5 2,:.5 5,:.5 2:.5 5,:2 | 1,,:.5 5,,:.5 1,:.5 5,:.5 3,:2`,
      },
      {
        play: flute,
        volume: 0.28,
        notes: '-:16 | -:2 6:2 | 5:3 6:1 | 5:2 3:2 | 1:3 -:1',
      },
    ],
  },
  /** A morning market: the flute leads, zither and a soft drum walk along. */
  'BG_zhucheng.mp3': {
    tempo: 96,
    key: 349.23,
    loop: true,
    loudness: 0.6,
    voices: [
      {
        play: flute,
        volume: 0.34,
        notes: `
          3 5:.5 6:.5 5:2 | 3:.5 2:.5 1 2:2 | 3 5:.5 6:.5 1':1.5 6:.5 | 5:4 |
          6 1':.5 6:.5 5 3 | 2:.5 3:.5 5 3:2 | 2:1.5 3:.5 2 1 | 6,:2 1:2 |
          5,:.5 6,:.5 1 2:2 | 3:.5 5:.5 6 5:2 | 3 2:.5 3:.5 5 2 | 1:3 -`,
      },
      {
        play: string,
        volume: 0.6,
        notes: `
          1,:.5 5,:.5 1:.5 5,:.5 3,:.5 5,:.5 1:.5 5,:.5 | 6,,:.5 3,:.5 6,:.5 3,:.5 5,,:.5 2,:.5 5,:.5 2,:.5 |
          1,:.5 5,:.5 1:.5 5,:.5 6,,:.5 3,:.5 6,:.5 3,:.5 | 5,,:.5 2,:.5 5,:.5 2:.5 5,:.5 2:.5 5:.5 2:.5 |
          6,,:.5 3,:.5 6,:.5 3,:.5 1,:.5 5,:.5 1:.5 5,:.5 | 2,:.5 6,:.5 2:.5 6,:.5 1,:.5 5,:.5 1:.5 5,:.5 |
          5,,:.5 2,:.5 5,:.5 2,:.5 5,,:.5 2,:.5 5,:.5 2,:.5 | 6,,:.5 3,:.5 6,:.5 3,:.5 1,:.5 5,:.5 1:.5 5,:.5 |
          5,,:.5 2,:.5 5,:.5 2,:.5 2,:.5 6,:.5 2:.5 6,:.5 | 1,:.5 5,:.5 1:.5 5,:.5 3,:.5 5,:.5 1:.5 5,:.5 |
          6,,:.5 3,:.5 6,:.5 3,:.5 5,,:.5 2,:.5 5,:.5 2,:.5 | 1,:.5 5,:.5 1:.5 3:.5 5:.5 3:.5 1`,
      },
      { play: drum, volume: 0.22, notes: '1,,:2 1,, 1,, '.repeat(12) },
    ],
  },
  'ItemGet.mp3': effect(420, [{ play: bell, volume: 0.6, notes: "1 3 5 1':3" }]),
  'levelup.mp3': effect(300, [
    { play: string, volume: 0.8, notes: "1 2 3 5 6 1':4" },
    { play: bell, volume: 0.4, notes: "-:5 1' 3':3" },
  ]),
  'taskfinish.mp3': effect(320, [
    { play: string, volume: 0.8, notes: "5 6 1' 3':4" },
    { play: bell, volume: 0.3, notes: "-:3 5':4" },
  ]),
  'chenggong.mp3': effect(260, [
    { play: drum, volume: 0.8, notes: '1,, 1,, 1,,:2 1,,:4' },
    { play: string, volume: 0.9, notes: "1 3 5:2 1':4" },
    { play: bell, volume: 0.4, notes: "-:4 1':4" },
  ]),
  'shibai.mp3': effect(150, [
    { play: string, volume: 0.9, notes: '3 2 1 6,:3' },
    { play: drum, volume: 0.5, notes: '-:3 1,,:3' },
  ]),
  'summon.mp3': effect(480, [
    { play: rustle, volume: 1, notes: '1,:8' },
    { play: bell, volume: 0.5, notes: "-:4 1 3 5 6 1' 3' 5':4" },
  ]),
  'zhaohuan.mp3': effect(360, [
    { play: drum, volume: 0.8, notes: '1,,:4 1,,:4' },
    { play: bell, volume: 0.5, notes: "-:4 5 1' 5':4" },
  ]),
  'cardrotate.mp3': effect(300, [{ play: rustle, volume: 1, notes: "1':1.4" }], 0.5),
  'pickup.mp3': effect(500, [{ play: bell, volume: 0.6, notes: "5 1':2" }], 0.5),
  'gold.mp3': effect(600, [{ play: bell, volume: 0.6, notes: "6' 3' 6':2" }], 0.5),
  'diaoluopu.mp3': effect(300, [{ play: drum, volume: 1, notes: '5,,:1' }], 0.5),
  'interface.mp3': effect(400, [{ play: string, volume: 0.8, notes: "1':.5" }], 0.35),
  'Death_M.mp3': effect(300, [{ play: drum, volume: 1, notes: '1,,:1 5,,,:2' }], 0.5),
  'Death_W.mp3': effect(300, [{ play: drum, volume: 1, notes: '5,,:1 1,,:2' }], 0.5),
};
