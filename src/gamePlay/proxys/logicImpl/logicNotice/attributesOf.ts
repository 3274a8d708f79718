/** The attribute values of a message by attribute id: they stand in this order behind a filler. */
export function attributesOf(ability: netData.stAbility | null): readonly number[] {
  return ability?.valuedetail ?? [];
}
