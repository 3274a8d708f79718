import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ManagerBase } from '../ManagerBase';
import { RuneAttrTpl } from '../Rune/RuneAttrTpl';
import { RuneSkillTpl } from '../Rune/RuneSkillTpl';
import { RuneComTpl } from './RuneComTpl';

/** Makes one rune out of several. */
export class RuneForgePanel extends ManagerBase {
  override initManager(): void {
    this.registerTplParser(TplType.FRUIT, RuneAttrTpl);
    this.registerTplParser(TplType.FRUIT_SKILL, RuneSkillTpl);
    this.registerTplParser(TplType.FRUIT_COMP, RuneComTpl);
  }
}
