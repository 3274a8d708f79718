import type { Label } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { SysRef } from '../../../SysRef';

interface Controls {
  labSeason: Label;
  btnPreSeason: ScaleButton;
  btnNextSeason: ScaleButton;
}

/** Leafs through the seasons, from the first one to the present. */
export class ShownSeason {
  private season = 1;

  /** `changed` runs when the player has chosen another one. */
  constructor(
    private readonly view: Controls,
    first: number,
    private readonly changed: () => void,
  ) {
    view.btnPreSeason.on('click', this, this.goBack);
    view.btnNextSeason.on('click', this, this.goOn);
    this.season = Math.max(first, 1);
    this.show();
  }

  get number(): number {
    return this.season;
  }

  /** Also when the window opens again: another season may have begun. */
  show(): void {
    const { labSeason, btnPreSeason, btnNextSeason } = this.view;
    labSeason.text = `第${this.season}赛季`;
    btnPreSeason.disabled = this.season <= 1;
    btnNextSeason.disabled = this.season >= SysRef.krManager.curSeason;
  }

  setVisible(visible: boolean): void {
    for (const control of Object.values(controlsOf(this.view))) control.visible = visible;
  }

  private goBack(): void {
    this.choose(this.season - 1);
  }

  private goOn(): void {
    this.choose(this.season + 1);
  }

  private choose(season: number): void {
    if (season < 1 || season > SysRef.krManager.curSeason) return;
    this.season = season;
    this.show();
    this.changed();
  }
}

function controlsOf({ labSeason, btnPreSeason, btnNextSeason }: Controls) {
  return [labSeason, btnPreSeason, btnNextSeason];
}
