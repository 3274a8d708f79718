/*
 * Opens the real bag window with 500 made-up items and measures what scrolling through them costs.
 * The managers start first, then the bag is filled through the same handler that takes a bag
 * message, and only then does the window open and its list scroll. The costs leave the page as a
 * promise on the window object.
 */
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { ItemHandler } from '#src/gamePlay/proxys/logicImpl/handlers/ItemHandler';
import type { Data } from '#src/gamePlay/proxys/logicImpl/materias/Data';
import { BagManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/bags/BagManager';
import { CardFrameManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/CardFrameManager';
import { BorderSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/BorderSetManager';
import { FeatureManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/FeatureManager';
import { HeadSetManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/feature/HeadSetManager';
import { FuncOpenManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FuncOpenManager';
import { ItemType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/item/ItemType';
import { OthersManager } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/OthersManager';
import { SysRef } from '#src/gamePlay/proxys/renderImpl/sysImple/SysRef';
import { scrollCosts } from '../scrollCosts';
import { openWindow, startScreens } from '../startScreens';

const count = 500;
/**
 * Names the bag both for the whole message and for the place of each item, so the two agree.
 */
const inBag = 3;

/** A bag with so many props of all kinds. */
function fillBag(data: Data): void {
  const kinds = TplTable.getTbl(TplType.ITEM).getTplUnits();
  const props = kinds.filter((baseInfo) => ItemType.isProp({ baseInfo }));
  // The kinds repeat once they run out: with 200 kinds, item 450 would get kind 50. At least one
  // prop must exist in the table, or reading its id throws. The ids stay unique through the index.
  const arItems = Array.from({ length: count }, (_, index) => ({
    i64Id: `_${index}`,
    dwBaseId: props[index % props.length]!.id,
    dwCount: index,
    Location: { btLocation: inBag, btTableID: 0, btIndex: index },
  }));
  const bag = { btPosition: inBag, btOpenCnt: count, dwSortCD: 0, arItems };
  new ItemHandler(data).handleBagInit(bag);
}

async function run(): Promise<number[]> {
  const data = await startScreens({
    othersManager: OthersManager,
    funcopenManager: FuncOpenManager,
    bagManager: BagManager,
    cardFrame: CardFrameManager,
    featureManager: FeatureManager,
    headSetManager: HeadSetManager,
    borderSetManager: BorderSetManager,
  });
  fillBag(data);
  BRYRender._this.logicCommandHandler('masterAbilityChange', { role: data.mainRole });
  await openWindow(SysRef.bagManager);
  return scrollCosts(SysRef.bagManager.view.listItems);
}

// Holds the promise, not the numbers; Playwright's evaluate waits for it, so the bench needs no
// other signal that the run is over.
Object.assign(window, { bag: run() });
