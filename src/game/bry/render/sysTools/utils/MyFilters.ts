import { ColorFilter, GlowFilter, type Sprite, timer } from '#engine';

const pulseInterval = 30;
const pulseCycle = 2000;

/** The filters that screens and fights share. */
export class MyFilters {
  /** The glare of a figure that is hit. */
  static readonly whiteFilter = new ColorFilter().adjustBrightness(200);

  private static readonly brightness = new ColorFilter().adjustBrightness(20);

  /** Makes the target grey and nothing else. */
  static setGreyMatrix(target: Sprite | null | undefined): void {
    if (target) target.filters = [MyFilters.getGreyMatrix()];
  }

  /** A new one each time; callers put it beside other filters. */
  static getGreyMatrix(): ColorFilter {
    return new ColorFilter().adjustSaturation(-100).adjustBrightness(-35);
  }

  /** The look of a chosen figure. */
  static getBrightnessFilter(): ColorFilter {
    return MyFilters.brightness;
  }

  static getOrangeGlowFilter(): GlowFilter {
    return new GlowFilter('#FF8C3A', 1, 4, 4);
  }

  static setOrangeGlowFilter(target: Sprite): void {
    target.filters = [MyFilters.getOrangeGlowFilter()];
  }

  static addOrangeGlowFilter(target: Sprite): void {
    target.filters = [...(target.filters ?? []), MyFilters.getOrangeGlowFilter()];
  }

  static getRedGlowFilter(): GlowFilter {
    return new GlowFilter('#AA0A0A', 1, 5, 5);
  }

  static getYellowFilter(): GlowFilter {
    return new GlowFilter('#fa00ab', 1, 5, 5);
  }

  /** A glow that grows and fades every two seconds, as often as `times` says; -1 is for ever. */
  static kqGlow(target: Sprite, color: string, blur = 16, offX = 0, offY = 0, times = -1): void {
    const glow = new GlowFilter(color, 0, offX, offY);
    timer.loop(pulseInterval, target, pulse, [glow, timer.now, blur, times]);
  }

  /** Takes all filters off. */
  static stopKQGlow(target: Sprite): void {
    target.filters = null;
    timer.clear(target, pulse);
  }
}

function pulse(this: Sprite, glow: GlowFilter, start: number, blur: number, times: number): void {
  const passed = timer.now - start;
  const half = pulseCycle / 2;
  const rise = (passed % pulseCycle) / half;
  glow.blur = blur * (rise < 1 ? rise : 2 - rise);
  this.filters = [glow];
  if (times !== -1 && passed / pulseCycle > times) MyFilters.stopKQGlow(this);
}
