import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { kuafujingji4UI } from '#src/gamePlay/ui/ladder/kuafujingji4UI';
import { ManagerBase } from '../ManagerBase';
import { ownPlace, type Ranked } from '../rank/shared/Ranked';
import { climberOf } from './rivals';
import { borderOf, isRobot } from './robots';

type Entry = netData.pbSimpleRankInfo;

/** The first places of the ladder. */
export class LadderRankPanel extends ManagerBase<kuafujingji4UI> {
  private entries: readonly Entry[] = [];
  private rank = -1;

  constructor() {
    super(kuafujingji4UI, 'kuafu.json');
  }

  /** `rank` is the player's own place, from 0. */
  showMe(entries: readonly Entry[], rank: number): void {
    this.entries = entries;
    this.rank = rank;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterOpen(): void {
    const { listRank, boxMine } = this.view;
    const rows = this.entries.map(rowOf);
    listRank.array = rows;
    listRank.visible = rows.length > 0;
    listRank.scrollTo(0);
    boxMine.dataSource = {
      ...ownPlace(rows, MyLogicData.getCP()),
      rank: this.rank + 1,
      note: MyLogicData.guildName,
    };
  }
}

function rowOf(entry: Entry): Ranked {
  const { name, power, head, robot } = climberOf(entry);
  return {
    rank: entry.rank + 1,
    name,
    isRobot: isRobot(entry),
    value: power,
    note: entry.clanname || '暂无家族',
    head,
    border: borderOf(entry.headframeid, robot),
    guid: isRobot(entry) ? undefined : entry.onlyid,
  };
}
