import { create, numbered, type Sprite, timer, tweener } from '#engine';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { moxingziyuanUI } from '#src/gamePlay/ui/GMTool/moxingziyuanUI';
import type { SkillInfo } from '../combat/tpl/SkillTpl';
import { ManagerBase } from '../ManagerBase';
import { SkEditorModel } from './SkEditorModel';
import { skillArgs } from './SkillArg';

type Models = Map<number, SkEditorModel>;

/** What an input says of a place: "0_2_attack" is the own side, its place 2, and what to do there. */
interface Order {
  side: string;
  slot: number;
  what: string;
  more: string | undefined;
}

const ownSide = '0';
const moveTime = 300;

/**
 * For those who make skills: places figures on both sides, plays their motions and effects, and
 * tries other values of a skill out. Everything is forgotten at the end of the run.
 */
export class SkEditor extends ManagerBase<moxingziyuanUI> {
  private readonly _myModels: Models = new Map();
  private readonly _foeModels: Models = new Map();

  /** What the list of motions and the slider are about. */
  private _anim: SkEditorModel | null = null;
  private _motionName = '';

  /** The levels of the loaded skill, and what they were before they were edited. */
  private _curSkillTpls: SkillInfo[] = [];
  private readonly _origSkillTplDic = new Map<SkillInfo, SkillInfo>();

  constructor() {
    super(moxingziyuanUI);
  }

  override initPanel(): void {
    const { view } = this;
    const { boxSkillEditor, listMotions, hsProg, iXOff, iYOff } = view;
    this.place({ free: true });
    this.onClick({
      btnEditSkill: () => this.showSkillEditor(true),
      btnBack2Eff: () => this.showSkillEditor(false),
      btnLoadSkillTpl: this.loadSkill,
      btnModSkill: this.applySkill,
      btnRestSkill: this.restoreSkill,
      btnConfirm: this.loadResource,
      btnAddModel: this.addModel,
      btnDoAct: this.checkDoAct,
      btnPlayEff: this.playEffect,
      btnActNEff: () => timer.once(this.checkDoAct(), this, this.playEffect),
      cManualProg: this.switchManual,
    });
    boxSkillEditor.visible = false;
    listMotions.selectEnable = true;
    listMotions.on('change', this, this.selectMotion);
    hsProg.on('change', this, this.scrub);
    iXOff.on('input', this, this.placeModels);
    iYOff.on('input', this, this.placeModels);
  }

  private showSkillEditor(visible: boolean): void {
    this.view.boxSkillEditor.visible = visible;
  }

  // ---- figures ----

  /** "0_2_1202" puts a figure on place 2 of the own side. */
  private addModel(): void {
    const order = readOrder(this.view.inputModel.text);
    const box = order && this.boxOf(order);
    if (!order || !box) return;
    const models = this.modelsOf(order.side);
    models.get(order.slot)?.dispose();
    models.set(order.slot, this.makeModel(order.what, box));
    this.placeModels();
  }

  /** Shows a figure alone, in the middle. */
  private loadResource(): void {
    const { inputResID, boxCenter } = this.view;
    for (const shown of [...boxCenter.children])
      if (shown instanceof SkEditorModel) shown.dispose();
    if (inputResID.text) this.makeModel(inputResID.text, boxCenter);
  }

  private makeModel(id: string, box: Sprite): SkEditorModel {
    const model = create(SkEditorModel);
    model.resID = id;
    model.on('loaded', this, () => this.inspect(model));
    return box.addChild(model);
  }

  private modelsOf(side: string): Models {
    return side === ownSide ? this._myModels : this._foeModels;
  }

  private boxOf({ side, slot }: Order): Sprite | undefined {
    const { view } = this;
    const own = [
      view.boxModel0_0,
      view.boxModel0_1,
      view.boxModel0_2,
      view.boxMode0_3,
      view.boxMode0_4,
      view.boxMode0_5,
    ];
    const foe = numbered(view, 'boxModel1_');
    return (side === ownSide ? own : foe)[slot];
  }

  /** All stand as far from their places as the player has typed. */
  private placeModels(): void {
    const { iXOff, iYOff } = this.view;
    for (const model of [...this._myModels.values(), ...this._foeModels.values()]) {
      model.pos(Number(iXOff.text) || 0, Number(iYOff.text) || 0);
    }
  }

  // ---- motions and effects ----

