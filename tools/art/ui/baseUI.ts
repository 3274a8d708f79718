/*
 * Calls the generators of the sibling modules and joins their results into one flat list. Groups
 * come as arrays and have to be spread, while the close, back and help buttons are single pictures
 * whose names, sizes and signs are chosen here.
 */
import { materials, palette } from '../theme';
import { closeButton, knob, pushButtons } from './buttons';
import { coinMarks } from './coins';
import { controls, plates } from './controls';
import { emblems } from './emblems';
import { qualityFrames } from './frames';
import { headPlates } from './home';
import { marks } from './marks';
import { panels } from './panels';

/** All pictures that stay loaded for the whole run and that every screen may use. */
export function baseUI() {
  return [
    ...panels(),
    ...pushButtons(),
    closeButton('btn_close.png', 64),
    knob('btn_back.png', 64, 'return-arrow'),
    knob('btn_help.png', 48, 'info', materials.jade, palette.cream),
    ...controls(),
    ...plates(),
    ...qualityFrames(),
    ...emblems(),
    ...coinMarks(),
    ...headPlates(),
    ...marks(),
  ];
}
