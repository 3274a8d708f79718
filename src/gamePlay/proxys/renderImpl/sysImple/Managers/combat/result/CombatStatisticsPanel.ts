import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { PK10UI } from '#src/gamePlay/ui/combat/PK10UI';
import { CardTool } from '../../card/cardBase/CardTool';
import { ManagerBase } from '../../ManagerBase';
import type { CombatRecord } from '../record/CombatRecord';
import type { HeroStatistics } from './CombatStatisticsCell';
import { type HeroDeeds, heroDeeds } from './heroDeeds';

/** A battle of a series. */
interface SeriesEntry {
  fresult: { fightresult: CombatRecord };
}

/** Places of the confirm button, which makes room for the battles of a series. */
const middle = 370;
const besideTabs = 588;

/** In the order of their bars. */
const kinds = ['dmg', 'heal', 'suffer'] as const;

/** What each hero of both sides has done in a battle, or in the battles of a series. */
export class CombatStatisticsPanel extends ManagerBase<PK10UI> {
  private _combatInfo: CombatRecord | null = null;
  private _combatInfos: readonly SeriesEntry[] = [];

  constructor() {
    super(PK10UI);
  }

  showStatistics(record: CombatRecord): void {
    this._combatInfo = record;
    this.openMe();
  }

  /** There is a tab for each battle. */
  showStatisticses(entries: readonly SeriesEntry[]): void {
    this._combatInfos = entries;
    this.openMe();
  }

  override initPanel(): void {
    const { tabValueType, listBattle } = this.view;
    this.place({ free: true });
    this.onClick({ btnConfirm: this.closeMe });
    tabValueType.selectedIndex = 0;
    tabValueType.on('change', this, this.renderRecord);
    listBattle.selectEnable = true;
    listBattle.on('change', this, this.showBattle);
  }

  override afterOpen(): void {
    const { listBattle, btnConfirm } = this.view;
    const isSeries = this._combatInfos.length > 0;
    listBattle.visible = isSeries;
    btnConfirm.x = isSeries ? besideTabs : middle;
    listBattle.selectedIndex = isSeries ? 0 : -1;
    this.showBattle();
  }

  override afterClose(): void {
    this._combatInfos = [];
  }

  private showBattle(): void {
    const { listBattle } = this.view;
    const { selectedIndex } = listBattle;
    listBattle.array = this._combatInfos.map((_, index) => ({
      btn: { label: `队伍${index + 1}`, selected: index === selectedIndex },
    }));
    const entry = this._combatInfos[selectedIndex];
    if (entry) this._combatInfo = entry.fresult.fightresult;
    this.renderRecord();
  }

  private renderRecord(): void {
    const { labMyName, labTargetName, listSelf, listTarget, tabValueType } = this.view;
    const kind = tabValueType.selectedIndex;
    const record = this._combatInfo!;
    const deeds = heroDeeds(record);
    const instance = TplTable.getTbl(TplType.INSANCE).getTplInfo(record.insid);
    labMyName.text = record.attackername;
    labTargetName.text = record.targetname || instance?.name || '';
    listSelf.array = statisticsOf(
      deeds.filter(({ left }) => left),
      kind,
    );
    listTarget.array = statisticsOf(
      deeds.filter(({ left }) => !left),
      kind,
    );
  }
}

/**
 * One side, in the order of its places. Its bars are as long as they are beside the best, and whoever
 * has dealt the most damage has a mark. The numbers of one kind stand out.
 */
function statisticsOf(side: HeroDeeds[], chosen: number): HeroStatistics[] {
  const most = kinds.map((kind) => Math.max(0, ...side.map((hero) => hero[kind])));
  const best = side.find(({ dmg }) => dmg === most[0]);
  const inOrder = [...side].sort((a, b) => a.index - b.index);
  return inOrder.map((hero) => ({
    card: CardTool.genCard(hero.cardid, hero.cardlev),
    isBest: hero === best,
    values: kinds.map((kind, index) => ({
      type: index + 1,
      value: hero[kind],
      maxValue: most[index]!,
      chosen: index === chosen,
    })),
  }));
}
