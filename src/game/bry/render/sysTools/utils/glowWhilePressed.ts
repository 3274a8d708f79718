import type { Sprite } from '#engine';
import { MyFilters } from './MyFilters';

/** Answers a press on something that is no button. */
export function glowWhilePressed(target: Sprite): void {
  target.on('down', target, glow).on('up', target, fade).on('out', target, fade);
}

function glow(this: Sprite): void {
  this.filters = [MyFilters.getBrightnessFilter()];
}

function fade(this: Sprite): void {
  this.filters = null;
}
