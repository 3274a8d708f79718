import { CretType } from '#src/gamePlay/proxys/logicImpl/types/CretType';
import { doors } from '../../doors';
import { CardPanel } from './CardPanel';
import { CardTool } from './cardBase/CardTool';
import { CardCmd } from './cmd/CardCmd';
import { CardCommentPanel } from './comment/CardCommentPanel';
import { betterPiece } from './equip/pieces';
import { FmtSumPanel } from './format/FmtSumPanel';
import { heroTips } from './growth/HeroTips';
import { MonsCardPanel } from './MonsCardPanel';
import { CardSkill } from './skill/CardSkill';
import { SkillLearn } from './skill/SkillLearn';
import { SkillUp } from './skill/SkillUp';

/** All but that of the jewel. */
const gearSlots = [0, 1, 2, 3];

/** Opens the doors to the screen of a hero. */
export function openHeroDoors(): void {
  doors.openHero = (card) => {
    const screen = CretType.isMonster(card.CardID) ? MonsCardPanel : CardPanel;
    screen.getMe().openCard(card);
  };
  doors.refreshHero = (onlyid) => {
    const panel = CardPanel.getMe();
    if (onlyid === undefined || onlyid === panel.currID) panel.refresh();
  };
  doors.shownHero = () => CardPanel.getMe().currID;
  doors.bestEquipOf = ({ OnlyID }) =>
    gearSlots.flatMap((slot) => betterPiece(slot, CardTool.getEquip(OnlyID, slot))?.i64Id ?? []);
  doors.showCampSum = (camps) => FmtSumPanel.getMe().showSum(camps);
  doors.openHeroComments = (card) => CardCommentPanel.getMe().open(card);
  doors.refreshHeroLegend = () => {
    const panel = CardPanel.getMe();
    if (panel.isOpen) panel.refreshLegendTip();
  };
  doors.checkHeroTips = () => heroTips.checkLater();
  doors.openHeroSkills = () => CardSkill.getMe().openMe();
  doors.refreshHeroSkills = () => CardSkill.getMe().refresh();
  doors.heroSkillDone = (code) => {
    if (code === CardCmd.REQ_SKILL_LEARN) {
      SkillLearn.getMe().closeMe();
      CardSkill.getMe().playEff();
    } else {
      SkillUp.getMe().closeMe();
    }
  };
}
