import { create, type Sprite } from '#engine';
import { Image } from '#src/customUI/Image';
import { ParticleEmitType } from '#src/game/bry/map/particle/ParticleEmitType';
import { ParticleGener } from '#src/game/bry/map/particle/ParticleGener';
import { ResLoader } from '#src/game/resource/loader/ResLoader';

/** Lets meteors fall over an area, one every second or two. */
export function startMeteors(area: Sprite): void {
  const meteors = new ParticleGener(area);
  meteors.emitType = ParticleEmitType.CUSTOM;
  meteors.emitRect = { x: 0, y: 0, width: area.width, height: area.height };
  meteors.emitNum = 1;
  meteors.emitInterv.splice(0, 2, 1000, 2000);
  meteors.emitAngle = [135, 135];
  meteors.emitSpeed = [0.12, 0.24];
  meteors.g = 0;
  meteors.liveDura = [1500, 2500];
  meteors.liveChangeArgs = { alpha: 1 };
  meteors.dieDura = [1000, 2000];
  meteors.dieChangeArgs = { alpha: 0 };
  meteors.dieMoving = true;
  meteors.resGenMethod = (particle) => {
    particle.alpha = 0;
    const picture = create(Image);
    picture.skin = ResLoader.getFullResUrl('uiAtlasClip', 'zhujieperson', 'img_liuxing.png');
    picture.anchorY = 1;
    return picture;
  };
  meteors.start();
}
