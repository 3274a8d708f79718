import { picture } from '../../Picture';
import { clanCourt } from '../../scenery/clanCourt';

/** The home of a clan. */
export function pictures() {
  return [picture('hall.jpg', 646, 300, clanCourt())];
}
