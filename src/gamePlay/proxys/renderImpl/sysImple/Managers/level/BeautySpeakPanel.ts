import { create, pool, type Sprite, tweener } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { zhushouUI } from '#src/gamePlay/ui/level/zhushouUI';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { BeautySpeakCell } from './BeautySpeakCell';

const assistant = '200043';
const poolName = 'BeautySpeakCell';

/** Room below the present words, and between the earlier ones. */
const margin = 34;
const gap = 10;

/** The assistant speaks; what she said before slides down below her words. */
export class BeautySpeakPanel extends ManagerBase<zhushouUI> {
  private _curWords: string | null = null;

  /** The newest first. */
  private _pastWords: string[] = [];
  private _curBoxY = 0;
  private cells: BeautySpeakCell[] = [];

  constructor() {
    super(zhushouUI);
  }

  speak(words: string, _speakerName = '', _speakerPort = ''): void {
    if (this._curWords !== null) this._pastWords.unshift(this._curWords);
    this._curWords = words;
    this.openMe();
  }

  clearWords(): void {
    this._curWords = null;
    this._pastWords = [];
    this.dropCells();
  }

  override initPanel(): void {
    const { boxModel, boxInfo, boxCurWords } = this.view;
    this.place({ uiStage: BRYRender.myAlert });
    const figure = ModelType.getPanelFigure(assistant);
    if (figure) boxModel.addChild(figure);
    this._curBoxY = boxCurWords.y;
    boxInfo.clip = { x: 0, y: 0, width: boxInfo.width, height: boxInfo.height };
  }

  override afterOpen(): void {
    const { boxCurWords, imgCurWords, labCurWords, boxPastWords } = this.view;
    labCurWords.innerHTML = this._curWords ?? '';
    imgCurWords.height = labCurWords.contentHeight + labCurWords.y + margin;
    boxCurWords.height = imgCurWords.height;
    boxPastWords.y = this._curBoxY + boxCurWords.height + gap;
    slideDown(boxCurWords, this._curBoxY, 300);
    this.dropCells();
    this.cells = this._pastWords.map((words) => {
      const cell = pool.take(poolName, () => create(BeautySpeakCell));
      cell.words = words;
      return boxPastWords.addChild(cell);
    });
    let top = 0;
    for (const cell of this.cells) {
      slideDown(cell, top, 200);
      top += cell.height + gap;
    }
  }

  /** Any tap goes on with the tutorial. */
  override mouse_click(): void {
    SysRef.guideManager?.checkPassSpeakProg();
  }

  private dropCells(): void {
    for (const cell of this.cells) pool.give(poolName, cell);
    this.cells = [];
  }
}

/** Comes to its place from above. */
function slideDown(node: Sprite, y: number, time: number): void {
  node.y = y - node.height;
  tweener.to(node, { y }, time, { replace: true });
}
