/*
 * Gives typed read access to a creature's value map: each getter fetches one `CretVK` key through
 * `v` at the moment of the call, so nothing is cached and a value written with `sv` shows at the
 * next read. Apart from `onCombat`, which can also be set here, writers go through `sv`. A key
 * that has not been written reads as undefined, so callers must supply their own default.
 * Subclasses such as `Role` fill the map in their constructors and build their behaviour on these
 * getters.
 */
import type { CretValues } from './CretValues';
import { CretVK } from './CretVK';
import type { Data } from './Data';
import { ModelRoot } from './ModelRoot';
import { Record } from './Record';

/** The values of a creature under the names by which screens read them. */
export abstract class CretRecord extends Record<CretValues> {
  /** The data root. */
  get common(): Data {
    // Looked up at each read, because `Data` builds a `Role` inside its own constructor, before
    // that root can be assigned to `ModelRoot`. Constructors of creatures must therefore not count
    // on it.
    return ModelRoot.data;
  }

  get tmpID() {
    return this.v(CretVK.TEMP_ID);
  }

  get name() {
    return this.v(CretVK.NAME);
  }

  get level() {
    return this.v(CretVK.LEVEL);
  }

  get index() {
    return this.v(CretVK.INDEX);
  }

  get lifeState() {
    return this.v(CretVK.LIFE_STATE);
  }

  get feature() {
    return this.v(CretVK.FEATURE);
  }

  get location() {
    return this.v(CretVK.LOCATION);
  }

  get dir() {
    return this.v(CretVK.DIR);
  }

  get curHP() {
    return this.v(CretVK.CUR_HP);
  }

  get maxHP() {
    return this.v(CretVK.MAX_HP);
  }

  get curMP() {
    return this.v(CretVK.CUR_MP);
  }

  get maxMP() {
    return this.v(CretVK.MAX_MP);
  }

  get curShield() {
    return this.v(CretVK.CUR_SHIELD);
  }

  get maxShield() {
    return this.v(CretVK.MAX_SHIELD);
  }

  get collectShield() {
    return this.v(CretVK.COLLECT_SHEILD);
  }

  get curFury() {
    return this.v(CretVK.CUR_FURY);
  }

  get maxFury() {
    return this.v(CretVK.MAX_FURY);
  }

  get targetID() {
    // 0 means no target and undefined that none was ever written, so readers use `?? 0` or a falsy
    // test.
    return this.v(CretVK.TARGET_TMPID);
  }

  get ability() {
    return this.v(CretVK.ABILITY);
  }

  get sysAttrRate() {
    return this.v(CretVK.SYS_ATTR_RATE);
  }

  get cp() {
    return this.v(CretVK.COMBAT_POWER);
  }

  get skills() {
    return this.v(CretVK.SKILLS);
  }

  get huntSkill() {
    return this.v(CretVK.HUNT_SKILL);
  }

  get states() {
    return this.v(CretVK.STATES);
  }

  get shackled() {
    return this.v(CretVK.SHACKLED);
  }

  get paralysis() {
    return this.v(CretVK.PARALYSIS);
  }

  get beatenDown() {
    return this.v(CretVK.BEATEN_DOWN);
  }

  get chantting() {
    return this.v(CretVK.CHANTTING);
  }

  get moveSpeed() {
    return this.v(CretVK.MOVE_SPEED);
  }

  get shouHouShenFu() {
    return this.v(CretVK.SHOUHUSHENFU_LEV);
  }

  get model() {
    return this.v(CretVK.MODEL);
  }

  get rebirthGrade() {
    return this.v(CretVK.REBIRTH_GRADE);
  }

  get onCombat() {
    return this.v(CretVK.ON_COMBAT);
  }

  set onCombat(value: boolean | undefined) {
    this.sv(CretVK.ON_COMBAT, value);
  }
}
