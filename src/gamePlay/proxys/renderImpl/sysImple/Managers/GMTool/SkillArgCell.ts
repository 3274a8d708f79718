import type { Label, TextInput } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { SkillArg } from './SkillArg';

export interface SkillArgRecord {
  readonly argInfo: SkillArg;
  value: unknown;
}

interface Controls {
  labArgName: Label;
  iArgValue: TextInput;
}

/** A value of a skill, which the record follows while it is typed. */
export class SkillArgCell extends Cell<SkillArgRecord, Controls> {
  override built(): void {
    super.built();
    this.controls.iArgValue.on('input', this, this.takeValue);
  }

  protected override showRecord({ argInfo, value }: SkillArgRecord): void {
    const { labArgName, iArgValue } = this.controls;
    labArgName.text = argInfo.label;
    iArgValue.type = argInfo.text ? 'text' : 'number';
    iArgValue.text = String(value);
  }

  private takeValue(): void {
    const record = this.dataSource;
    const { text } = this.controls.iArgValue;
    if (record) record.value = record.argInfo.text ? text : Number.parseInt(text, 10) || 0;
  }
}
