/*
 * Joins the area views from the scenery with buttons, a small clock and two larger drawings. In
 * treasure and stage a soft glow lies behind the place of the main thing and fades to an alpha of
 * zero, so it ends without an edge.
 */
import { relief } from '../icons';
import { type Picture, picture } from '../Picture';
import { blur, down, round } from '../paint';
import { areaViews } from '../scenery/territories';
import { box, bronzeRim, materials, palette } from '../theme';
import { knob } from '../ui/buttons';

/** The territories: their areas, and what is done there. */
export function pictures(): Picture[] {
  return [
    ...areaViews(630, 140),
    knob('btn_earn.png', 84, 'open-treasure-chest'),
    knob('btn_area.png', 84, 'treasure-map', materials.jade, palette.cream),
    picture('clock.png', 32, 32, relief('hourglass', 2, 2, 28, '#f0c860')),
    picture('treasure.png', 240, 230, treasure()),
    picture('stage.png', 240, 356, stage()),
  ];
}

/** What the own territory has earned lies in the light. */
function treasure(): string {
  // The chest spans 30 to 210, centred on the glow at x 120; its blurred shadow must come before
  // it to lie beneath.
  return (
    `<ellipse cx="120" cy="120" rx="118" ry="108" fill="${round('#fff2b0ee', '#ffd86a88 50%', '#ffb03000')}"/>` +
    `<ellipse cx="120" cy="200" rx="92" ry="20" fill="#20140c" opacity=".45" filter="${blur(4)}"/>` +
    relief('open-treasure-chest', 30, 28, 180, '#e8a83c')
  );
}

/** Behind the figure of whoever defends a cell. */
function stage(): string {
  // The ellipse at y 300 is the floor, and the rim comes last to cover the edge of the backdrop.
  return (
    box(2, 2, 236, 352, 14, `fill="${down('#2f4a5a', '#6f8f8a 60%', '#3a4a3a')}"`) +
    `<ellipse cx="120" cy="170" rx="110" ry="150" fill="${round('#fff6d088', '#fff6d000')}"/>` +
    `<ellipse cx="120" cy="300" rx="92" ry="24" fill="${down('#e6d3ac', '#8a6a48')}" stroke="#3a2a1c" stroke-width="2.5"/>` +
    bronzeRim(2, 2, 236, 352, 14, 4)
  );
}
