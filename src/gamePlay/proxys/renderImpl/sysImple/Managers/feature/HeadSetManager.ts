import type { Picture } from '#engine';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { FeatureTpl } from './FeatureTpl';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Picture of a portrait by its id. */
    portraitOf(headId: number): string;
    /** Dresses an image as the border of a portrait; `own` takes the border that the player wears. */
    setPortraitBorder(image: Picture, borderId: number, endTime?: number, own?: boolean): void;
  }
}

/** Brings the portraits and figures that players can take. */
export class HeadSetManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.Feature, FeatureTpl);
  }
}
