import type { Button, Label, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { SysRef } from '../../SysRef';
import { itemsOf } from '../item/itemsOf';
import type { FundReward } from './Fund';
import { FundCmd } from './FundCmd';

interface Controls {
  listItem: List;
  name: Label;
  pro: Label;
  btnGet: Button;
  tip: Picture;
}

/** A reward of a fund. */
export class FundRwdBox extends Cell<FundReward, Controls> {
  override built(): void {
    super.built();
    this.controls.btnGet.on('click', this, this.take);
  }

  protected override showRecord({ row, val, canGet, hasGet }: FundReward): void {
    const { listItem, name, pro, btnGet, tip } = this.controls;
    listItem.array = itemsOf(row.rwd);
    name.text = row.desc;
    pro.text = `${val}/${row.req}`;
    pro.color = val >= row.req ? textColor.jade : textColor.badLight;
    tip.visible = canGet && !hasGet;
    btnGet.disabled = hasGet;
    btnGet.label = hasGet ? '已领取' : '领取';
  }

  private take(): void {
    const { row, act, canGet } = this.dataSource!;
    if (!act) SendMsgTools.message('购买基金后才能领取该奖励');
    else if (!canGet) SendMsgTools.message('条件不满足');
    else {
      const { type, grade, order } = row;
      SysRef.sendRpcNotice(FundCmd.REQ_FUND, { type, step: grade, order });
    }
  }
}
