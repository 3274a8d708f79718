import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CardInfo } from '../card/tpl/CardTpl';
import { QualityType } from '../item/QualityType';
import { ActionID } from '../Others/ActionID';

/** A hero of somebody else, as its popup wants it. */
export interface SharedHero {
  display: netData.pbDisPlayFormationSingle;
  tpl: CardInfo;
  /** Heroes of the own bag have ids from 0 on. */
  onlyId: -1;
}

/** More than all channels together keep lines. */
const mostHeroes = 1000;

/** The heroes in chat lines, by the numbers in the links. */
export class SharedHeroes {
  private readonly heroes = new Map<number, SharedHero>();
  private count = 0;

  get(number: number): SharedHero | undefined {
    return this.heroes.get(number);
  }

  /** Keeps the hero, and gives the markup that leads to it. */
  textOf(display: netData.pbDisPlayFormationSingle): string {
    const tpl = TplTable.getTbl(TplType.CARD).getTplInfo(display.cardid);
    const brown = HTMLColor.WORD_BROWN;
    if (!tpl) return RTTool.cStr('大家看看我这个[未知英雄]', brown);
    const number = this.count++;
    this.heroes.set(number, { display, tpl, onlyId: -1 });
    this.heroes.delete(number - mostHeroes);
    const color = QualityType.getColor(tpl.quality);
    return (
      RTTool.cStr('大家看看我这个', brown) +
      RTTool.linkStr(`[${tpl.name}]`, `${ActionID.SHARED_HERO}?${number}`, 0, color) +
      RTTool.cStr('如何？点击英雄名查看', brown)
    );
  }
}
