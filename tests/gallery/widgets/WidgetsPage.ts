/*
 * Fills the layout of widgetsUI with example data and ties its buttons to the effects they
 * demonstrate. initManager registers the four tab boxes, and initPanel then wires the clicks and
 * fills the cells, timers, texts and costs before it picks the first tab. The fillers work on
 * this.view and keep nothing of their own, so the names used here have to match those in
 * widgetsUI. Captions and cells come from exampleCells, which reads the player data and so needs
 * it in place before the page opens.
 */
import { create, label, makeNode } from '#engine';
import { TabNav } from '#src/game/bry/render/sysTools/comp/TabNav';
import { KQBling } from '#src/game/bry/render/sysTools/utils/KQBling';
import { KQTween } from '#src/game/bry/render/sysTools/utils/KQTween';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { UITools } from '#src/game/bry/render/sysTools/utils/UITools';
import type { SkillInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/combat/tpl/SkillTpl';
import { ItemIcons } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemIcons';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { Price } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/price/Price';
import { showPrice } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/price/showPrice';
import { CoinType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/shop/CoinType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { exampleCells } from './exampleCells';
import { Popup } from './Popup';
import { widgetsUI } from './widgetsUI';

/**
 * The position in this list is the index that a box is registered under in initManager, so the
 * order has to follow item0 to item3 of tabPages.
 */
const boxes = ['boxTimers', 'boxTexts', 'boxCosts', 'boxFields'];

/** Steps from cell to cell. */
const across = 134;
const down = 144;

const burningBlade = {
  resID: 'book_red.png',
  level: 3,
  name: '烈焰斩',
  quality: 3,
  typeName: '绝技',
  effDesc: '对一名敌人造成伤害',
  showBuff: '0',
  upDesc: '0',
} as SkillInfo;

/** Shows every widget, and lets it do what it does. */
export class WidgetsPage extends ManagerBase<widgetsUI> {
  /**
   * Made once along with the page, so repeated clicks on btnPopup reopen one window, which in turn
   * keeps the chain of deeper ones.
   */
  private readonly popup = create(Popup);

  constructor() {
    super(widgetsUI);
  }

  override initManager(): void {
    boxes.forEach((box, index) => {
      TabNav.addCoInfo('tabPages', index, this, box);
    });
  }

  override initPanel(): void {
    this.place({ fixUI: true });
    this.onClick({
      btnPopup: () => this.popup.openMe(),
      btnMessage: this.showMessages,
      btnShake: () => KQTween.shake(this.view.boxCells, 0, 40, 300),
      btnFly: () => ItemIcons.flyIconFromApe2Ape(this.view.boxFrom, this.view.boxTo),
    });
    this.showCells();
    this.startTimers();
    this.showTexts();
    this.showCosts();
    UITools.bindInputTip(this.view.inputName, this.view.labTip);
    // Gives btnFly something to start from: the flight goes from this box to boxTo.
    ItemIcons.fillIcon2Ctn(201014, this.view.boxFrom);
    KQBling.register(this.view.imgBlink);
    // The four boxes are laid out with visible false, so the page picks a tab itself, after their
    // contents are in place.
    this.view.tabPages.selectedIndex = 0;
  }

  private showCells(): void {
    Object.entries(exampleCells()).forEach(([caption, cell], index) => {
      // Five cells to a row: index 7 stands in column 2 of row 1, at x = 2 * 134 = 268 and y =
      // 144.
      const [x, y] = [(index % 5) * across, Math.floor(index / 5) * down];
      // Centres narrow cells in a column of 106; one 52 wide moves right by (106 - 52) / 2 = 27.
      this.view.boxCells.addChild(cell).pos(x + (106 - cell.width) / 2, y);
      // The caption hangs 4 below the cell's own height, so under a small cell it sits higher than
      // under a full one.
      const text = label({ x, y: y + cell.height + 4, width: 106, align: 'center', text: caption });
      const shown = this.view.boxCells.addChild(makeNode(text));
      shown.fontSize = 18;
      shown.color = textColor.onPaperSoft;
    });
  }

  private startTimers(): void {
    const { labDown, labUp, labClock, labUnits } = this.view;
    const { COUNT_DOWN, COUNT_FORWARD, SYS_TIME } = TimerCountMode;
    // Taken as milliseconds, 90_061_000 is one day, one hour, one minute and one second, so no
    // field of the first format starts at zero.
    const texts = [
      { mode: COUNT_DOWN, format: '[day]天 [hh]:[mm]:[ss]', start: 90_061_000, label: labDown },
      { mode: COUNT_FORWARD, format: '[hour]:[mm]:[ss]', start: 5000, label: labUp },
      { mode: SYS_TIME, format: '[yy]-[momo]-[dd] [hh]:[mm]:[ss]', start: 0, label: labClock },
    ];
    for (const { mode, format, start, label: shown } of texts) {
      const timer = new TimerServer(mode, mode !== SYS_TIME, format);
      // Set before startCount, so that even a call made during the start finds the listener.
      timer.timerListener = (_value, text) => {
        shown.text = text;
      };
      timer.startCount(start);
    }
    const rest = new TimerServer(COUNT_DOWN, true, '');
    // Works from the number instead of the formatted text, since the wording and the colour both
    // depend on how much is left.
    rest.timerListener = (left: number) => {
      labUnits.text = TimerServer.getDownStrBySec(left);
      labUnits.color = TimerServer.getDownColor(left);
    };
    rest.startCount(65_000);
  }

  private showTexts(): void {
    const { html } = this.view;
    // Three sources of markup are joined into one assignment: the brace notation, an inline
    // picture with a link, and a centred paragraph. The link's target holds angle brackets, an
    // ampersand and quotes, which have a meaning in markup; follow shows the target as it comes
    // back.
    html.innerHTML =
      StrTools.formatHTML(
        '默认的文字，{c:eb442b 红色}、{s:30 大号}、{c:0a85e8 s:26 大号蓝色}{br}',
      ) +
      RTTool.pStr(
        `${RTTool.cStr('图片', textColor.onPaper)}${RTTool.img('ui/baseUI/yuanbao.png')}` +
          RTTool.linkStr('点我看看', "1?<a & 'b'>", 24),
      ) +
      RTTool.cpStr('居中的一段', textColor.onPaperTitle, 'center', 24);
    html.on('link', this, this.follow);
  }

  private showCosts(): void {
    const { view } = this;
    const { reward, skill, flipper } = view;
    showPrice(Price.coin(CoinType.GOLD, 123_456), view.labCost1, view.imgCost1);
    showPrice(Price.coin(CoinType.YB, 9999), view.labCost2, view.imgCost2);
    reward.dataSource = { dwBaseId: 201016, dwCount: 8 };
    skill.dataSource = { act: true, baseInfo: burningBlade };
    // The choices go in before the index, which then points at the second of them, 困难.
    flipper.setSelections(['普通', '困难', '噩梦']);
    flipper.selectedIndex = 1;
  }

  private showMessages(): void {
    SendMsgTools.message('操作成功');
    // One gain and one loss, to show both signs.
    SendMsgTools.messageWealth(3, 120);
    SendMsgTools.messageWealth(5, -50);
    SendMsgTools.messageAttrs([
      { type: 2, value: 99 },
      { type: 12, value: 150 },
    ]);
    SendMsgTools.msgByOper('4.18', 0);
  }

  private follow(target: string): void {
    SendMsgTools.message(`链接：${target}`);
  }
}
