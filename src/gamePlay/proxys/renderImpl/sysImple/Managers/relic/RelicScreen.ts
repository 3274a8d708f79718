/*
 * Fills the relic screen for one relic at a time, from a store of relics handed to it. A call of
 * show draws the strip, the head, the skill, the tasks and the growth part, and that order
 * matters: the skill part reads the level label that the head has just written, and the growth
 * part reads whether the task box is visible. A change in the store shows only after another call.
 * The milestones of the skill fold out and in apart from that.
 */
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { shenqiUI } from '#src/gamePlay/ui/relic/shenqiUI';
import { AttrType } from '../attr/AttrType';
import { growthRow } from './growthRow';
import { type Relic, type Relics, relicCount, relicRow } from './Relics';
import type { RelicInfo } from './RelicTpl';
import { milestones, relicSkill, skillText, teamAttrs } from './skillText';
import { RelicSys } from './subsys/RelicSys';
import { tasksOf } from './wakingTasks';

const taskCount = 4;

/** The name stands higher when the level is below it. */
const nameTop = { withLevel: 17, alone: 30 };

/** The skill's text begins where its icon would, until the relic can grow. */
const skillLeft = { withIcon: 136, alone: 66 };

/** Draws one relic on the relic screen. */
export class RelicScreen {
  constructor(
    private readonly view: shenqiUI,
    private readonly relics: Relics,
  ) {
    this.hideMilestones();
    view.btnFashion.visible = false;
  }

  show(index: number): void {
    const data = this.relics.get(index);
    const tpl = relicRow(index)!;
    this.showStrip(index);
    this.showHead(tpl, data);
    this.showSkill(tpl, data);
    this.showTasks(tpl, data);
    this.showGrowth(tpl, data);
  }

  toggleMilestones(): void {
    const { imgSkillDesc, btnSkill } = this.view;
    imgSkillDesc.visible = !imgSkillDesc.visible;
    btnSkill.rotation = imgSkillDesc.visible ? 180 : 0;
  }

  hideMilestones(): void {
    this.view.imgSkillDesc.visible = false;
    this.view.btnSkill.rotation = 0;
  }

  private showStrip(index: number): void {
    const { btnPrev, btnNext, listRelic } = this.view;
    // The relic that wakes next can still be looked at, while those after it are locked. With
    // relic 2 acting, last is 2: the strip locks 3 to 5, and relic 2 has no next button.
    const last = this.relics.acting?.index ?? relicCount;
    btnPrev.visible = index > 1;
    btnNext.visible = index < last;
    const all = TplTable.getTbl(TplType.RELIC).getTplUnits();
    listRelic.array = all.map(({ id }) => ({ id, locked: id > last, chosen: id === index }));
    listRelic.selectedIndex = index - 1;
  }

  private showHead(tpl: RelicInfo, data: Relic): void {
    const { boxRelic, imgIcon, labName, labLev, btnRedo, btnEmblem } = this.view;
    const { lev, skilllev, jllev, sylev } = data;
    // Setting the data only when the row differs leaves the box alone when the same relic is drawn
    // again, say after a new level.
    if (boxRelic.dataSource?.tpl !== tpl) boxRelic.dataSource = { tpl };
    boxRelic.gray = !this.relics.isAwake(tpl.id);
    imgIcon.resID = pictureFile(tpl.icon);
    labName.text = tpl.name;
    labLev.text = this.levelText(data);
    labName.y = labLev.text ? nameTop.withLevel : nameTop.alone;
    // These bounds are the values of a new relic (1, 1, 0, 0), so the button shows once one of
    // them has grown.
    btnRedo.visible = lev > 1 || skilllev > 1 || jllev > 0 || sylev > 0;
    btnEmblem.visible = this.relics.isAwake(tpl.id);
  }

  private levelText({ index, lev, jllev }: Relic): string {
    const growth = this.relics.growthOf(index);
    const strengthened = growth[RelicSys.LEVEL] ? `强化+${lev}` : '';
    // A refining level above 0 is shown even while growthOf says that refining is closed. When
    // both parts are empty the text is '', which moves the name and hides the skill's icon.
    return strengthened + (growth[RelicSys.REFINE] || jllev > 0 ? `  精炼+${jllev}级` : '');
  }

  private showSkill(tpl: RelicInfo, data: Relic): void {
    const { labLev, imgSkill, labSkill, htmlSkill, listSkillDesc } = this.view;
    const first = relicSkill(tpl, 1);
    imgSkill.visible = labLev.text !== '';
    labSkill.x = htmlSkill.x = imgSkill.visible ? skillLeft.withIcon : skillLeft.alone;
    imgSkill.resID = first?.resID ?? '';
    labSkill.text = first?.name ?? '';
    htmlSkill.innerHTML = skillText({ tpl, data }, false);
    listSkillDesc.array = milestones.map((level, place) => ({
      text: milestoneText(tpl, level, milestones[place - 1]),
      reached: data.skilllev >= level,
    }));
  }

  private showTasks(tpl: RelicInfo, { task }: Relic): void {
    const { boxTask, listTask, barVal, labVal } = this.view;
    const done = BitTools.getOneNum(task);
    const sleeps = done < taskCount;
    boxTask.visible = sleeps;
    barVal.value = done / taskCount;
    labVal.text = sleeps ? `${done}/ ${taskCount}` : '已完成';
    if (sleeps) listTask.array = tasksOf(tpl);
  }

  private showGrowth(tpl: RelicInfo, { index }: Relic): void {
    const { boxAttr, boxUnOper, boxOper, listAttr, boxTask, imgVal } = this.view;
    const grows = this.relics.growthOf(index)[RelicSys.LEVEL];
    boxAttr.visible = this.relics.isAwake(index);
    boxOper.visible = grows;
    boxUnOper.visible = !grows;
    imgVal.visible = boxTask.visible || !grows;
    listAttr.array = AttrType.splitAsPair(growthRow(TplType.RELIC_UP, tpl.id, 1)?.attrs, '|', '_');
  }
}

/** What a milestone of the skill gives beyond the one before it. */
function milestoneText(tpl: RelicInfo, level: number, before?: number): string {
  // The first milestone has nothing before it, so its attributes are compared with 0. An attribute
  // with 5 before and 5 now is left out; one with 5 before and 8 now is passed on as 8, not as 3.
  const known = before === undefined ? [] : teamAttrs(tpl, before);
  const gained = teamAttrs(tpl, level).filter(
    ({ type, value }) => value !== (known.find((one) => one.type === type)?.value ?? 0),
  );
  const parts = gained.map(({ type, value }) => `${AttrType.toDesc(type, value, '+')} `);
  return `技能${level}级：\n全队${parts.join('')}`;
}
