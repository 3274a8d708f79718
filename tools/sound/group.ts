import { Mp3Encoder } from '@breezystack/lamejs';
import type { Group } from '../pack/Group';
import { rate } from './instruments';
import { perform } from './Tune';
import { tunes } from './tunes';

const kilobits = 96;

/** All music and effects, played by small synthetic instruments. */
export const sounds: Group = {
  name: 'sounds',
  inputs: ['tools/sound'],
  build: (output) => {
    for (const [name, tune] of Object.entries(tunes)) {
      output.write(`sound/${name}`, encode(perform(tune)));
    }
  },
};

function encode(samples: Float32Array): Uint8Array {
  const encoder = new Mp3Encoder(1, rate, kilobits);
  const whole = Int16Array.from(samples, (value) => Math.round(value * 32767));
  const parts = [encoder.encodeBuffer(whole), encoder.flush()];
  return Buffer.concat(parts.map((part) => new Uint8Array(part)));
}
