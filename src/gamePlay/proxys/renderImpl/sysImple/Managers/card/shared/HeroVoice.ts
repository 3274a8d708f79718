import { type SoundChannel, timer } from '#engine';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { SysRef } from '../../../SysRef';
import type { Card } from '../cardBase/Card';

/** Seconds between two lines. */
const interval = 264;

/** Lets a hero speak now and then while its screen is open. */
export class HeroVoice {
  private line: SoundChannel | null = null;

  constructor(private readonly speaker: () => Card | null) {}

  start(): void {
    this.speak();
    timer.loop(constantOf(interval) * 1000, this, this.speakAgain);
  }

  stop(): void {
    timer.clear(this, this.speakAgain);
    this.line?.stop();
    this.line = null;
  }

  /** One of the hero's lines. */
  speak(): void {
    const lines = this.speaker()?.Tpl.sound2?.split('|') ?? [];
    const line = lines[Math.floor(Math.random() * lines.length)];
    this.line = SysRef.soundCtrl?.playEffectSound(line, true) ?? null;
  }

  private speakAgain(): void {
    if (!this.line || this.line.isStopped) this.speak();
  }
}