  /**
   * "0_2_attack" lets a figure attack; with "_1" behind it moves to the middle before. Gives the
   * time that it needs for that.
   */
  private checkDoAct(): number {
    const order = readOrder(this.view.inputMotion.text);
    const model = order && this.modelsOf(order.side).get(order.slot);
    if (!order || !model) return 0;
    const delay = order.more === '1' ? this.moveToCenter(model) : 0;
    timer.once(delay, model, model.changeMotion, [order.what, false]);
    return delay;
  }

  private moveToCenter(model: SkEditorModel): number {
    const { x, y } = this.view.boxCenter.toStage(0, 0);
    tweener.to(model, model.parent!.fromStage(x, y), moveTime);
    return moveTime;
  }

  /** "0_2_1001" plays an effect on a place, "1001" in the middle. */
  private playEffect(): void {
    const { inputEff, boxCenter } = this.view;
    const order = readOrder(inputEff.text);
    const box = order ? this.boxOf(order) : boxCenter;
    if (box) ResGetTools.playSkEffect(box, order?.what ?? inputEff.text);
  }

  // ---- the motion that is looked at closely ----

  private inspect(model: SkEditorModel): void {
    const { listMotions, cManualProg } = this.view;
    this._anim = model;
    this._motionName = model.motion;
    cManualProg.selected = false;
    listMotions.selectedIndex = -1;
    listMotions.array = model.template!.animations.map(({ name, length }) => {
      return { name, time: length };
    });
  }

  private selectMotion(): void {
    const { listMotions, cManualProg } = this.view;
    const motion = listMotions.array?.[listMotions.selectedIndex];
    if (!motion) return;
    this._motionName = motion.name;
    cManualProg.selected = false;
    this._anim?.changeMotion(motion.name, true);
    this._anim?.resume();
  }

  private switchManual(): void {
    const { cManualProg, hsProg } = this.view;
    const anim = this._anim;
    if (!anim) return;
    if (!cManualProg.selected) {
      anim.resume();
      return;
    }
    anim.pause();
    hsProg.value = (100 * anim.curFrameT) / (anim.maxFrameT || 1);
    this.showProgress();
  }

  private scrub(): void {
    const { cManualProg, hsProg } = this.view;
    const anim = this._anim;
    if (!cManualProg.selected || !anim) return;
    // The very end of a motion that repeats would be its beginning.
    const length = anim.getMotionOrigT(this._motionName);
    const start = Math.min((hsProg.value * length) / 100, length - 1);
    anim.play(this._motionName, true, start);
    anim.pause();
    this.showProgress();
  }

  private showProgress(): void {
    const { curFrameT = 0, maxFrameT = 0 } = this._anim ?? {};
    this.view.labProg.text = `${Math.round(curFrameT)}/${Math.round(maxFrameT)}`;
  }

  // ---- skills ----

  private loadSkill(): void {
    const id = this.view.iSkillID.text;
    if (!id) {
      SendMsgTools.message('先输入技能id');
      return;
    }
    const levels =
      TplTable.getTbl(TplType.SKILL)
        .getTplInfo(id)
        ?.filter((row) => !!row) ?? [];
    if (levels.length === 0) {
      SendMsgTools.message('无法查到技能信息，确认id是否正确');
      return;
    }
    this._curSkillTpls = levels;
    this.showSkill();
  }

  private showSkill(): void {
    const { labSkillID, labSkillName, listSkillArgs } = this.view;
    const [skill] = this._curSkillTpls;
    if (!skill) return;
    labSkillID.text = skill.id;
    labSkillName.text = skill.name;
    listSkillArgs.array = skillArgs.map((argInfo) => ({ argInfo, value: skill[argInfo.field] }));
  }

  private applySkill(): void {
    const args = this.view.listSkillArgs.array?.filter((record) => record !== null) ?? [];
    const values = Object.fromEntries(args.map(({ argInfo, value }) => [argInfo.field, value]));
    for (const row of this._curSkillTpls) {
      if (!this._origSkillTplDic.has(row)) this._origSkillTplDic.set(row, { ...row });
      Object.assign(row, values);
    }
  }

  private restoreSkill(): void {
    for (const row of this._curSkillTpls) Object.assign(row, this._origSkillTplDic.get(row));
    this.showSkill();
  }
}

/** Null for less than three parts. */
function readOrder(text: string): Order | null {
  const [side = '', slot, what, more] = text.split('_');
  return what ? { side, slot: Number(slot), what, more } : null;
}
