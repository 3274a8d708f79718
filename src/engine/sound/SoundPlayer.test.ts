import { expect, test, vi } from 'vitest';
import { SoundPlayer } from './SoundPlayer';

function makePlayer() {
  const started: { address: string; volume: number; ended?: () => void; stop(): void }[] = [];
  const start = (address: string, volume: number, ended?: () => void) => {
    const voice = { address, volume, ended, stop: vi.fn() };
    started.push(voice);
    return voice;
  };
  const player = new SoundPlayer();
  player.output = { playMusic: start, playEffect: start };
  return { player, started };
}

test('an effect reports its end once, and none after a stop', () => {
  const { player, started } = makePlayer();
  const end = vi.fn();
  const natural = player.playSound('a.mp3', end);
  started[0]!.ended!();
  expect(natural.isStopped).toBe(true);
  natural.stop();
  expect(end).toHaveBeenCalledOnce();

  const stops = [
    (url: string) => player.stopSound(url),
    () => player.stopAllSounds(),
    (_url: string, channel: { stop(): void }) => channel.stop(),
  ];
  for (const stop of stops) {
    stop('a.mp3', player.playSound('a.mp3', end));
    expect(started.at(-1)!.stop).toHaveBeenCalledOnce();
    started.at(-1)!.ended!();
  }
  expect(end).toHaveBeenCalledOnce();
});

test('one music at a time: the same plays on, another takes its place, a stopped one resumes', () => {
  const { player, started } = makePlayer();
  player.musicVolume = 0.125;
  const first = player.playMusic('login.mp3');
  expect(player.playMusic('login.mp3')).toBe(first);
  expect(started).toHaveLength(1);

  const second = player.playMusic('town.mp3');
  expect(first.isStopped).toBe(true);
  player.stopMusic();
  expect(second.isStopped).toBe(true);
  second.resume();
  second.resume();
  expect(started.map(({ address }) => address)).toEqual(['login.mp3', 'town.mp3', 'town.mp3']);

  player.musicVolume = 0.5;
  player.soundVolume = 0.25;
  player.playSound('a.mp3');
  expect(started.map(({ volume }) => volume)).toEqual([0.125, 0.125, 0.5, 0.25]);
});

test('without a loudspeaker an effect counts as missing and ends, but not within the call', async () => {
  const player = new SoundPlayer();
  const end = vi.fn();
  player.playSound('a.mp3', end);
  expect(end).not.toHaveBeenCalled();
  await expect.poll(() => end).toHaveBeenCalledOnce();
});
