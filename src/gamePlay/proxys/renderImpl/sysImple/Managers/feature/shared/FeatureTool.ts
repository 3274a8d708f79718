import type { Picture, Sprite } from '#engine';
import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { pictureFile } from '#src/game/bry/render/sysTools/utils/pictureFile';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { PlayerUIRole } from '#src/gamePlay/proxys/avatarImpl/role/PlayerUIRole';
import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { SexType } from '#src/gamePlay/proxys/logicImpl/types/SexType';
import { SysRef } from '../../../SysRef';
import type { PortBorderInfo } from '../PortBorderTpl';

/** The effect that plays over a border. */
interface BorderEffect {
  id: string;
  sprite: Sprite | null;
}

const plainBorder = 0;

/** Portraits, their borders and the figures of players, as all screens show them. */
export class FeatureTool {
  /** File names by portraits, and models by figures: lists ask for them with every row. */
  private static readonly _headIcons = new Map<number, string>();
  private static readonly _models = new Map<number, string>();
  private static readonly _portBorders = new Map<number, PortBorderInfo>();
  private static readonly _borderEff = new WeakMap<Picture, BorderEffect>();

  /** The player's own figures that follow what the player wears. */
  private static _myModels: PlayerUIRole[] = [];

  /** A picture of the icons; without an id the portrait of the sex. Empty for one that is unknown. */
  static getIcon(index: number | null | undefined, sex = -1): string {
    const id = index || SexType.toLook(sex);
    const known = FeatureTool._headIcons.get(id);
    if (known) return known;
    const row = TplTable.getTbl(TplType.Feature).getTplInfo(id);
    if (!row) return '';
    FeatureTool._headIcons.set(id, `${row.head}.png`);
    return `${row.head}.png`;
  }

  /** The model of a figure that players can take, without an id that of the sex; empty if unknown. */
  static getCosUIModelID(index: number, sex = -1): string {
    const id = index || SexType.toLook(sex);
    const known = FeatureTool._models.get(id);
    if (known) return known;
    const row = TplTable.getTbl(TplType.Feature).getTplInfo(id);
    if (!row) {
      alertDevelopers(`未找到模型数据，id:${id}`, 'FeatureTool');
      return '';
    }
    FeatureTool._models.set(id, String(row.uiModel));
    return String(row.uiModel);
  }

  /** A figure for panels; whoever asks for it disposes of it. */
  static getCosUIModel(index: number): PlayerUIRole | null {
    return FeatureTool.getUIModel(FeatureTool.getCosUIModelID(index));
  }

  /** The same for any model: of heroes, bosses, pictures. */
  static getUIModel(model: string | number): PlayerUIRole | null {
    return ModelType.getPanelFigure(String(model));
  }

  /** The player's own figure under its title; it changes with them unless `autoUpdate` is off. */
  static getMyUIModel(autoUpdate = true): PlayerUIRole | null {
    const figure = FeatureTool.getCosUIModel(myBody());
    figure?.changeTitle(myTitle());
    if (figure && autoUpdate) FeatureTool._myModels.push(figure);
    return figure;
  }

  /** Shows on the player's figures what the player wears now. */
  static updateMyUIModel(): void {
    FeatureTool._myModels = FeatureTool._myModels.filter(({ destroyed }) => !destroyed);
    const model = FeatureTool.getCosUIModelID(myBody());
    for (const figure of FeatureTool._myModels) {
      figure.changeTitle(myTitle());
      figure.changeModel({ type: ModelType.CLOTHS, model });
    }
  }

  static getMyCosBorderID(): number {
    return SysRef.roleInfoManager?.borderID ?? plainBorder;
  }

  /**
   * Dresses an image as a border. One whose time is over, in seconds of the server's clock, is the
   * plain one. `my` takes the border that the player wears.
   */
  static setCosPortBorder(imgBorder: Picture, borderID: number, borderT = 0, my = false): void {
    if (my) {
      const own = FeatureTool.getMyCosBorderID();
      const end = SysRef.borderSetManager?.getExpreT(own) ?? 0;
      FeatureTool.setCosPortBorder(imgBorder, own, end);
      return;
    }
    const over = borderT !== 0 && MyLogicData.data.serverNow >= borderT;
    const row = findBorder(FeatureTool._portBorders, over ? plainBorder : borderID);
    if (!row) return;
    FeatureTool.playBorder(imgBorder, row.eff);
    imgBorder.skin = ResLoader.getFullResUrl('icon', pictureFile(row.pic));
  }

  /** The border of another player. */
  static setPortBorderByDis(imgBorder: Picture, simDis: netData.stSimpleDisplayInfo): void {
    FeatureTool.setCosPortBorder(imgBorder, simDis.headframeid, simDis.headframeendtime);
  }

  /** An effect that plays already goes on. */
  private static playBorder(imgBorder: Picture, id: string): void {
    const playing = FeatureTool._borderEff.get(imgBorder);
    if (playing?.id === id) return;
    playing?.sprite?.destroy();
    const sprite = ResGetTools.playSkEffect(imgBorder, id, 'texiao', true);
    FeatureTool._borderEff.set(imgBorder, { id, sprite });
  }
}

function findBorder(known: Map<number, PortBorderInfo>, id: number): PortBorderInfo | null {
  const row = known.get(id) ?? TplTable.getTbl(TplType.PORT_BORDER).getTplInfo(id);
  if (row) known.set(id, row);
  else alertDevelopers(`未找到头像框数据，id:${id}`, 'FeatureTool');
  return row;
}

/** The figure that the player has chosen; else that of the sex. */
function myBody(): number {
  const { feature } = MyLogicData.role;
  return feature?.model || SexType.toLook(MyLogicData.sex);
}

function myTitle(): number {
  return SysRef.titleManager?.usedTitle ?? 0;
}
