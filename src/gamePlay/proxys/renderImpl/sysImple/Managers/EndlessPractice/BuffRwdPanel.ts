import type { Sprite } from '#engine';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fubenshilian1UI } from '#src/gamePlay/ui/EndlessPractice/fubenshilian1UI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { gatheredIn } from './gatheredIn';

/** During the battles of the endless trial: the wave, the buff, and what was won on the way. */
export class BuffRwdPanel extends ManagerBase<fubenshilian1UI> {
  private box: Sprite | null = null;
  private wave: netData.stEndlessfightIngData | null = null;

  constructor() {
    super(fubenshilian1UI);
  }

  /** Gives it its place over the battlefield. */
  standIn(box: Sprite): void {
    this.box = box;
  }

  showWave(wave: netData.stEndlessfightIngData): void {
    this.wave = wave;
    if (this.isOpen) this.draw();
  }

  override beforeOpen(): boolean {
    return this.box !== null && this.wave !== null;
  }

  override initPanel(): void {
    this.place({ uiStage: this.box!, fixUI: true, noTween: true, free: true });
  }

  override afterOpen(): void {
    this.draw();
  }

  private draw(): void {
    const { labCurIndex, labBuffDesc, boxDailyRwd, listRwd } = this.view;
    const { index, buff } = this.wave!;
    const status = buff && TplTable.getTbl(TplType.STATUS).findTplInfo(buff.itemid);
    const row = status?.[buff?.itemcount ?? 0];
    labCurIndex.text = `第${index}关`;
    labBuffDesc.innerHTML = row
      ? StrTools.formatHTML(`${row.name}：${row.desc}`, textColor.onLacquer, 18)
      : '';
    const { waves, rwdIndex, startFloor } = SysRef.endlessPractice;
    const goods = gatheredIn(waves, Math.max(rwdIndex + 1, startFloor), index);
    listRwd.array = ItemTool.splitAsItems(goods);
    boxDailyRwd.visible = goods !== '';
  }
}
