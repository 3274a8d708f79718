import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { tishiUI } from '#src/gamePlay/ui/messageBox/tishiUI';
import { ManagerBase } from '../ManagerBase';

/** Height of the frame around the text. */
const frameHeight = 100;

/** Shows a row of the string table: the help of other screens. */
export class IntroPanel extends ManagerBase<tishiUI> {
  /** The tallest text that is shown without scrolling. */
  static readonly MAX_HEIGHT = 600;

  private _introID = 0;

  constructor() {
    super(tishiUI);
  }

  showIntro(introID: number): void {
    this._introID = introID;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.view.htmlCotent.style = {
      color: HTMLColor.NORMAL_RICE_WHITE,
      lineHeight: 30,
      letterSpacing: 3,
    };
  }

  override preOpen(): void {
    const { view } = this;
    const { htmlCotent, pIntro, imgBg } = view;
    const row = TplTable.getTbl(TplType.STRING).getTplInfo(this._introID);
    htmlCotent.innerHTML = StrTools.formatHTML(row?.content ?? '暂无说明');
    const height = Math.min(IntroPanel.MAX_HEIGHT, htmlCotent.contentHeight);
    htmlCotent.height = htmlCotent.contentHeight;
    view.height = height + frameHeight;
    imgBg.height = view.height;
    pIntro.height = height;
    pIntro.scrollTo(0);
  }
}
