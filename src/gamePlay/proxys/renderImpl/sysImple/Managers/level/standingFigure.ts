import { create, type Sprite } from '#engine';
import { Image } from '#src/customUI/Image';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';

/** A figure for panels that stands on its zero point; its picture where no figures are drawn. */
export function standingFigure(model: string): Sprite {
  const figure = ModelType.getPanelFigure(model);
  if (figure) return figure;
  const picture = create(Image, ResLoader.getFullResUrl('icon', `card_${model}.png`));
  picture.anchorX = 0.5;
  picture.anchorY = 1;
  return picture;
}
