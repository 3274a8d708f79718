/*
 * Writes a record's province and city into whichever of the two labels the cell's layout has, so
 * one class serves both lists.
 */
import type { Label } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';

interface City {
  province: string;
  city: string;
}

/** A province or a city to choose. */
export class CityBox extends Cell<City, { province?: Label; city?: Label }> {
  protected override showRecord(record: City): void {
    const { province, city } = this.controls;
    if (province) province.text = record.province;
    if (city) city.text = record.city;
  }
}
