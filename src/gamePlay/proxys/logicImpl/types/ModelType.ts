import { page } from '#engine';
import type { PlayerRole } from '../../avatarImpl/role/PlayerRole';
import type { PlayerUIRole } from '../../avatarImpl/role/PlayerUIRole';
import type { CretRecord } from '../materias/CretRecord';
import type { CretTpl } from '../materias/CretTpl';
import { QueryTools } from '../QueryTools';

type ModelID = number | string;

/**
 * Makes the drawn figures. The avatar side, which stands above the model, enters its own.
 *
 * Every figure, and every box that holds one in a battle, has `size(0, 0)`: effects are played in
 * the middle of what they are given, which then is the point between the feet. Without a written
 * size that middle moves with every effect and label that the figure carries.
 */
export interface FigureMaker {
  /** A figure for panels. */
  getPlayerUIRole(body: { arModels: ModelID[] }): PlayerUIRole;
  /** A figure for battles. */
  getPlayerRole(body: { cret: CretRecord; arModels: ModelID[] }): PlayerRole;
}

/** Places of a model list. */
export class ModelType {
  static readonly CLOTHS = 0;
  static readonly WING = 1;
  static readonly WARBEAM = 2;
  static readonly WEAPON = 3;
  static readonly TALISMAN1 = 4;
  static readonly WHOLE_BODY = 5;
  static readonly TYPE_NUM = 6;

  static figures: FigureMaker | null = null;

  /** A model list that shows nothing. */
  static newModelArr(): ModelID[] {
    return [0, 0, 0, 0, 0];
  }

  static getSceneModelID(cardid: ModelID): string | null {
    return findTpl(cardid)?.sceneModel ?? null;
  }

  static getUIModelID(cardid: ModelID): string | null {
    return findTpl(cardid)?.uiModel ?? null;
  }

  /** A figure for panels. */
  static getUIModel(cardid: ModelID): PlayerUIRole | null {
    return ModelType.getPanelFigure(ModelType.getUIModelID(cardid));
  }

  static getUIModelOfSceneID(cardid: ModelID): PlayerUIRole | null {
    return ModelType.getPanelFigure(ModelType.getSceneModelID(cardid));
  }

  /** A figure for panels with that body. */
  static getPanelFigure(model: ModelID | null): PlayerUIRole | null {
    if (model === null) return null;
    const arModels = ModelType.newModelArr();
    arModels[ModelType.CLOTHS] = model;
    return ModelType.figures?.getPlayerUIRole({ arModels }) ?? null;
  }

  /** A figure for battles. */
  static getSceneModel(cret: CretRecord): PlayerRole | null {
    const arModels = cret.feature?.Feature.arModels ?? ModelType.newModelArr();
    return ModelType.figures?.getPlayerRole({ cret, arModels }) ?? null;
  }
}

/** Unknown heroes and monsters that the player has been told of; they may come again and again. */
const told = new Set<ModelID>();

function findTpl(cardid: ModelID): CretTpl | null {
  const row = QueryTools.getCretTpl(cardid);
  if (!row && !told.has(cardid)) page.alert(`未找到卡牌数据,id->${cardid}`);
  if (!row) told.add(cardid);
  return row;
}
