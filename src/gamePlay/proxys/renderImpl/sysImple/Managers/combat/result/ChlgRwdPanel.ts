import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { jiesuan3UI } from '#src/gamePlay/ui/combat/jiesuan3UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../../SysRef';
import { HitRwdType } from '../../hitrwd/HitRwdType';
import { MapActType } from '../../Others/MapActType';
import { rowWidth } from '../../Others/rowWidth';
import { EventSoundRes } from '../../sound/EventSoundRes';
import { TipsBase } from '../../tips/TipsBase';
import { BattleResult } from '../shared/BattleResult';
import { battleName, battleRow } from './battleRow';
import { slamIn, stopRays, turnRays } from './resultEffects';

interface RewardInfo {
  rwds?: ItemRecord[];
  /** Markup that stands in the place of the battle's name. */
  tipStr?: string;
}

const closeTime = 5000;

const mostColumns = 4;
const rowHeight = 146;

/** The button that ends it, alone and beside the one that goes on. */
const alone = { x: 375, skin: 'sbtn_red.png', label: '确 定' };
const besideNext = { x: 207, skin: 'sbtn_blue.png', label: '终止挑战' };

/** What a won battle has brought. The tower goes on to its next floor by itself. */
export class ChlgRwdPanel extends TipsBase<RewardInfo, jiesuan3UI> {
  private _showText = false;

  private _insID = -1;

  /** The tower fights on the next floor, in the battlefield that is still open. */
  private goesOn = false;

  private readonly result = new BattleResult(this, () => this.view.labTime);

  constructor() {
    super(jiesuan3UI, 'jiesuan.json', false);
  }

  showPanel(info: RewardInfo, mapActType: number, showText = false, insID = -1): void {
    this.result.open(mapActType, () => {
      if (this.isOpen) this.closeMe();
      this._info = info;
      this._showText = showText;
      this._insID = insID;
    });
  }

  override initPanel(): void {
    this.place({ free: true, noTween: true });
    this.onClick({
      btnDone: this.closeMe,
      btnStatistics: () => this.result.showStatistics(),
      btnNext: this.goOn,
    });
    SysRef.othersManager.click2CloseMe(this, this.view);
  }

  override afterOpen(): void {
    this.renderInfo();
    SysRef.soundCtrl.playEffectSound(EventSoundRes.SUCCESS);
    // Nobody who has gone elsewhere spends attempts without seeing it.
    if (this.view.btnNext.visible && SysRef.practiceTowerField.isOpen) {
      this.result.closeIn(closeTime, '[ss]秒后自动挑战', () => this.goOn());
    } else {
      this.result.closeIn(closeTime);
    }
  }

  override afterClose(): void {
    const { practiceTowerField, hitRwdManager } = SysRef;
    stopRays(this.view.imgEff);
    if (this.goesOn) {
      this.result.stay();
      hitRwdManager?.checkHitRwd(HitRwdType.PRACTICE);
    } else {
      this.result.leave();
    }
    if (practiceTowerField) {
      practiceTowerField.open2Combat = !this.goesOn || !practiceTowerField.isOpen;
    }
    this.goesOn = false;
  }

  override renderInfo(): void {
    const { view, _info, _showText } = this;
    const row = battleRow(this._insID);
    const name = row && !_showText ? `当前战斗：${battleName(row)}` : '';
    view.htmlInsName.innerHTML = StrTools.formatHTML(name, textColor.faded);
    view.labRelic.visible = _showText;
    view.labRelic.innerHTML = _info.tipStr ?? '';
    view.btnStatistics.visible = row?.mapActType !== MapActType.GEM_RIFT;
    this.renderButtons();
    this.renderItems(_info.rwds ?? []);
    slamIn(view.imgTitle);
    turnRays(view.imgEff);
  }

  private renderButtons(): void {
    const { btnNext, btnDone } = this.view;
    const isTower = this.result.kind === MapActType.PRACTICE_TOWER;
    btnNext.visible = isTower && SysRef.practiceTower?.canGoOn === true;
    const { x, skin, label } = btnNext.visible ? besideNext : alone;
    btnDone.x = x;
    btnDone.skin = ResLoader.getFullResUrl('uiACBase', skin);
    btnDone.label = label;
  }

  private renderItems(items: ItemRecord[]): void {
    const { listRwd } = this.view;
    const columns = Math.min(items.length, mostColumns);
    listRwd.size(
      rowWidth(listRwd, columns),
      items.length > mostColumns ? 2 * rowHeight : rowHeight,
    );
    listRwd.array = items;
    listRwd.scrollTo(0);
  }

  /** To the next floor, also when the player only waits. */
  private goOn(): void {
    SysRef.practiceTower?.reqChaNextStage();
    this.goesOn = true;
    this.closeMe();
  }
}
