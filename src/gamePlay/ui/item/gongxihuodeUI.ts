/*
 * Lays out the window that shows what was received: a title and a band, with the items or cards on
 * it and the buttons below. There are two lists for the same area, listRwd for plain items and
 * listCard for drawn ones, so one has to be hidden while the other is in use. The same holds for
 * htmlDesc and the pair imgItem and labItem, which both start at 590.
 */
import { box, custom, image, label, list, rich, view } from '#engine';
import { drawnCell } from '../kit/chanceCell';
import { inMiddle, pushButton } from '../kit/frames';
import { textColor } from '../kit/theme';

const path = (name: string) => `ui/baseUI/${name}`;

const size = { width: 750, height: 710 } as const;

/** The band in the middle, and the room for one or two rows of items on it. */
const band = { y: 150, height: 430 };
/**
 * The room runs from 208 to 508, inside the band that ends at 580. Two rows of cells 145 tall need
 * 290 of the 300. Cells overlap by 10 sideways, yet the icons don't touch: each is 106 wide in a
 * step of 118, which leaves 12 between them.
 */
const room = { y: band.y + 58, height: 300 };

/** What the player has just got. */
export class gongxihuodeUI extends view(
  'gongxihuode',
  {
    // The tutorial leaves all of it bright.
    boxWindow: box(size, {
      imgRays: image({ skin: path('rays.png'), centerX: 0, y: -90 }),
      imgBand: image({ skin: path('band.png'), width: 750, ...band }),
      imgTitle: image({ skin: path('art_gongxi.png'), centerX: 0, y: 96 }),
      imgItem: custom('EditorImg', { x: 430, y: 590, width: 36, height: 36, unloadedIcon: false }),
      labItem: label({ x: 472, y: 597, fontSize: 22, color: textColor.onLacquer }),
      boxRwd: box(
        { x: 0, width: 750, ...room },
        {
          listRwd: list({
            centerX: 0,
            centerY: 0,
            spaceX: -10,
            cell: custom(
              'ItemGetBox',
              { width: 128, height: 145 },
              {
                imgIcon: box({ x: 64, y: 58, width: 106, height: 106, anchorX: 0.5, anchorY: 0.5 }),
                labName: label({ y: 116, width: 128, align: 'center', fontSize: 20, stroke: 2 }),
              },
            ),
          }),
        },
      ),
      listCard: list({
        centerX: 0,
        centerY: 16,
        width: 680,
        columns: 5,
        spaceX: 6,
        spaceY: 8,
        cell: drawnCell(),
      }),
      htmlDesc: rich({ x: 75, y: 590, width: 600 }),
      btnConfirm: pushButton('确 定', 'orange', { x: 375, y: 670 }),
      btnAgain: pushButton('再抽一次', 'green', { x: 497, y: 670 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
