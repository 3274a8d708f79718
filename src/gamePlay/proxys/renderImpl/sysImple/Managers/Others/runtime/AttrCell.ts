import type { Box, Label, Picture, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { AttrType } from '../../attr/AttrType';

export interface AttrRecord {
  type: number;
  value: number;
  /** The value after what the screen offers. */
  nextValue?: number;
  /** 1 or 2 takes the lighter ground, which every other row has. */
  flag?: number;
  /** The row is empty. */
  noAttr?: boolean;
  /** Whether names of two characters are as wide as those of four. */
  layout?: boolean;
  /** Shows the value alone. */
  noName?: boolean;
  /** -1 perfect, 1 at its end, 0 neither. */
  isMax?: number;
  isSpe?: boolean;
  /** The cell blinks, or its next value does. */
  bling?: boolean;
  nextBling?: boolean;
  /** Keeps the rise to itself. */
  isObserve?: boolean;
  color?: string;
}

interface Controls {
  imgBG?: Picture;
  imgIcon?: Picture;
  imgIcon2?: Picture;
  labName?: Label;
  labAttr: Label;
  imgMax?: Picture;
  imgArrow?: Picture;
  labNextAttr?: Label;
  imgNextArrow?: Picture;
  boxAddAttr?: Box;
}

/** Between the characters of a short name; the wide ones fill the place of two characters. */
const blanks = '    ';
const wideBlanks = '\u3000\u3000';

/** A value that stands less than this below the name stands in one line with it. */
const lineStep = 10;

/** An attribute and its value, with the value that it would rise to. */
export class AttrCell extends Cell<AttrRecord, Controls> {
  /** The colour that the scene gives to the value. */
  private ownColor = '';

  override built(): void {
    super.built();
    this.ownColor = this.controls.labAttr.color;
  }

  protected override showRecord(record: AttrRecord): void {
    const { imgBG, imgIcon, imgIcon2, labName, labAttr } = this.controls;
    if (imgBG) imgBG.skin = baseUI(record.flag ? 'tongjidi1.png' : 'tongjidi.png');
    if (imgBG && record.noAttr) {
      if (labName) labName.text = '';
      labAttr.text = '';
      return;
    }
    labAttr.color = this.ownColor;
    if (imgIcon) imgIcon.skin = AttrType.getSimbolRes(record.type);
    if (imgIcon2) imgIcon2.skin = AttrType.getSimbolRes2(record.type);
    this.showValue(record);
    this.showNext(record);
    this.showRise(record);
    if (record.color) labAttr.color = record.color;
  }

  private showValue(record: AttrRecord): void {
    const { labName, labAttr } = this.controls;
    const { type, layout = false } = record;
    const name = AttrType.toName(type, layout).replace(blanks, wideBlanks);
    const value = AttrType.toStr(type, record.value);
    if (labName) {
      labName.text = name;
      labAttr.text = value;
      if (labAttr.y - labName.y < lineStep) labAttr.x = endOf(labName) + 5;
    } else if (record.noName) {
      this.showValueAlone(record, value);
    } else {
      labAttr.text = `${name} ${value}`;
    }
  }

  private showValueAlone({ value, isMax, isSpe, bling }: AttrRecord, text: string): void {
    const { labAttr, imgMax, imgArrow } = this.controls;
    labAttr.text = text;
    if (imgMax) {
      imgMax.visible = !!isMax;
      if (isMax) imgMax.skin = mark(isMax < 0 ? 'tx_wanmei.png' : 'tx_jizhi.png');
      if (isMax || !value) labAttr.text = '';
      if (!isMax) labAttr.color = isSpe ? HTMLColor.WORD_BLUE : '#7afb1e';
      if (imgArrow) {
        imgArrow.visible = !isMax && value !== 0;
        imgArrow.skin = baseUI(isSpe ? 'jt_up2.png' : 'upjiantou1.png');
      }
    }
    blink(this, !!bling);
  }

  private showNext({ type, value, nextValue = 0, nextBling }: AttrRecord): void {
    const { labAttr, labNextAttr, imgNextArrow } = this.controls;
    const risen = nextValue !== 0;
    if (labNextAttr) {
      labNextAttr.visible = risen;
      labNextAttr.text = AttrType.toStr(type, nextValue);
      blink(labNextAttr, risen && !!nextBling);
    }
    const added = this.childByName('labAddAttr') as Label | null;
    if (added) {
      added.visible = risen;
      added.text = `+${AttrType.toStr(type, nextValue - value)}`;
      added.x = endOf(labAttr) + 20;
      blink(added, risen);
    }
    if (imgNextArrow) {
      imgNextArrow.visible = risen;
      blink(imgNextArrow, risen);
    }
  }

  /** The box with an arrow and the rise, which has its own label of the name "labAddAttr". */
  private showRise({ type, value, nextValue = 0, isObserve }: AttrRecord): void {
    const { labAttr, boxAddAttr } = this.controls;
    if (!boxAddAttr) return;
    boxAddAttr.visible = nextValue !== 0 && nextValue > value && !isObserve;
    boxAddAttr.x = endOf(labAttr) + 20;
    boxAddAttr.dataSource = { labAddAttr: AttrType.toStr(type, nextValue - value) };
    blink(boxAddAttr, boxAddAttr.visible);
  }
}

function endOf(label: Label): number {
  return label.x + label.textWidth;
}

function blink(target: Sprite, on: boolean): void {
  if (on) KQBling.register(target);
  else KQBling.unregister(target);
}

function baseUI(name: string): string {
  return ResLoader.getFullResUrl('uiACBase', name);
}

function mark(name: string): string {
  return ResLoader.getFullResUrl('uiAtlasClip', 'pengren', name);
}
