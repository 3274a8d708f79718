export const rate = 44100;

export type Instrument = (frequency: number, seconds: number) => Float32Array;

/** A noise that is the same at every build. */
function randomSource(): () => number {
  let state = 7;
  return () => {
    state = (state * 48271) % 2147483647;
    return (state / 2147483647) * 2 - 1;
  };
}

/** A plucked silk string: noise that runs round a delay line and softens. */
export const string: Instrument = (frequency, seconds) => {
  const random = randomSource();
  const line = Float32Array.from({ length: Math.round(rate / frequency) }, random);
  const length = Math.round(rate * Math.max(2.2, seconds * 1.6));
  const sound = new Float32Array(length);
  let previous = 0;
  for (let i = 0; i < length; i++) {
    const at = i % line.length;
    const value = line[at]!;
    line[at] = 0.9975 * (0.5 * value + 0.5 * previous);
    previous = value;
    sound[i] = value * 0.55 * Math.min(1, i / 60);
  }
  return fadeOut(sound, 0.2);
};

/** A bamboo flute with a little breath and a slow vibrato. */
export const flute: Instrument = (frequency, seconds) => {
  const random = randomSource();
  const sound = new Float32Array(Math.round(rate * (seconds + 0.15)));
  let phase = 0;
  for (let i = 0; i < sound.length; i++) {
    const t = i / rate;
    const vibrato = 1 + 0.006 * Math.sin(t * 32) * Math.min(1, t * 2);
    phase += (2 * Math.PI * frequency * vibrato) / rate;
    const tone = Math.sin(phase) + 0.28 * Math.sin(phase * 2) + 0.08 * Math.sin(phase * 3);
    sound[i] = (tone * 0.3 + random() * 0.012) * Math.min(1, t * 14);
  }
  return fadeOut(sound, 0.18);
};

/** A bronze bell: partials that do not fit together, the high ones gone first. */
export const bell: Instrument = (frequency) => {
  const partials = [
    [1, 0.5, 1.6],
    [2.01, 0.28, 2.4],
    [2.76, 0.2, 3.4],
    [5.4, 0.1, 6],
  ];
  return Float32Array.from({ length: rate * 2 }, (_, i) => {
    const t = i / rate;
    return partials.reduce(
      (sum, [ratio, volume, decay]) =>
        sum + volume! * Math.sin(2 * Math.PI * frequency * ratio! * t) * Math.exp(-decay! * t),
      0,
    );
  });
};

/** A skin drum whose pitch falls after the stroke. */
export const drum: Instrument = (frequency) => {
  const random = randomSource();
  let phase = 0;
  return Float32Array.from({ length: rate * 0.6 }, (_, i) => {
    const t = i / rate;
    phase += (2 * Math.PI * frequency * (1 + 1.4 * Math.exp(-t * 32))) / rate;
    return Math.sin(phase) * Math.exp(-t * 8) + random() * 0.25 * Math.exp(-t * 70);
  });
};

/** Resonances of a mouth that opens from "o" to "a", and how strong they are. */
const mouth = [
  { closed: 450, open: 800, volume: 1 },
  { closed: 800, open: 1250, volume: 0.55 },
  { closed: 2600, open: 2750, volume: 0.25 },
];

/** A syllable of somebody who hums. */
export const voice: Instrument = (frequency, seconds) => {
  const sound = new Float32Array(Math.round(rate * (seconds + 0.12)));
  const partials = Array.from({ length: Math.floor(3600 / frequency) }, (_, index) => index + 1);
  let phase = 0;
  for (let i = 0; i < sound.length; i++) {
    const t = i / rate;
    const opened = Math.min(1, t * 9);
    phase += (2 * Math.PI * frequency * (1 + 0.012 * Math.sin(t * 34) * opened)) / rate;
    let value = 0;
    for (const n of partials) {
      const pitch = n * frequency;
      const strength = mouth.reduce((sum, { closed, open, volume }) => {
        const away = (pitch - closed - (open - closed) * opened) / 170;
        return sum + volume / (1 + away * away);
      }, 0.02);
      value += (strength / n ** 0.5) * Math.sin(phase * n);
    }
    sound[i] = value * 0.35 * Math.min(1, t * 22);
  }
  return fadeOut(sound, 0.14);
};

/** A short rush of air: cards, falling things. */
export const rustle: Instrument = (frequency, seconds) => {
  const random = randomSource();
  const length = Math.round(rate * seconds);
  let smooth = 0;
  return Float32Array.from({ length }, (_, i) => {
    smooth += (random() - smooth) * Math.min(0.9, frequency / 4000);
    return smooth * Math.sin((Math.PI * i) / length) ** 2;
  });
};

function fadeOut(sound: Float32Array, seconds: number): Float32Array {
  const from = Math.max(0, sound.length - Math.round(rate * seconds));
  for (let i = from; i < sound.length; i++) {
    sound[i]! *= (sound.length - i) / (sound.length - from);
  }
  return sound;
}
