import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { JewelIntenTpl } from './JewelIntenTpl';
import { JewelTpl } from './JewelTpl';
import { openJewelDoors } from './jewelDoors';
import './JewelTip';

const starConstant = 254;

/** Knows from when on heroes can wear jewels. */
export class JewelManager extends ManagerBase {
  private _worldLev = 0;
  private _cardStar = 0;

  override initManager(): void {
    openJewelDoors();
    this.registerTplParser(TplType.JEWEL, JewelTpl);
    this.registerTplParser(TplType.JEWEL_INTENS, JewelIntenTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readConditions);
  }

  /** The level of the world from which on heroes wear jewels. */
  get worldLev(): number {
    return this._worldLev;
  }

  /** The stars that a hero needs. */
  get cardStar(): number {
    return this._cardStar;
  }

  private readConditions(): void {
    const row = TplTable.getTbl(TplType.FUN_OPEN).getTplInfo(FunID.JEWEL);
    this._worldLev = row?.worldLev ?? 0;
    this._cardStar = constantOf(starConstant);
  }
}
