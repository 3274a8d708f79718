import { numbered } from '#engine';
import { yingxiongbuzhen3UI } from '#src/gamePlay/ui/card/yingxiongbuzhen3UI';
import { ManagerBase } from '../../ManagerBase';
import type { Card } from '../cardBase/Card';
import type { CardFormatCell } from './CardFormatCell';
import type { CardFormatManager } from './CardFormatManager';

/** A team as the window shows it. */
export interface TeamRow {
  /** Counts from 1. */
  teamIndex: number;
  cards: readonly Card[];
  relic: number;
  type: number;
  man: CardFormatManager;
}

/** The three teams of a line-up for the ring, side by side. */
export class MultiFmtSumPanel extends ManagerBase<yingxiongbuzhen3UI> {
  private _teams: readonly TeamRow[] = [];

  constructor() {
    super(yingxiongbuzhen3UI);
  }

  get teams(): readonly TeamRow[] {
    return this._teams;
  }

  showTeams(teams: readonly TeamRow[]): void {
    this._teams = teams;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    this.boxes.forEach((box, index) => {
      box.dataSource = this._teams[index];
    });
  }

  /** A row was dropped so far below its place: the teams of the two rows change places. */
  checkExchange(row: CardFormatCell, y: number): void {
    const point = row.toStage(0, y);
    const over = this.boxes.findIndex((box) => {
      const { y } = box.fromStage(point.x, point.y);
      return box !== row && y >= 0 && y <= box.height;
    });
    const { man, teamIndex } = row.dataSource!;
    if (over >= 0) man.exchangeTeam(teamIndex - 1, over);
  }

  private get boxes(): CardFormatCell[] {
    return numbered(this.view, 'boxTeam');
  }
}
