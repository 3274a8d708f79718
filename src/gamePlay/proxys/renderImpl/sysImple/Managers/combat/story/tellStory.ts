import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { StepType } from '../../level/story/StepType';
import type { ActionRecord, CombatRecord, CombatUnit, StatusChange } from '../record/CombatRecord';
import type { SkillInfo } from '../tpl/SkillTpl';
import { DmgType } from '../type/DmgType';
import { StoryHpBook } from './StoryHpBook';
import type { StoryInfo } from './StoryTpl';

type Target = netData.pbSkillEffectTarget;

const added = 1;

/** The record of a battle of one round, in which all goes as the steps say. */
export function tellStory(
  steps: readonly StoryInfo[],
  unitOf: (step: StoryInfo) => CombatUnit,
): CombatRecord {
  const book = new StoryHpBook();
  const carobjs: CombatUnit[] = [];
  const actions: ActionRecord[] = [];
  for (const step of steps) {
    if (step.type === StepType.RESPAWN || step.type === StepType.RES_ALTER) {
      book.enter(step.actorID, step.actorMaxHP);
    }
    if (step.type === StepType.RESPAWN) carobjs.push(unitOf(step));
    else actions.push(actionOf(step, book));
  }
  const round = { roundindex: 1, statuseffects: [], allaction: { actions } };
  return { ...nobodyFights, insid: steps[0]!.insID, carobjs, rounds: [round] };
}

/** What a story tells nothing of. */
const nobodyFights: CombatRecord = {
  win: true,
  carobjs: [],
  backobjs: [],
  insid: 0,
  rounds: [],
  attackername: '',
  lHeadId: 0,
  leftheadframeid: 0,
  leftlevel: 0,
  leftonlyid: 0,
  targetname: '',
  rHeadId: 0,
  rightheadframeid: 0,
  rightlevel: 0,
  rightonlyid: 0,
  leftcamps: [],
  leftfightscore: 0,
  leftracerank: 0,
  lbackheadid: 0,
  rightcamps: [],
  rightfightscore: 0,
  rightracerank: 0,
  rbackheadid: 0,
  targetsex: 0,
  championleagueperiod: 0,
  haverobotormonster: 0,
};

function actionOf(step: StoryInfo, book: StoryHpBook): ActionRecord {
  const action: ActionRecord = {
    tmpid: step.actorID,
    actiontype: 0,
    switchs: [],
    tpl: step,
    castskills: null,
    selfstatuschange: null,
  };
  const skill =
    step.type === StepType.CAST_SKILL
      ? TplTable.getTbl(TplType.SKILL).getTplInfo(step.skillID)?.[step.skillLev]
      : undefined;
  if (!skill) return action;
  const { buffMeID, buffMeLev = 1 } = skill;
  const own = buffMeID ? [statusOf(buffMeID, buffMeLev, book.of(step.actorID))] : [];
  const castskills = {
    skillid: step.skillID,
    skilllv: step.skillLev,
    casttype: 0,
    targets: targetsOf(step, skill, book),
  };
  return { ...action, castskills, selfstatuschange: { changeInfo: own } };
}

function targetsOf(step: StoryInfo, skill: SkillInfo, book: StoryHpBook): Target[] {
  const { affectType, addBuffID, addBuffLev = 1 } = skill;
  const reached = new Set<number>();
  const infos = StrTools.splitAsInts(step.targetInfos).filter(([unit]) => unit);
  return infos.map(([tmpid = 0, critical = 0, amount = 0]) => {
    const changehp = book.change(tmpid, affectType, amount);
    const finalhp = book.of(tmpid);
    const gets = !!addBuffID && !reached.has(tmpid);
    reached.add(tmpid);
    const changeInfo = gets ? [statusOf(addBuffID, addBuffLev, finalhp)] : [];
    const maineffect = {
      tmpid,
      changehp,
      finalhp,
      attackertmpid: step.actorID,
      damagemask: DmgType.NORMAL | (critical ? DmgType.CRIT : 0),
      relive: 0,
      effecttype: 0,
      shield: 0,
      statuschange: { changeInfo },
    };
    return { maineffect, specialeffects: [] };
  });
}

function statusOf(statusid: number, statuslv: number, finalhp: number): StatusChange {
  return { changetype: added, statusid, statuslv, statusplies: 1, changehp: 0, shield: 0, finalhp };
}
