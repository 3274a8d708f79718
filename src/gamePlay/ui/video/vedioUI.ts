/*
 * Lays out a full page with a window: tabs for the type of video, a bar with a filter and the
 * likes, and the list of rows. The filter is made of several controls: `btnChoose` has no text of
 * its own, `labCon` lies over it with its input off so that it takes no touches from the button,
 * and `imgFold` adds the arrow. The choices wait in the hidden `imgProvince`, which starts at the
 * same left edge as the button and has its width, 176. It is declared after the list of videos
 * because it opens over it, and the share menu comes last.
 */
import { box, custom, image, label, list, view } from '#engine';
import {
  emptyNote,
  pageGround,
  smallButton,
  tabButton,
  wholeScreen,
  windowFrame,
} from '../kit/frames';
import { headBar } from '../kit/headBar';
import { skins } from '../kit/skins';
import { fontSize, textColor } from '../kit/theme';
import { path, row, shareMenu, videoRow } from './videoParts';

/**
 * Width of one cell of `listType`, whose 670 hold exactly five of them. The button in the cell is
 * 4 narrower, which leaves a gap between neighbours.
 */
const tabWidth = 134;

/** The hall of battle videos. */
export class vedioUI extends view(
  'vedio',
  {
    imgAdptBg: pageGround('bg_hall.jpg'),
    headBar: headBar(),
    boxWindow: box(
      { width: 750, height: 1090, centerY: 0, passThrough: true },
      {
        ...windowFrame('录像馆', 750, 1090),
        listType: custom('CheckList', {
          x: 40,
          y: 70,
          width: 670,
          height: 54,
          horizontal: true,
          selectEnable: true,
          cell: box(
            { width: tabWidth, height: 54 },
            { selectBtn: tabButton({ width: tabWidth - 4 }) },
          ),
        }),
        imgBar: image({ ...skins.paper, x: 26, y: 122, width: 698, height: 72 }),
        btnChoose: smallButton('', 'yellow', { x: 130, y: 157, width: 176, height: 50 }),
        labCon: label({
          x: 42,
          y: 145,
          width: 150,
          align: 'center',
          fontSize: fontSize.normal,
          color: textColor.onLacquer,
          stroke: 3,
          strokeColor: textColor.outline,
          input: 'off',
        }),
        imgFold: image({ skin: 'ui/baseUI/arrow_down.png', x: 184, y: 142, width: 30, height: 30 }),
        imgLikes: image({ skin: path('img_like.png'), x: 300, y: 142, width: 30, height: 30 }),
        labLikes: label({
          x: 336,
          y: 147,
          text: '今日点赞',
          fontSize: fontSize.small,
          color: textColor.onPaperSoft,
        }),
        labLike: label({
          x: 418,
          y: 144,
          fontSize: fontSize.normal,
          color: textColor.onPaperTitle,
        }),
        btnCollect: smallButton('我的收藏', 'green', { x: 624, y: 157, width: 150 }),
        listVideo: list({
          x: 32,
          y: 202,
          width: row.width,
          height: 850,
          spaceY: 8,
          cell: videoRow(),
        }),
        imgNothing: emptyNote({ y: 480 }),
        imgProvince: image(
          { ...skins.dark, x: 42, y: 186, width: 176, height: 60, visible: false, input: 'on' },
          {
            listCon: list({
              x: 8,
              y: 6,
              width: 160,
              selectEnable: true,
              cell: box(
                { width: 160, height: 53 },
                {
                  selectBox: image({ ...skins.selected, width: 160, height: 50, visible: false }),
                  labFilter: label({
                    y: 14,
                    width: 160,
                    align: 'center',
                    fontSize: fontSize.normal,
                    color: textColor.onLacquer,
                  }),
                },
              ),
            }),
          },
        ),
        ...shareMenu(),
      },
    ),
  },
  wholeScreen,
) {}
