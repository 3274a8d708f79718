import type { Label, Picture, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FeatureTool } from '../feature/shared/FeatureTool';
import { OperType } from '../video/OperType';
import type { FloorRecord } from './FloorRecord';
import { PracticeTowerRecordPanel } from './PracticeTowerRecordPanel';
import { PracticeTowerRecordType } from './PracticeTowerRecordType';

interface Controls {
  labName: Label;
  imgHead: IconApe;
  imgHeadBG: Sprite;
  labState: Label;
  labNoOne: Label;
  imgState: Picture;
  btnLook: ScaleButton;
  btnShare: ScaleButton;
}

interface Kind {
  nobody: string;
  seal: string;
  text(record: FloorRecord): string;
}

/** By the types of records. */
const kinds: readonly Kind[] = [
  {
    nobody: '暂无最快通关玩家',
    seal: 'zuikuai.png',
    text: ({ round }) => `最低回合:${round}`,
  },
  {
    nobody: '暂无战力最低通关玩家',
    seal: 'zuidi.png',
    text: ({ fightscore }) => `最低战力:${StrTools.getShortStr(fightscore)}`,
  },
  { nobody: '暂未通关', seal: '', text: ({ round }) => `回合:${round}` },
];

/** How the video hall numbers the battles of the tower. */
const towerBattles = 4;

/** A record of a floor, whose battle can be watched. */
export class PracticeTowerVideoItem extends Cell<FloorRecord, Controls> {
  override built(): void {
    super.built();
    const { btnLook, btnShare } = this.controls;
    btnLook.on('click', this, this.watch);
    btnShare.on('click', this, () => PracticeTowerRecordPanel.getMe().showShareBox(btnShare));
  }

  protected override showRecord(record: FloorRecord): void {
    const { labName, imgHead, imgHeadBG, labState, labNoOne, imgState, ...buttons } = this.controls;
    const { rectype, noOne = false, name = '', nheadId, icon } = record;
    const { nobody, seal, text } = kinds[rectype]!;
    const own = rectype === PracticeTowerRecordType.SELF;
    labNoOne.visible = noOne;
    labNoOne.text = nobody;
    labState.text = noOne ? '' : text(record);
    labName.text = own ? LoginInfo.loginRole : name;
    imgHead.resID = own ? (SexType.getMyIcon() ?? '') : FeatureTool.getIcon(nheadId, icon);
    imgState.skin = seal ? ResLoader.getFullResUrl('uiAtlasClip', 'shilianzhita', seal) : '';
    imgHead.visible = own || !noOne;
    labName.visible = imgHeadBG.visible = buttons.btnLook.visible = !noOne;
    buttons.btnShare.visible = own && !noOne;
  }

  private watch(): void {
    const { fightid = 0 } = this.dataSource!;
    SysRef.practiceTowerField.open2Combat = true;
    openManager(SysRef.videoManager, (hall) => hall.replay(towerBattles, fightid, OperType.ARENA));
  }
}
