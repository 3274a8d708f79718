import { ColorFilter, Ease, loader, type TweenValues, timer, tweener } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { MyMath } from '#src/game/bry/render/sysTools/utils/MyMath';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SkTplRef } from '#src/gamePlay/proxys/avatarImpl/animation/resPack/SkTplRef';
import { SysRef } from '../../../SysRef';
import type { CombatRecord } from '../record/CombatRecord';
import { RecordPreload } from '../record/RecordPreload';
import type { CombatFieldBase } from '../shared/CombatFieldBase';
import type { ShownBattle } from '../shared/ShownBattle';
import type { InsInfo } from '../tpl/InsTpl';

/** New players see the loading screen for a while, however fast everything comes. */
const slowFiles = 20;
const slowTime = 2000;
const levelOfSlow = 30;

/** The battle begins without the files that are missing when none has come for so long. */
const patience = 20_000;

const tipsText = 1038;
const pictures = 4;

const unchanged = new ColorFilter();

/** The loading screen of a battle, and all that is loaded behind it. */
export class CombatLoading {
  /** Files that exist only to take time. */
  curFakeResNum = 0;

  private fakeNum = 0;
  private preload: RecordPreload | null = null;

  constructor(private readonly field: CombatFieldBase) {}

  start({ record, row }: ShownBattle): void {
    this.release();
    this.fakeNum = MyLogicData.getLevel() <= slowLevel() ? slowFiles : 0;
    if (this.fakeNum > 0) {
      const values: TweenValues<CombatLoading> = { curFakeResNum: slowFiles };
      const step = () => this.checkAllLoadOk();
      tweener.to(this, values, slowTime, { ease: Ease.circIn, step });
    }
    this.showScreen(row);
    // The battlefield itself may just have been made, which is enough for one frame.
    timer.frameOnce(1, this, this.loadRecord, [record]);
  }

  private loadRecord(record: CombatRecord): void {
    this.preload = new RecordPreload(() => this.checkAllLoadOk());
    this.preload.loadRecord(record);
    // What was left by the last battle stays if this one shows it too.
    SkTplRef.checkClearRes();
    if (this.preload.wanted + this.fakeNum === 0) this.field.finishLoading();
    else this.waitOn();
  }

  /** Takes the screen away. */
  finish(): void {
    timer.clearAll(this);
    tweener.clearAll(this);
    const { imgLoadingBg, imgFightStartMask, boxChlgInfo } = this.field.view;
    imgLoadingBg.visible = false;
    imgFightStartMask.visible = true;
    boxChlgInfo.visible = true;
  }

  /** Gives everything back; what is still on its way counts for nobody. */
  release(): void {
    timer.clearAll(this);
    tweener.clearAll(this);
    this.preload?.dispose();
    this.preload = null;
    this.curFakeResNum = 0;
  }

  private checkAllLoadOk(): void {
    if (!this.preload || this.field.resReady) return;
    const all = this.preload.wanted + this.fakeNum;
    const done = this.preload.loaded + this.curFakeResNum;
    this.field.view.progLoading.value = done / all;
    if (done >= all) this.field.finishLoading();
    else this.waitOn();
  }

  private waitOn(): void {
    timer.once(patience, this, this.beginWithout);
  }

  private beginWithout(): void {
    this.field.finishLoading();
  }

  private showScreen({ mapRes }: InsInfo): void {
    const { view } = this.field;
    const tips = TplTable.getTbl(TplType.STRING).getTplInfo(tipsText)?.content.split('|') ?? [''];
    const picture = `img_jiazairenwu${MyMath.getRandomInt(1, pictures)}.png`;
    view.imgTipArena.visible = false;
    view.boxChlgInfo.visible = false;
    view.progLoading.value = 0;
    view.labGameTips.text = tips[MyMath.getRandomInt(0, tips.length - 1)];
    view.imgField.skin = ResLoader.getFullResUrl('map', mapRes, `${mapRes}.jpg`);
    view.imgLoadingFg.skin = ResLoader.getFullResUrl('uiCommon', picture);
    // The first filter of a page takes a long frame: better here than when the first blow lands.
    view.imgLoadingFg.filters = [unchanged];
    view.imgLoadingBg.visible = true;
    for (const { skin } of [view.imgLoadingGround, view.imgLoadingFg, view.imgField]) {
      // They come before all that the battle needs.
      loader.load(skin, { type: 'image', priority: 0 });
    }
    view.imgFightStartMask.alpha = 1;
    view.imgFightStartMask.visible = false;
  }
}

function slowLevel(): number {
  return SysRef.combatInfoManager?.fakeLoadingLev ?? levelOfSlow;
}
