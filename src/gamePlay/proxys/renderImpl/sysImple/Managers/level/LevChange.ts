/*
 * Turns reported level rises into a popup. A report that counts is merged into a pending rise and
 * put in the town queue; when its callback runs, the pending rise becomes the shown pair of levels
 * and the panel opens. Opening fills the view from the table rows of the levels in between, and
 * closing hands the same pair to the guides, so the pair has to stay as it is while the panel is
 * open.
 */
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { dengjitishengUI } from '#src/gamePlay/ui/level/dengjitishengUI';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import type { FuncOpenInfo } from '../funcOpen/FuncOpenTpl';
import { ItemTool } from '../item/ItemTool';
import { ManagerBase } from '../ManagerBase';
import { rowWidth } from '../Others/rowWidth';
import { TownQueue } from '../Others/TownQueue';

/**
 * Height of one feature in the list: 3 features make it 336 high, while 7 stop at 5 * 112 = 560.
 */
const funcHeight = 112;

/** More of them scroll. */
const mostFuncs = 5;
const margin = 50;

/**
 * The old level itself is not part of the rise: from 1 to 4 the player passes 2, 3 and 4.
 */
interface LevelRise {
  oldLv: number;
  curLv: number;
}

/**
 * Shows a new level, what it brings and what it opens, from the first `getMe` on. Once it is closed,
 * the guides of the level lead to what is new.
 */
export class LevChange extends ManagerBase<dengjitishengUI> {
  /** Levels that the player has reached without being told yet: they come together. */
  private due: LevelRise | null = null;

  /** The levels that are shown. */
  private _lastLev = 0;
  private _curLev = 0;

  constructor() {
    super(dengjitishengUI);
  }

  override initManager(): void {
    this.onCall(UINotice.PLAYER_LEVEL_CHANGE, this.levelChanged);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    doors.closeVictory?.();
    SendMsgTools.dropGains();
    this.view.labOldLev.text = this._lastLev;
    this.view.labCurLev.text = this._curLev;
    this.showRewards();
    this.showFeatures();
  }

  override afterClose(): void {
    SysRef.guideManager?.leadTo(this._curLev, this._lastLev);
  }

  override mouse_click(): void {
    this.closeMe();
  }

  private levelChanged({ oldLv, curLv }: LevelRise): void {
    // Leaves before anything is stored, so a report without a rise or without a table row cannot
    // stretch a pending one.
    if (curLv <= oldLv || !rowOf(curLv)) return;
    // Keeps the oldest start and takes the newest end: 1 to 3 followed by 3 to 4 waits as 1 to 4.
    this.due = { oldLv: this.due?.oldLv ?? oldLv, curLv };
    TownQueue.add(this, () => {
      // Reads the pending rise only now, so reports that came during the wait are in it. It must
      // not be empty here, and showing it empties it.
      this.showRise(this.due!);
      return this;
    });
  }

  private showRise({ oldLv, curLv }: LevelRise): void {
    // Emptied before the panel opens: a level reached from here on starts a rise of its own.
    this.due = null;
    this._lastLev = oldLv;
    this._curLev = curLv;
    this.openMe();
  }

  /** The rows of all levels passed. */
  private get rows() {
    const levels = Array.from(
      { length: this._curLev - this._lastLev },
      (_, index) => this._lastLev + index + 1,
    );
    // A passed level without a row is left out, and the others still count.
    return levels.map(rowOf).filter((row) => row !== undefined);
  }

  /** Each item once. */
  private showRewards(): void {
    const { listRwd } = this.view;
    const items = new Map<number, ItemRecord>();
    for (const item of this.rows.flatMap(({ upLevRwd }) => ItemTool.splitAsItems(upLevRwd))) {
      const known = items.get(item.dwBaseId);
      // The first record of an item takes up the counts of the later ones, so the list keeps the
      // order in which items first appear.
      if (known) known.dwCount! += item.dwCount!;
      else items.set(item.dwBaseId, item);
    }
    listRwd.width = rowWidth(listRwd, items.size);
    listRwd.array = [...items.values()];
  }

  private showFeatures(): void {
    const { view } = this;
    const { boxFunc, listFunc, boxRwd, imgBG } = view;
    const table = TplTable.getTbl(TplType.FUN_OPEN);
    // Features of the highest level come first; those of one level keep their order.
    const latest = this.rows.toReversed();
    const ids = latest.flatMap(({ funs }) => funs).filter((id) => id !== '' && id !== '0');
    // Ids that the feature table does not know are dropped, so they take no room in the height
    // below.
    const features = ids.map((id) => table.getTplInfo(id)).filter((row) => row !== null);
    listFunc.height = Math.min(features.length, mostFuncs) * funcHeight;
    listFunc.array = features.map(textsOf);
    boxFunc.visible = features.length > 0;
    // Without features the ground ends below the rewards instead of below the hidden list.
    const end = boxFunc.visible
      ? boxFunc.y + listFunc.y + listFunc.height
      : boxRwd.y + boxRwd.height;
    imgBG.height = end + margin;
    view.height = imgBG.height;
  }
}

function rowOf(level: number) {
  return TplTable.getTbl(TplType.EXP).getTplUnits({ level })[0];
}

function textsOf({ enableImg, funcName, funcDesc, dwOpenLevel }: FuncOpenInfo) {
  return {
    imgFun: { resID: `${enableImg}.png` },
    labFun: funcName,
    labDesc: funcDesc,
    labCon: `${dwOpenLevel}级开启`,
  };
}
