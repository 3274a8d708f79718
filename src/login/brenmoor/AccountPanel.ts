import type { View } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { PfApi } from '#src/pf/PfApi';
import type { AccountCallBack, PfApiBrenmoor } from './PfApiBrenmoor';

/** Base of the panels for the accounts of the web channel: they stand on the layer of the login. */
export abstract class AccountPanel<V extends View> extends ManagerBase<V> {
  /** The facade of this edition; no other one opens these panels. */
  protected get channel(): PfApiBrenmoor {
    return PfApi.getMe() as PfApiBrenmoor;
  }

  override initPanel(): void {
    const uiStage = BRYRender.displayMaster.getGameStage().getBoot();
    this.place({ uiStage });
  }

  /** Takes no taps from now until the channel answers, so that nobody logs in twice. */
  protected awaitReply(answer: AccountCallBack): AccountCallBack {
    this.view.input = 'off';
    return (reply) => {
      this.view.input = 'auto';
      answer(reply);
    };
  }
}
