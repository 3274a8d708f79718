import { Sprite } from '#engine';
import { type FigureMaker, ModelType } from '../../logicImpl/types/ModelType';
import { SkModel } from './SkModel';

const panelScale = 0.9;

/** The figures that every screen can ask for. */
export const figureMaker: FigureMaker = {
  getPlayerUIRole({ arModels }) {
    const doll = new SkModel();
    doll.resID = arModels[ModelType.CLOTHS]!;
    const figure = new Sprite().size(0, 0);
    figure.addChild(doll.scale(panelScale));
    return figure;
  },
};
