import type { FigureMaker } from '../../logicImpl/types/ModelType';
import { PlayerRole } from '../role/PlayerRole';
import { PlayerUIRole } from '../role/PlayerUIRole';

/** The figures that every screen can ask for. */
export const figureMaker: FigureMaker = {
  getPlayerUIRole: ({ arModels }) => new PlayerUIRole().init({ arModels: [...arModels] }),
  getPlayerRole: (data) => new PlayerRole().init(data),
};
