import { bell, drum, flute, rustle, string } from '../instruments';
import type { Tune } from '../Tune';

const effect = (tempo: number, voices: Tune['voices'], loudness = 0.5): Tune => ({
  tempo,
  key: 523.25,
  voices,
  loudness,
});

/** What is heard in battles, by file names; skills and battle instances name them. */
export const tunes: Record<string, Tune> = {
  /** Drums at a gallop, a zither that answers them. */
  'BG_zhandou.mp3': {
    tempo: 138,
    key: 293.66,
    loop: true,
    loudness: 0.6,
    voices: [
      { play: drum, volume: 0.5, notes: '1,, 1,,:.5 1,,:.5 5,, 1,,:.5 1,,:.5 | '.repeat(12) },
      {
        play: string,
        volume: 0.7,
        notes: `
          6, 6,:.5 1:.5 2 3 | 5:.5 3:.5 2 1 6, | 6, 6,:.5 1:.5 2 5 | 3:4 |
          6 6:.5 5:.5 3 2 | 3:.5 5:.5 3 2 1 | 2 2:.5 3:.5 1 6, | 6,:4 |
          3 5 6:2 | 5:.5 3:.5 2 3:2 | 2 3 1 6, | 6,:4`,
      },
      {
        play: flute,
        volume: 0.22,
        notes: '-:16 | 3:4 | 2:4 | 1:2 6,:2 | 6,:4 | 6:3 5 | 3:4 | 2:2 1:2 | 6,:4',
      },
    ],
  },
  'hit_blade.mp3': effect(600, [
    { play: rustle, volume: 1, notes: "7':.8 -" },
    { play: bell, volume: 0.25, notes: "- 7':1" },
  ]),
  'hit_heavy.mp3': effect(400, [
    { play: drum, volume: 1, notes: '1,,:1 5,,,:1' },
    { play: rustle, volume: 0.6, notes: '1:1' },
  ]),
  'hit_arrow.mp3': effect(600, [
    { play: rustle, volume: 1, notes: "5':.6 -" },
    { play: drum, volume: 0.6, notes: '- 5,:1' },
  ]),
  'hit_spell.mp3': effect(600, [
    { play: bell, volume: 0.5, notes: "3' 6':1" },
    { play: drum, volume: 0.5, notes: '5,:1' },
  ]),
  'cast.mp3': effect(420, [{ play: bell, volume: 0.5, notes: "1 5 1' 3':2" }], 0.4),
  'heal.mp3': effect(420, [{ play: bell, volume: 0.5, notes: "5 6 1' 2' 5':3" }], 0.45),
  'blast.mp3': effect(260, [
    { play: drum, volume: 1, notes: '1,,:1 5,,,:2' },
    { play: rustle, volume: 1, notes: '1,:3' },
  ]),
  'spell_fire.mp3': effect(300, [
    { play: rustle, volume: 1, notes: '3:2' },
    { play: drum, volume: 0.7, notes: '1,,:2' },
  ]),
  'spell_water.mp3': effect(480, [
    { play: rustle, volume: 0.8, notes: "5':3" },
    { play: bell, volume: 0.3, notes: "6' 3' 1':1" },
  ]),
  'spell_wind.mp3': effect(300, [
    { play: rustle, volume: 1, notes: "1'':2.4" },
    { play: flute, volume: 0.2, notes: "5':1" },
  ]),
  'spell_thunder.mp3': effect(480, [
    { play: drum, volume: 1, notes: '5,,:.5 1,,:.5 5,,,:2' },
    { play: rustle, volume: 0.8, notes: "7'':1" },
  ]),
  'spell_dark.mp3': effect(240, [
    { play: string, volume: 0.9, notes: '4,,:1 1,,:2' },
    { play: rustle, volume: 0.7, notes: '1,:2' },
  ]),
  'spell_light.mp3': effect(480, [{ play: bell, volume: 0.6, notes: "1' 5' 1'':3" }]),
};
