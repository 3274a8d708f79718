/*
 * Lays out the page of owned heroes: camp tabs on top, the shared hero page with this file's own
 * cell, and a line of buttons with a count at the bottom.
 */
import { custom, image, view } from '#engine';
import { emptyNote, numberPlate, pushButton, redDot, roundButton } from '../kit/frames';
import { campTabs, heroCard, heroPage } from '../kit/heroCards';

const path = (name: string) => `ui/kapai/${name}`;

/**
 * The common hero card with two marks on top. They come after the spread, so a part of heroCard
 * named team or tip would be replaced.
 */
const heroCell = custom(
  'CardGrid',
  { width: 128, height: 158 },
  {
    ...heroCard,
    team: image({ skin: path('in_team.png'), x: 84, y: 4 }),
    tip: redDot({ x: 118, y: 10 }),
  },
);

/** The page of the player's heroes. */
export class kapaibeibaoUI extends view(
  'kapaibeibao',
  {
    tabBelong: campTabs({ x: 31, y: 10 }),
    ...heroPage(heroCell),
    imgNull: emptyNote({ y: 300 }),
    imgPlaces: numberPlate('labGrid', { x: 26, y: 802, width: 150 }),
    btnAddGrid: roundButton('btn_add.png', { x: 184, y: 822 }),
    btnFashion: pushButton('皮 肤', 'blue', { x: 372, y: 820 }),
    btnFormat: pushButton('布 阵', 'orange', { x: 574, y: 820 }),
  },
  { width: 698, height: 876 },
) {}
