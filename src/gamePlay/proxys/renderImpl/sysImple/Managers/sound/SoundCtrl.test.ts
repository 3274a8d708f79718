import { existsSync } from 'node:fs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { create, nativeShell, sound, stage } from '#engine';
import { ScreenBench } from '#tests/ScreenBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { SoundCtrl } from './SoundCtrl';

class Adventure extends ManagerBase {
  autoHunting = false;
}

const bench = new ScreenBench({ combatInfoManager: Adventure });
// The first frame only sets the clock.
bench.run(10);

/** What plays now, and a way to let an effect end. */
let playing: { name: string; ended?: () => void }[] = [];

function play(address: string, _volume: number, ended?: () => void) {
  const voice = { name: address.replace(/.*sound\/|\?.*/g, ''), ended };
  playing.push(voice);
  return {
    volume: 1,
    stop: () => {
      playing = playing.filter((one) => one !== voice);
    },
  };
}

const names = () => playing.map(({ name }) => name).join(' ');

let sounds: SoundCtrl;

beforeEach(() => {
  sound.stopMusic();
  sound.stopAllSounds();
  sound.output = { playMusic: play, playEffect: play };
  playing = [];
  sounds = create(SoundCtrl);
});

describe('effects', () => {
  test('the same one starts again only after half a second', () => {
    expect(sounds.playEffectSound('a.mp3')).not.toBeNull();
    bench.run(500);
    expect(sounds.playEffectSound('a.mp3')).toBeNull();
    sounds.playEffectSound('b.mp3');
    bench.run(10);
    sounds.playEffectSound('a.mp3');
    expect(names()).toBe('a.mp3 b.mp3 a.mp3');
  });

  test.each(['', '0', null, undefined])('the name %j is silent', (name) => {
    expect([sounds.playEffectSound(name), sounds.playEffectSound(name, true)]).toEqual([
      null,
      null,
    ]);
    expect(names()).toBe('');
  });

  test('a covering one cuts off the last of its kind, also one of the same name', () => {
    sounds.playEffectSound('door.mp3');
    sounds.playEffectSound('card.mp3', true);
    sounds.playEffectSound('card.mp3', true);
    expect(names()).toBe('door.mp3 card.mp3');
    sounds.playEffectSound('voice.mp3', true);
    expect(names()).toBe('door.mp3 voice.mp3');
    playing.at(-1)!.ended!();
    sounds.playEffectSound('voice.mp3', true);
    expect(names()).toBe('door.mp3 voice.mp3');
  });

  test('the voice of a story ends with its step', () => {
    sounds.playStoryEffSound('told.mp3');
    sounds.checkStopLastStorySound();
    sounds.checkStopLastStorySound();
    expect(names()).toBe('');
  });

  test('the native shell has files of its own for them', () => {
    vi.spyOn(nativeShell, 'inside', 'get').mockReturnValue(true);
    const urls = [sounds.getSoundUrl('ItemGet.mp3'), sounds.getMusicUrl('BG_login.mp3')];
    expect(urls).toEqual(['sound/ItemGet.wav', 'sound/BG_login.mp3']);
    expect(urls.filter((url) => !existsSync(`public/${url}`))).toEqual([]);
    vi.restoreAllMocks();
  });
});

test('music goes with the scene', () => {
  sounds.initBGM();
  expect(names()).toBe('BG_login.mp3');
  sounds.checkPlayBGM();
  expect(names()).toBe('BG_zhucheng.mp3');
  sounds.checkPlayBGM({ bgm: 'fight.mp3' });
  expect(names()).toBe('fight.mp3');
  Object.assign(SysRef.combatInfoManager!, { autoHunting: true });
  sounds.checkPlayBGM();
  expect(names()).toBe('BG_login.mp3');
});

test('the server switches music and effects; the login does not bring the music back', () => {
  sounds.initBGM();
  sounds.playEffectSound('a.mp3');
  bench.notice('cpp_0x02dd', { nSetting: 3 });
  expect(names()).toBe('');
  sounds.initBGM();
  sounds.playEffectSound('b.mp3');
  expect(names()).toBe('');
  bench.notice('cpp_0x02dd', { nSetting: 1 });
  sounds.playEffectSound('b.mp3');
  expect(names()).toBe('b.mp3');
  sounds.enableBGM = true;
  expect(names()).toBe('b.mp3 BG_login.mp3');
});

test('a hidden page is not drawn', () => {
  for (const hidden of [true, false]) {
    stage.hidden = hidden;
    stage.event('visibility');
    expect(stage.rendering).toBe(!hidden);
  }
});
