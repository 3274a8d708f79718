import { CardTool } from '../card/cardBase/CardTool';
import { CardFormatType } from '../card/format/CardFormatType';

/** The team of the adventure stands in for a line-up that was never set. */
export function ownPower(): number {
  const { ARENA, HUNT } = CardFormatType;
  return CardTool.getFormatCP(ARENA) || CardTool.getFormatCP(HUNT);
}
