import type { CretValues } from './CretValues';
import type { Data } from './Data';
import { ModelRoot } from './ModelRoot';
import { Record } from './Record';

/** The values of a creature under the names by which screens read them. */
export abstract class CretRecord extends Record<CretValues> {
  /** The data root. */
  get common(): Data {
    return ModelRoot.data;
  }

  get tmpID(): CretValues['tmpId'] {
    return this.v('tmpId');
  }

  get name(): CretValues['name'] {
    return this.v('name');
  }

  get level(): CretValues['level'] {
    return this.v('level');
  }

  get index(): CretValues['index'] {
    return this.v('index');
  }

  get lifeState(): CretValues['lifeState'] {
    return this.v('lifeState');
  }

  get feature(): CretValues['feature'] {
    return this.v('feature');
  }

  get location(): CretValues['location'] {
    return this.v('location');
  }

  get dir(): CretValues['dir'] {
    return this.v('dir');
  }

  get curHP(): CretValues['curHP'] {
    return this.v('curHP');
  }

  get maxHP(): CretValues['maxHP'] {
    return this.v('maxHP');
  }

  get curMP(): CretValues['curMP'] {
    return this.v('curMP');
  }

  get maxMP(): CretValues['maxMP'] {
    return this.v('maxMP');
  }

  get curShield(): CretValues['curShield'] {
    return this.v('curShield');
  }

  get targetID(): CretValues['targetTmpId'] {
    return this.v('targetTmpId');
  }

  get ability(): CretValues['ability'] {
    return this.v('ability');
  }

  get skills(): CretValues['skills'] {
    return this.v('skills');
  }

  get states(): CretValues['states'] {
    return this.v('states');
  }

  get shackled(): CretValues['shackled'] {
    return this.v('shackled');
  }

  get paralysis(): CretValues['paralysis'] {
    return this.v('paralysis');
  }

  get beatenDown(): CretValues['beatenDown'] {
    return this.v('beatenDown');
  }

  get chantting(): CretValues['chantting'] {
    return this.v('chantting');
  }

  get moveSpeed(): CretValues['moveSpeed'] {
    return this.v('moveSpeed');
  }

  get model(): CretValues['model'] {
    return this.v('model');
  }

  get onCombat(): CretValues['onCombat'] {
    return this.v('onCombat');
  }

  set onCombat(value: CretValues['onCombat']) {
    this.sv('onCombat', value);
  }
}
