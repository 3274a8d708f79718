import type { Picture } from '#engine';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { doors } from '../../doors';
import { ManagerBase } from '../ManagerBase';
import { FeatureTool } from './FeatureTool';
import { FeatureTpl } from './FeatureTpl';
import { PortBorderTpl } from './PortBorderTpl';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Picture of a portrait by its id; without one that of the sex. */
    portraitOf(headId: number, sex?: number): string;
    /** Dresses an image as the border of a portrait; `own` takes the border that the player wears. */
    setPortraitBorder(image: Picture, borderId: number, endTime?: number, own?: boolean): void;
  }
}

doors.portraitOf = FeatureTool.getIcon;
doors.setPortraitBorder = FeatureTool.setCosPortBorder;
doors.updateOwnFigures = FeatureTool.updateMyUIModel;

/** Brings the portraits, their borders and the figures that players can take. */
export class HeadSetManager extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.Feature, FeatureTpl);
    // Until the borders have a manager of their own.
    this.registerTplParser(TplType.PORT_BORDER, PortBorderTpl);
  }
}
