import type { Point } from '#engine';
import { readInts } from '#src/game/resource/pattern/resource/templates/cells';
import {
  field,
  int,
  listsOf,
  type RecordOf,
  text,
  textOrNone,
} from '#src/game/resource/pattern/resource/templates/fields';

const fields = {
  id: int('plotID'),
  /** A `PlotActionType`. */
  type: int('type'),
  /** Milliseconds after the beginning; -1 for a row that is left out. */
  startTime: int('startTime'),
  targetCoord: field('targetCoord', readCell),
  /** 0 up, then clockwise to 7. */
  dir: int('dir'),
  /** 0 is a copy of the player's own role. */
  actorID: int('actorID'),
  actorName: text('actorName'),
  /** A row of the monsters. */
  actorTplID: int('actorTplID'),
  /** The camera follows the actor from here on. */
  focus2Me: int('focus2Me'),
  curHP: int('curHP'),
  maxHP: int('maxHP'),
  skillID: int('skillID'),
  targetActors: field('targetActors', (cell = '') => cell.split('-').filter(Boolean).map(Number)),
  /** Bits of `SpEffect`. */
  spEffect: int('spEffect'),
  skillDamage: int('skillDamage'),
  balanceType: int('balanceType'),
  motionName: text('motionName'),
  effectID: text('effectID'),
  speakText: text('speakText'),
  /** "0" for a monster; of others the job, a comma, and up to six models joined by "-". */
  models: textOrNone('models'),
};

export type PlotInfo = RecordOf<typeof fields>;

declare module '#src/game/resource/pattern/resource/templates/TplRecords' {
  interface TplRecords {
    mydb_plot_tbl: PlotInfo[];
  }
}

/** Decoder of the cut-scenes on maps: by plot the list of its rows. */
export class PlotTpl extends listsOf(fields) {}

function readCell(cell: string): Point {
  const [x = 0, y = 0] = readInts(cell, '-');
  return { x, y };
}
