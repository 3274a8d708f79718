import { Mp3Encoder } from '@breezystack/lamejs';
import { rate } from './instruments';
import { perform, type Tune } from './Tune';

const kilobits = 96;

/** Plays a tune into its files. Apps play effects as WAV, and music like everybody else. */
export function encode(name: string, tune: Tune): Record<string, Uint8Array> {
  const whole = Int16Array.from(perform(tune), (value) => Math.round(value * 32767));
  const files = { [name]: mp3(whole) };
  if (!tune.loop) files[name.replace('.mp3', '.wav')] = wav(whole);
  return files;
}

function mp3(samples: Int16Array): Uint8Array {
  const encoder = new Mp3Encoder(1, rate, kilobits);
  const parts = [encoder.encodeBuffer(samples), encoder.flush()];
  return Buffer.concat(parts.map((part) => new Uint8Array(part)));
}

/** One channel of 16 bits. Nothing is packed, so half the samples must do. */
function wav(samples: Int16Array): Uint8Array {
  const data = Int16Array.from(
    { length: Math.floor(samples.length / 2) },
    (_, index) => (samples[2 * index]! + samples[2 * index + 1]!) / 2,
  );
  const head = Buffer.alloc(44);
  head.write('RIFF');
  head.writeUInt32LE(36 + data.byteLength, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate / 2, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(data.byteLength, 40);
  return Buffer.concat([head, new Uint8Array(data.buffer)]);
}
