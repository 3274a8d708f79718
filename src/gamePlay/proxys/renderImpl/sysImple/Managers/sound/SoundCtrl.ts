import {
  Button,
  clock,
  nativeShell,
  type PointerInfo,
  type SoundChannel,
  sound,
  timer,
} from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { EventSoundRes } from './EventSoundRes';
import { SoundCmd } from './SoundCmd';

type SoundName = string | null | undefined;

const loginMusic = 'BG_login.mp3';
const townMusic = 'BG_zhucheng.mp3';

/** An effect is not started again within this time. */
const repeatGuard = 500;

const musicOffBit = 1;
const effectsOffBit = 2;

/**
 * Plays all sounds: the music that goes with the scene, and effects by the names of their files.
 * None, the empty name and "0" are silent.
 */
export class SoundCtrl extends ManagerBase {
  private musicOn = true;
  private effectsOn = true;

  /** Engine time at which each effect was last started, for a short while. */
  private readonly recent = new Map<string, number>();

  private storyVoice: SoundName = null;

  /** The effect that ends when the next one of its kind begins. */
  private covering = '';
  private music: SoundChannel | null = null;

  override initManager(): void {
    this.onNotice(SoundCmd.UPDATE_SETTING, this.updateSetting);
    this.onCall('playSound', (name) => this.playEffectSound(name));
    timer.frameLoop(1, this, this.forgetEffects);
    const stage = BRYRender.myStage;
    stage.on('tap', this, this.soundButton).on('visibility', this, this.checkRendering);
  }

  set enableBGM(value: boolean) {
    if (value === this.musicOn) return;
    this.musicOn = value;
    this.checkPlayBGM();
  }

  set enableSE(value: boolean) {
    if (value === this.effectsOn) return;
    this.effectsOn = value;
    if (!value) sound.stopAllSounds();
  }

  updateSetting({ nSetting }: { nSetting: number }): void {
    this.enableBGM = (nSetting & musicOffBit) === 0;
    this.enableSE = (nSetting & effectsOffBit) === 0;
  }

  /** Nothing comes back when nothing was started. `cover` ends the last effect that had it. */
  playEffectSound(resID: SoundName, cover = false): SoundChannel | null {
    if (!this.effectsOn) return null;
    if (cover && this.covering) {
      this.stopSound(this.covering);
      this.recent.delete(resID ?? '');
      this.covering = '';
    }
    if (!resID || resID === '0') return null;
    if (cover) this.covering = resID;
    if (this.recent.has(resID)) return null;
    this.recent.set(resID, clock.now);
    const end = () => {
      if (cover) this.covering = '';
    };
    return sound.playSound(this.getSoundUrl(resID), end);
  }

  /** Gets an effect ready that must sound at its moment. */
  prepareEffectSound(name: string): void {
    if (this.effectsOn) sound.prepareSound(this.getSoundUrl(name));
  }

  /** A voice that ends when the story goes on. */
  playStoryEffSound(resID: SoundName): void {
    this.storyVoice = resID;
    this.playEffectSound(resID);
  }

  checkStopLastStorySound(): void {
    if (this.storyVoice) this.stopSound(this.storyVoice);
    this.storyVoice = null;
  }

  stopSound(name: string): void {
    sound.stopSound(this.getSoundUrl(name));
  }

  /** Plays the music of a battle, or without one that of the adventure or the town. */
  checkPlayBGM(tpl?: { bgm: string } | null): void {
    const music = tpl ? tpl.bgm : this.sceneMusic();
    if (this.musicOn && music && music !== '0') this.playMusic(music);
    else sound.stopMusic();
  }

  /** Begins the music with the login. */
  initBGM(): void {
    if (!this.musicOn) return;
    if (this.music) this.music.resume();
    else this.playMusic(loginMusic);
  }

  getSoundUrl(name: string): string {
    const url = this.getMusicUrl(name);
    return nativeShell.inside ? url.replace('.mp3', '.wav') : url;
  }

  getMusicUrl(name: string): string {
    return ResLoader.getFullResUrl('sound', name);
  }

  private sceneMusic(): string {
    return SysRef.combatInfoManager?.autoHunting ? loginMusic : townMusic;
  }

  private playMusic(name: string): void {
    this.music = sound.playMusic(this.getMusicUrl(name));
  }

  private forgetEffects(): void {
    for (const [name, start] of this.recent) {
      if (clock.now - start > repeatGuard) this.recent.delete(name);
    }
  }

  private soundButton({ target }: PointerInfo): void {
    if (target instanceof Button) this.playEffectSound(EventSoundRes.UI_BTN_CLICK);
  }

  /** A hidden page draws nothing. */
  private checkRendering(): void {
    const stage = BRYRender.myStage;
    stage.rendering = !stage.hidden;
  }
}
