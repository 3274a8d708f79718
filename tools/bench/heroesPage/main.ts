/*
 * Runs inside the page that heroes.ts opens and times a window of cards there. It starts the
 * managers without a server, opens the window while it is still empty, and then feeds it one
 * notice such as a server would send. The order matters: the sorting and the scrolling both work
 * on the cards which that notice has brought.
 */
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CardBagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardBagManager';
import { CardFrameManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardFrameManager';
import { CardEquipManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/equip/CardEquipManager';
import { CardFeatureTip } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/feature/CardFeatureTip';
import { CardFormatManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatManager';
import { BorderSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/BorderSetManager';
import { FeatureManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/FeatureManager';
import { HeadSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/HeadSetManager';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { TotemNotice } from '#src/vemo/framework/TotemNotice';
import { scrollCosts } from '../scrollCosts';
import { openWindow, startScreens } from '../startScreens';

const count = 500;

interface Costs {
  /** Until the list stands the first time, and when it is sorted again. */
  open: number;
  sort: number;
  scroll: number[];
}

/** Heroes of all kinds, as the server tells them. */
function tellHeroes(): void {
  // The kinds repeat when there are fewer than 500 of them, while cardonlyid counts from 1 and
  // stays unique. Levels run from 1 to 60 and start over: index 59 gets 60, index 60 gets 1.
  const kinds = TplTable.getTbl(TplType.CARD).getTplUnits();
  const cards = Array.from({ length: count }, (_, index) => ({
    cardid: kinds[index % kinds.length]!.id,
    cardonlyid: index + 1,
    lev: 1 + (index % 60),
    insqua: 1,
    task: 0,
  }));
  BRYRender._this.execute(new TotemNotice('3.45', { cards, heroExp: 0 }));
}

function costOf(work: () => void): number {
  // Counts only what work does before it returns; anything it puts off to a later frame or a
  // promise is missing from the result.
  const start = performance.now();
  work();
  return performance.now() - start;
}

async function run(): Promise<Costs> {
  await startScreens({
    othersManager: OthersManager,
    featureManager: FeatureManager,
    headSetManager: HeadSetManager,
    borderSetManager: BorderSetManager,
    cardFrame: CardFrameManager,
    cardBagManager: CardBagManager,
    cardFormatManager: CardFormatManager,
    cardEquipManager: CardEquipManager,
    cardFeatureTip: CardFeatureTip,
  });
  const { cardBagManager: bag } = SysRef;
  // Waiting here keeps the loading of the window's files out of the first figure.
  await openWindow(bag);
  const open = costOf(tellHeroes);
  // No new notice comes before this, so the panel is drawn again from cards it already has.
  const sort = costOf(() => bag.renderPanel());
  return { open, sort, scroll: await scrollCosts(bag.view.listItems) };
}

// Puts the promise itself on window, at once. Playwright's evaluate waits for a promise, so
// heroes.ts gets the finished figures, or the error if run fails.
Object.assign(window, { heroes: run() });
