import { Mp3Encoder } from '@breezystack/lamejs';
import { rate } from './instruments';
import { perform, type Tune } from './Tune';

const kilobits = 96;

/** Plays a tune into an MP3 file. */
export function encode(tune: Tune): Uint8Array {
  const encoder = new Mp3Encoder(1, rate, kilobits);
  const whole = Int16Array.from(perform(tune), (value) => Math.round(value * 32767));
  const parts = [encoder.encodeBuffer(whole), encoder.flush()];
  return Buffer.concat(parts.map((part) => new Uint8Array(part)));
}
