import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import type { Person } from './people';

export type Line = Draft<netData.stCretChat>;

/** A line as the others get it: who speaks is the server's to say. */
export function lineOf(speaker: Person, line: Line): Line {
  return {
    ...line,
    szName: speaker.name,
    dwSrcOnlyId: speaker.id,
    btVipLv: speaker.vip,
    nLev: speaker.level,
    cretSex: speaker.sex,
    province: speaker.area,
    headId: speaker.head,
    headframeid: speaker.border,
    dwSendTime: seconds(),
  };
}

export function tell(listeners: readonly Player[], speaker: Person, line: Line): void {
  for (const one of listeners) one.send('2.9', 'stCretChat', lineOf(speaker, line));
}
