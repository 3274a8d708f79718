import { box, image, label } from '#engine';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { strong } from './clanParts';

/** Pictures of the atlas of the clan war. */
export const warPicture = (name: string) => `ui/guildWar/${name}`;

export const rankWidth = 622;
export const rankHeight = 92;

/** The ground of a row in the ranks of the war, with the place. */
export const rankedRow = () => ({
  imgRow: image({ ...skins.row, width: rankWidth, height: rankHeight }),
  imgRank: image({ x: 14, y: 16, width: 60, height: 60 }),
  labRank: label({
    y: 30,
    width: 92,
    align: 'center',
    fontSize: fontSize.large,
    color: textColor.onPaperTitle,
  }),
  labName: label({ ...strong, x: 176, y: 18, width: 230 }),
});

/** Stars that were won against somebody, from the left. */
export const threeStars = (x: number, y: number) =>
  box(
    { x, y, width: 120, height: 38 },
    {
      imgStar0: image({ skin: warPicture('img_star2.png') }),
      imgStar1: image({ skin: warPicture('img_star2.png'), x: 40 }),
      imgStar2: image({ skin: warPicture('img_star2.png'), x: 80 }),
    },
  );
