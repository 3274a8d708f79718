/*
 * Lays out the window of one stage in three bands from top to bottom: the foes, the rewards and
 * the player's own team. Foes and team use the same kind of list on the same kind of ground, so
 * they look alike. The stage's name has no text yet, which is why the title bar is built here
 * around an empty label.
 */
import { box, image, label, list, view } from '#engine';
import { rewardCell } from '../kit/cells';
import { closeButton, inMiddle, pushButton } from '../kit/frames';
import { skins } from '../kit/skins';
import { fontSize, outlined, textColor } from '../kit/theme';
import { farNote, hurtHero, listGround, ruleNote } from './expeditionParts';

const size = { width: 730, height: 800 } as const;

/**
 * Six cells of 106 with gaps of 1 take 641 of the 656. The list is as tall as a cell, 128, and
 * starts 12 below its ground: 120 on 108 for the foes, 470 on 458 for the team. labNobody at 520
 * falls inside the second list, so it only reads well while that list is empty.
 */
const team = (y: number) =>
  list({ x: 46, y, width: 656, height: 128, spaceX: 1, horizontal: true, cell: hurtHero() });

const heading = (text: string, y: number) =>
  label({ x: 50, y, text, color: textColor.onPaperTitle });

/** Who waits on a stage, and who would fight there. */
export class yuanzheng6UI extends view(
  'yuanzheng6',
  {
    boxWindow: box(size, {
      imgFrame: image({ ...skins.window, ...size }),
      imgTitleBar: image(
        { ...skins.titleBar, centerX: 0, y: -16, width: 360, height: 72 },
        { labStageName: label({ centerX: 0, centerY: -2, fontSize: fontSize.title, ...outlined }) },
      ),
      btnClose: closeButton(size.width),
      labFoes: heading('对手', 78),
      labPower: label({ x: 480, y: 78, text: '战力', color: textColor.onPaperSoft }),
      labCP: label({ x: 536, y: 78, color: textColor.onPaper }),
      boxFoes: listGround(108, size.width, 150),
      listTargets: team(120),
      labRewards: heading('奖励', 272),
      listRwds: list({
        x: 46,
        y: 304,
        width: 656,
        height: 106,
        spaceX: 1,
        horizontal: true,
        cell: rewardCell(),
      }),
      labTeam: heading('我的阵容', 428),
      labRule: ruleNote({ x: 300, y: 430, width: 386 }),
      boxTeam: listGround(458, size.width, 150),
      listMyFmt: team(470),
      labNobody: label({
        y: 520,
        width: size.width,
        align: 'center',
        text: '尚未设置远征阵容',
        color: textColor.onPaperSoft,
      }),
      labFar: farNote(690, size.width),
      btnFmt: pushButton('布 阵', 'blue', { x: 220, y: 706 }),
      btnChlg: pushButton('挑 战', 'orange', { x: 510, y: 706 }),
    }),
  },
  inMiddle(size.width, size.height),
) {}
