import { picture } from '../../Picture';
import { clanCourt } from '../../scenery/clanCourt';
import { clanLair } from '../../scenery/clanLair';

/** The home of a clan, and where its bosses are. */
export function pictures() {
  return [picture('hall.jpg', 646, 300, clanCourt()), picture('lair.jpg', 646, 390, clanLair())];
}
