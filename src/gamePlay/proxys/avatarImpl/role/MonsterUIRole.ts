import { ModelType } from '#src/gamePlay/proxys/logicImpl/types/ModelType';
import { MonsterRole } from './MonsterRole';
import type { ModelID } from './RoleData';
import { RoleType } from './RoleType';

/** A monster on a panel. */
export class MonsterUIRole extends MonsterRole {
  override readonly roleType = RoleType.MONSTER_UI;

  /** It keeps the new body as its own. */
  override changeModel(body: { type: number; model: ModelID }): void {
    if (body.type === ModelType.CLOTHS) this.data.szModel = body.model;
    super.changeModel(body);
  }

  protected override get modelScale(): number {
    return 1;
  }

  protected override initOverHead(): void {}

  protected override initShadow(): void {}
}
