import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import type { Partner } from '../arena/PartnerItem';
import { AttrType } from '../attr/AttrType';
import { CardTool } from '../card/cardBase/CardTool';

/** Life comes in ten-thousandths. */
const whole = 10_000;

/** The heroes that defend a cell, with what is left of them; not those that the tables lack. */
export function defendersOf({ formationInfo }: netData.pbTerritoryCellDetail): Partner[] {
  return (formationInfo?.cardinfos ?? []).flatMap(({ cardinfo, curhp, playeronlyid }) => {
    const tpl = cardinfo && QueryTools.getCretTpl(cardinfo.cardid);
    if (!tpl) return [];
    return { tpl, onlyId: playeronlyid, display: cardinfo, hp: curhp / whole, click: true };
  });
}

/**
 * The combat power of all of them, as they are without their wounds. It goes by what everybody knows of
 * them, so that holder and attacker read the same.
 */
export function powerOf(defenders: readonly Partner[]): number {
  const powers = defenders.map(({ display }) =>
    AttrType.getCPByAttrs(AttrType.getCurrAttr(CardTool.getInsAttr(display))),
  );
  return Math.round(powers.reduce((sum, power) => sum + power, 0));
}
