/*
 * Joins the pictures of many interface modules into one flat list. Makers of several pictures are
 * spread into it, while closeButton and knob give one picture each and stand as plain entries.
 * Nothing is written here: when such a list goes through atlasGroup, the name of a picture becomes
 * its path in the folder, so two pictures of one name would land on the same path.
 */
import { materials, palette } from '../theme';
import { overFigures } from '../ui/battle';
import { closeButton, countKnobs, knob, pushButtons } from '../ui/buttons';
import { speakers } from '../ui/chat';
import { coinMarks } from '../ui/coins';
import { controls, plates } from '../ui/controls';
import { emblems } from '../ui/emblems';
import { qualityFrames } from '../ui/frames';
import { headPlates } from '../ui/home';
import { chests, deeds } from '../ui/hunt';
import { marks } from '../ui/marks';
import { panels } from '../ui/panels';
import { moments } from '../ui/popups';
import { medals } from '../ui/ranks';
import { fightSeals, guardSigns } from '../ui/results';
import { taskPictures } from '../ui/tasks';

/** All pictures that stay loaded for the whole run and that every screen may use. */
export function pictures() {
  return [
    ...panels(),
    ...pushButtons(),
    closeButton('btn_close.png', 64),
    knob('btn_back.png', 64, 'return-arrow'),
    knob('btn_help.png', 48, 'info', materials.jade, palette.cream),
    ...countKnobs(),
    ...controls(),
    ...plates(),
    ...qualityFrames(),
    ...emblems(),
    ...coinMarks(),
    ...headPlates(),
    ...moments(),
    ...marks(),
    ...medals(),
    ...fightSeals(),
    ...guardSigns(),
    ...overFigures(),
    ...chests(),
    ...deeds(),
    ...speakers(),
    ...taskPictures(),
  ];
}
