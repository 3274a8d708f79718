import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { yuanzheng4UI } from '#src/gamePlay/ui/heroExpd/yuanzheng4UI';
import { SysRef } from '../../SysRef';
import { Card } from '../card/cardBase/Card';
import { lentId } from '../card/cardBase/lentId';
import { ManagerBase } from '../ManagerBase';

type Guests = netData.stReturnExpeditionWaitHireServant;

/** Stands for the owner of heroes who wait in taverns. */
const nobody = -1;

/** Who waits in a tavern to be hired. */
export class HExpdTavernPanel extends ManagerBase<yuanzheng4UI> {
  private guests!: Guests;

  constructor() {
    super(yuanzheng4UI, 'yuanzheng.json');
  }

  showGuests(guests: Guests): void {
    this.guests = guests;
    this.openMe();
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({ btnConfirm: this.hire });
  }

  override afterOpen(): void {
    const { view, guests } = this;
    const open = SysRef.heroExpdManager.canMove(guests.subId, guests.pos);
    view.listHeros.array = guests.infos.flatMap(({ info }) => (info ? guestOf(info) : []));
    view.listHeros.selectedIndex = -1;
    view.btnConfirm.visible = open;
    view.labFar.visible = !open;
  }

  private hire(): void {
    const { subId, pos, infos } = this.guests;
    const chosen = infos[this.view.listHeros.selectedIndex]?.info;
    if (!chosen) {
      SendMsgTools.message('请先选择要雇佣的对象');
      return;
    }
    SysRef.heroExpdManager.sendMove2(subId, pos, chosen.cardonlyid);
    this.closeMe();
  }
}

/** It wears what the tables give to its job and star, which is its tier too. */
function guestOf(info: netData.stSingleCardInfo): Card {
  const card = new Card({ ...info, cardonlyid: lentId(nobody, info.cardonlyid) });
  const { CardID, Level, Star, job, OnlyID } = card;
  card.playerOnlyID = nobody;
  card.Data.insqua = Star;
  card.Data.disInfo = Card.getDisFmtInfo(CardID, Level, Star, job, OnlyID, info.task);
  return card;
}
