import { type Instrument, rate } from './instruments';

/**
 * Notes in numbers: "1" to "7" of the scale, "'" an octave up, "," an octave down, "-" a rest;
 * ":2" makes one last two beats. Blanks stand between notes, bars may be parted by "|".
 */
interface Voice {
  play: Instrument;
  notes: string;
  volume: number;
}

export interface Tune {
  /** Beats a minute. */
  tempo: number;
  /** Frequency of "1". */
  key: number;
  voices: Voice[];
  /** Music that repeats: what still sounds at the end goes on at the beginning. */
  loop?: boolean;
  loudness?: number;
}

const scale = [0, 2, 4, 5, 7, 9, 11];

interface Note {
  start: number;
  beats: number;
  /** Half tones above the key; none for a rest. */
  step: number | null;
}

export function readNotes(notes: string): Note[] {
  let start = 0;
  return notes
    .split(/[\s|]+/)
    .filter((text) => text !== '')
    .map((text) => {
      const [, degree = '', marks = '', beats = '1'] =
        /^([1-7-])([',]*)(?::([\d.]+))?$/.exec(text) ?? [];
      if (degree === '') throw new Error(`Unreadable note "${text}"`);
      const octave = marks.split("'").length - marks.split(',').length;
      const step = degree === '-' ? null : scale[Number(degree) - 1]! + octave * 12;
      const note = { start, beats: Number(beats), step };
      start += note.beats;
      return note;
    });
}

/** The tune as samples from -1 to 1. */
export function perform({ tempo, key, voices, loop = false, loudness = 0.7 }: Tune): Float32Array {
  const beat = 60 / tempo;
  const parts = voices.map((voice) => ({ ...voice, read: readNotes(voice.notes) }));
  const beats = Math.max(...parts.map(({ read }) => read.at(-1)!.start + read.at(-1)!.beats));
  const length = Math.round(rate * (beats * beat + (loop ? 0 : 1.2)));
  const mix = new Float32Array(length);
  for (const { play, volume, read } of parts) {
    for (const { start, beats: held, step } of read) {
      if (step === null) continue;
      const sound = play(key * 2 ** (step / 12), held * beat);
      add(mix, sound, Math.round(start * beat * rate), volume, loop);
    }
  }
  return normalise(echo(mix, loop), loudness);
}

function add(mix: Float32Array, sound: Float32Array, at: number, volume: number, loop: boolean) {
  for (let i = 0; i < sound.length; i++) {
    const place = loop ? (at + i) % mix.length : at + i;
    if (place >= mix.length) return;
    mix[place]! += sound[i]! * volume;
  }
}

/** The hall in which it is played. */
function echo(dry: Float32Array, loop: boolean): Float32Array {
  const wet = dry.slice();
  for (const [seconds, volume] of [
    [0.067, 0.22],
    [0.113, 0.17],
    [0.197, 0.12],
    [0.331, 0.08],
  ]) {
    add(wet, dry, Math.round(seconds! * rate), volume!, loop);
  }
  return wet;
}

function normalise(sound: Float32Array, loudness: number): Float32Array {
  const peak = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0.001);
  return sound.map((value) => (value / peak) * loudness);
}
