import type { Label, Picture, PointerInfo, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SysRef } from '../../../SysRef';
import { ItemTool } from '../../item/ItemTool';
import { takeTaps } from '../../item/takeTaps';
import type { RwdItem } from '../../mail/RwdItem';
import { GemInfoType } from '../GemInfoType';
import type { GemChapterInfo } from './GemChapterTpl';

export interface ChapterRow {
  row: GemChapterInfo;
  /** The player has come as far. */
  open: boolean;
  got: boolean;
  canGet: boolean;
}

interface Controls {
  bg: Picture;
  labChapter: Label;
  open: Sprite;
  tip: Sprite;
  img: RwdItem;
}

/** A chapter with its reward for three stars everywhere. */
export class ChapterBox extends Cell<ChapterRow, Controls> {
  override built(): void {
    super.built();
    takeTaps(
      this.controls.img,
      (tap) => this.take(tap),
      () => this.dataSource!.canGet && !this.dataSource!.got,
    );
  }

  protected override showRecord({ row, open, got, canGet }: ChapterRow): void {
    const { bg, labChapter, open: cover, tip, img } = this.controls;
    const [item] = ItemTool.splitAsItems(row.showRwd);
    bg.skin = ResLoader.getFullResUrl('uiClip', 'guanfuxuanshang', row.icon);
    labChapter.text = `第${row.chapter}章  ${row.name}`;
    cover.visible = !open;
    tip.visible = canGet && !got;
    img.dataSource = item && { ...item, hasGet: got };
    img.input = tip.visible ? 'on' : 'auto';
  }

  /** The row is not chosen by that. */
  private take(info: PointerInfo): void {
    info.stop();
    SysRef.gemInsManager.ask(GemInfoType.REQ_CHAPTERRWD, this.dataSource!.row.chapter);
  }
}
