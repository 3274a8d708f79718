/*
 * Builds the rows from which a team's relic is picked. Each drawing asks the relic manager which
 * relics are awake and turns the line-up's saved relics into a map from relic to team. The cells
 * reach the choice through Info to report a click.
 */
import { shenqigenghuanUI } from '#src/gamePlay/ui/relic/shenqigenghuanUI';
import { SysRef } from '../../SysRef';
import type { RelicChoice } from '../card/shared/LineUpWindow';
import { TipsBase } from '../tips/TipsBase';
import type { CarriedRelic } from './RelicOperCell';
import { relicCount, relicRow } from './Relics';

/** The player chooses the relic that a team carries. */
export class RelicOperPanel extends TipsBase<RelicChoice, shenqigenghuanUI> {
  constructor() {
    super(shenqigenghuanUI, 'shenqi.json');
  }

  get Info(): RelicChoice {
    return this._info;
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override renderInfo(): void {
    const { relicManager } = SysRef;
    const { index: carried, fmtType, saveRelic } = this._info;
    // Relics wake in order, so one number parts them: with relic 3 acting, 1 and 2 are awake; with
    // none acting, 6 lets all five pass.
    const firstAsleep = relicManager.Acting?.index ?? relicCount + 1;
    const teams = this.teamsByRelic();
    this.view.listRelic.array = Array.from({ length: relicCount }, (_, place): CarriedRelic => {
      const index = place + 1;
      const isEquiped = index === carried;
      return {
        tpl: relicRow(index)!,
        fmtType,
        acted: index < firstAsleep,
        isEquiped,
        data: relicManager.getData(index),
        ...(saveRelic && { teamEquip: isEquiped ? 0 : (teams.get(index) ?? 0) }),
      };
    });
  }

  /** The teams of the line-up, from 1, by the relics that they carry. */
  private teamsByRelic(): Map<number, number> {
    const { saveRelic = {}, types = [] } = this._info;
    // Types [4, 5, 6] with saved relics {4: 1, 5: 2, 6: 0} leave relic 1 with team 1 and relic 2
    // with team 2; the third pair has no relic and is dropped.
    const pairs = types.map((type, place) => [saveRelic[type] ?? 0, place + 1] as const);
    return new Map(pairs.filter(([relic]) => relic !== 0));
  }
}
