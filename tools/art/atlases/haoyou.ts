import { materials } from '../theme';
import { knob } from '../ui/buttons';

/** What can be done with friends. */
export function pictures() {
  return [
    knob('sbtn_siliao.png', 64, 'talk', materials.jade),
    knob('sbtn_shanchu.png', 64, 'trash-can', materials.cinnabar),
    knob('sbtn_liwu.png', 64, 'present'),
  ];
}
