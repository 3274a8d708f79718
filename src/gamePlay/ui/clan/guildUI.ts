/*
 * Puts three pages, the list of clans, the founding form and the search, on the same place in one
 * window under a row of tabs. The list is the page visible at first, and the other two start
 * hidden. The search page has two layers of its own, the question and the results, which also
 * cover each other and have to be switched from outside. List and results use the same rows, so a
 * change to the clan row shows in both.
 */
import { box, checkBox, custom, each, image, label, list, rich, view } from '#engine';
import {
  inMiddle,
  pushButton,
  smallButton,
  tabButton,
  textField,
  windowFrame,
} from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { chooser, rowWidth, soft, strong } from './clanParts';

/**
 * The pages end at 32 + 642 = 674 across and 136 + 844 = 980 down, which leaves 32 and 30.
 */
const size = { width: 706, height: 1010 } as const;
/**
 * Only the three page boxes take x and y from this. Things inside count from the corner of their
 * box and use just the width and height; spreading the whole of it there would add the offset
 * twice. Half the width, 321, centres the buttons.
 */
const page = { x: 32, y: 136, width: 642, height: 844 } as const;
/**
 * Matched by index with item0 to item2. The tabs are 205 wide in steps of 209, so 4 remain between
 * them.
 */
const tabNames = ['家族列表', '创建家族', '查找家族'];

/** A clan that the player can join. */
const clanRow = () =>
  custom(
    'ClanBox',
    { width: rowWidth, height: 116 },
    {
      imgRow: image({ ...skins.row, width: rowWidth, height: 116 }),
      name: rich({ x: 24, y: 16, width: 300, style: { fontSize: 26, color: textColor.onPaper } }),
      labMaster: label({ ...soft, x: 24, y: 66, text: '族长' }),
      master: label({ ...strong, x: 74, y: 66, width: 200 }),
      num: label({ x: 390, y: 20, width: 90, align: 'right', fontSize: fontSize.normal }),
      labNum: label({ ...soft, x: 336, y: 20, text: '人数' }),
      condi1: label({ x: 284, y: 66, fontSize: fontSize.small }),
      condi2: label({ x: 376, y: 66, fontSize: fontSize.small }),
      btnApply: smallButton('申 请', 'green', { x: 548, y: 58, width: 116 }),
    },
  );

/**
 * Lies 10 inside the paper at the sides and 12 at the top; callers pass the paper's height less
 * 24, so 768 gives 744 and 740 gives 716. A row takes 116 + 8 = 124, and 744 holds exactly six of
 * them.
 */
const rows = (height: number) =>
  list({ x: 10, y: 12, width: rowWidth, height, spaceY: 8, cell: clanRow() });

/**
 * Starts hidden, because an empty list has to be known before the text is true. The fontSize
 * stands after the spread of soft and so replaces the smaller size from there.
 */
const note = (text: string) =>
  label({ ...soft, centerX: 0, y: 340, text, visible: false, fontSize: fontSize.large });

/**
 * Headings share x 44 with the text fields below them. In the founding form each stands 40 above
 * its field, as 26 does to 66.
 */
const caption = (y: number, text: string) =>
  label({ x: 44, y, text, fontSize: fontSize.large, color: textColor.onPaperTitle });

/** Finds a clan for the player, or founds one. */
export class guildUI extends view(
  'guild',
  {
    ...windowFrame('家 族', size.width, size.height),
    tabCreateGuild: custom(
      'TabNav',
      { x: 40, y: 76 },
      each(['item0', 'item1', 'item2'], (index) =>
        tabButton({ label: tabNames[index], x: index * 209, width: 205, height: 60 }),
      ),
    ),
    boxList: box(page, {
      imgList: image({ ...skins.paper, width: page.width, height: 768 }),
      listGuild: rows(744),
      labNoGuildTip1: note('还没有可以加入的家族'),
      cNotFullMem: checkBox({
        x: 20,
        y: 790,
        width: 38,
        height: 38,
        skin: 'ui/baseUI/check.png',
        label: '只看未满员的家族',
        labelSize: fontSize.normal,
        labelColor: textColor.onPaper,
      }),
    }),
    boxCreate: box(
      { ...page, visible: false },
      {
        imgCreate: image({ ...skins.paper, width: page.width, height: 740 }),
        labNameTitle: caption(26, '家族名称'),
        iName: textField({ x: 44, y: 66, width: 554, prompt: '2至7个汉字' }),
        labNoticeTitle: caption(150, '家族宣言'),
        iNotice: textField({ x: 44, y: 190, width: 554, height: 190, wordWrap: true }),
        labJoinTitle: caption(404, '入族条件'),
        labVerify: label({ ...soft, x: 60, y: 466, text: '审批' }),
        boxVerify: chooser({ x: 200, y: 450 }),
        labLevelTitle: label({ ...soft, x: 60, y: 552, text: '等级' }),
        boxLevel: chooser({ x: 200, y: 536 }),
        labCPTitle: label({ ...soft, x: 60, y: 638, text: '战力' }),
        boxCP: chooser({ x: 200, y: 622 }),
        btnCreate: pushButton('', 'orange', { x: page.width / 2, y: 794, width: 270 }),
      },
    ),
    boxSearch: box(
      { ...page, visible: false },
      {
        boxSearchOper: box(
          { width: page.width, height: page.height },
          {
            imgSearch: image({ ...skins.paper, width: page.width, height: 330 }),
            labSearchTitle: caption(50, '想找哪个家族？'),
            iSearch: textField({ x: 44, y: 104, width: 554, prompt: '家族名称' }),
            btnSearch: pushButton('查 找', 'green', { x: page.width / 2, y: 244 }),
          },
        ),
        boxSearchRet: box(
          { width: page.width, height: page.height },
          {
            imgResults: image({ ...skins.paper, width: page.width, height: 740 }),
            listGuild1: rows(716),
            labNoGuildTip: note('没有找到这样的家族'),
            btnBack2Search: pushButton('返 回', 'blue', { x: page.width / 2, y: 794 }),
          },
        ),
      },
    ),
  },
  inMiddle(size.width, size.height),
) {}
