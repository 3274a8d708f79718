/*
 * Paints one backdrop for a standing figure, from back to front: sky, glow, moon, clouds, a shadow
 * on the ground and at last the frame, which covers the edges of the rest. Light and shadow are
 * centred by the width, while their heights are fixed numbers made for 460.
 */
import { type Picture, picture } from '../Picture';
import { blur, down, round } from '../paint';
import { bronzeRim, cloud, hollow, palette } from '../theme';

const width = 340;
const height = 460;

/** Where the player's figure stands: an evening sky with the moon over low clouds. */
export function lookStage(): Picture {
  return picture(
    'stage.png',
    width,
    height,
    hollow(
      2,
      2,
      width - 4,
      height - 4,
      16,
      down('#2b3a5c', '#6a5a86 45%', '#d98f6a 78%', '#f0c58a'),
    ) +
      `<circle cx="${width / 2}" cy="170" r="150" fill="${round('#fff3d0cc', '#ffe3a855 45%', '#ffe3a800')}"/>` +
      `<circle cx="${width / 2}" cy="170" r="92" fill="#fff1cf" opacity=".55" filter="${blur(2)}"/>` +
      `<g opacity=".75">${cloud(20, 350, 1.1, '#fff3dc')}${cloud(210, 376, 1, '#fbe0c0')}</g>` +
      `<ellipse cx="${width / 2}" cy="424" rx="150" ry="24" fill="${palette.nightDeep}" opacity=".28"/>` +
      bronzeRim(2, 2, width - 4, height - 4, 16, 3),
  );
}
