import type { HowlOptions } from 'howler';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { network } from '../net/network';

/** The streams that were opened; the test breaks them. */
const streams: HowlOptions[] = [];

class Howl {
  duration = () => 30;
  play = vi.fn();
  playing = () => false;
  unload = vi.fn();
  volume = vi.fn();

  constructor(options: HowlOptions) {
    streams.push(options);
  }
}

vi.doMock('howler', () => ({ Howl }));
const { MusicVoice } = await import('./MusicVoice');
const fetch = vi.spyOn(network, 'fetch');

beforeEach(() => {
  vi.useFakeTimers();
  streams.length = 0;
  fetch.mockReset().mockRejectedValue(new TypeError('Failed to fetch'));
});

afterEach(() => {
  vi.useRealTimers();
});

/** As a `MediaError` counts reasons: 2 is the network. */
function breakOff(reason = 2): void {
  streams.at(-1)!.onloaderror!(0, reason);
}

test('a music that the network has broken plays on when there is one, as loud as it is by then', async () => {
  const voice = new MusicVoice('a.mp3', 1);
  breakOff();
  voice.volume = 0.5;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(streams).toHaveLength(1);
  fetch.mockResolvedValue(new Response(''));
  await vi.advanceTimersByTimeAsync(5000);
  expect(streams).toMatchObject([{ volume: 1 }, { volume: 0.5 }]);
});

test.each([
  ['was stopped', 200, true],
  ['is missing', 404, false],
])('one that %s stays silent', async (_, status, stops) => {
  const voice = new MusicVoice('a.mp3', 1);
  breakOff();
  if (stops) voice.stop();
  fetch.mockResolvedValue(new Response('', { status }));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(streams).toHaveLength(1);
});

test('what was stopped while there is no network is not asked for any more', async () => {
  const voice = new MusicVoice('a.mp3', 1);
  breakOff();
  await vi.advanceTimersByTimeAsync(10_000);
  voice.stop();
  await vi.advanceTimersByTimeAsync(5000);
  fetch.mockClear();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(fetch).not.toHaveBeenCalled();
});

test.each([
  ['plays on however often the network breaks it', true, 11],
  ['is given up when it never loads', false, 5],
])('a music that is there %s', async (_, loads, opened) => {
  new MusicVoice('a.mp3', 1);
  fetch.mockResolvedValue(new Response(''));
  for (let breaks = 0; breaks < 10; breaks++) {
    if (loads) streams.at(-1)!.onload!(0);
    breakOff();
    await vi.advanceTimersByTimeAsync(5000);
  }
  expect(streams).toHaveLength(opened);
});

test('a music that has come and cannot be played is not fetched again', async () => {
  new MusicVoice('a.mp3', 1);
  fetch.mockResolvedValue(new Response(''));
  streams[0]!.onload!(0);
  breakOff(3);
  await vi.advanceTimersByTimeAsync(60_000);
  expect([fetch.mock.calls, streams.length]).toEqual([[], 1]);
});
