import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { FightNotice } from '#src/gamePlay/proxys/logicImpl/fightNotice/FightNotice';
import { BehaveDestIdType } from '../logicImpl/behave/BehaveDestIdType';
import { BehaveType } from '../logicImpl/behave/BehaveType';
import { ModelRoot } from '../logicImpl/materias/ModelRoot';
import { CretType } from '../logicImpl/types/CretType';
import { MonsterType } from '../logicImpl/types/MonsterType';
import { orderLogic } from './orderLogic';

/** What was clicked: a creature, or only the temporary id of a thing on the ground. */
export type CretClick = { id: number; isDouble: boolean; isCtrl?: boolean } | number;

/** What a click makes the player's role do: talk, gather, aim or pick up. */
export function handleClick(click: CretClick): void {
  if (typeof click === 'object') clickCret(click.id, click.isDouble);
  else if (click in ModelRoot.data.dropItems)
    orderLogic(LogicNotice.LOGIC_ITEM_PICK, { dwTmpId: click });
}

function clickCret(id: number, dClick: boolean): void {
  const cret = ModelRoot.data.crets[id];
  const row = cret?.getTplInfo();
  switch (cret?.feature?.btCretType) {
    case CretType.PLAYER:
      orderLogic(FightNotice.LOGIC_SET_TARGET, { targetTmpId: id, dClick });
      break;
    case CretType.NPC:
      goTo(id, BehaveType.VISIT_NPC);
      break;
    case CretType.MONSTER:
    case CretType.PET:
      if (row?.type === MonsterType.STUFF) goTo(id, BehaveType.PICK_STUFF);
      else if (row) orderLogic(FightNotice.LOGIC_SET_TARGET, { targetTmpId: id, dClick });
  }
}

function goTo(dwTargetTmpId: number, dwType: number): void {
  const dwMapId = ModelRoot.data.map?.dwBaseId;
  const dwDestIdType = BehaveDestIdType.TEMP;
  orderLogic(LogicNotice.LOGIC_CHANGE_BEHAVE, { dwType, dwTargetTmpId, dwDestIdType, dwMapId });
}
