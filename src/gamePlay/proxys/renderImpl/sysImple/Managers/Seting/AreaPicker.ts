import type { List, Sprite } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { gerenxinxiUI } from '#src/gamePlay/ui/Seting/gerenxinxiUI';

const nothing = '请选择';

/** Chooses where the player lives: a province, then one of its cities. Each list unfolds. */
export class AreaPicker {
  /** Set by the code, not by a tap. */
  private drawing = false;

  private readonly areas = TplTable.getTbl(TplType.CITY).getTplUnits();
  private readonly provinces = [...new Set(this.areas.map(({ province }) => province))];

  constructor(private readonly view: gerenxinxiUI) {
    const { listProvince, listCity, btnArrow1, btnArrow2, labProvinceField, labCityField } = view;
    listProvince.array = this.provinces.map((labItem) => ({ labItem }));
    listProvince.on('change', this, this.chooseProvince);
    listCity.on('change', this, this.chooseCity);
    // A tap on what is chosen already changes nothing, but ends the choice.
    for (const list of [listProvince, listCity]) list.on('click', this, () => this.unfold(null));
    for (const one of [btnArrow1, labProvinceField])
      one.on('click', this, () => this.unfold(listProvince));
    for (const one of [btnArrow2, labCityField]) one.on('click', this, this.unfoldCities);
  }

  /** The row of the chosen city; 0 for none. */
  get chosen(): number {
    return this.cities[this.view.listCity.selectedIndex]?.id ?? 0;
  }

  show(id: number): void {
    const area = this.areas.find((one) => one.id === id);
    const { listProvince, listCity } = this.view;
    this.drawing = true;
    listProvince.selectedIndex = area ? this.provinces.indexOf(area.province) : -1;
    this.listCities();
    listCity.selectedIndex = area ? this.cities.indexOf(area) : -1;
    this.drawing = false;
    this.write();
  }

  private get cities() {
    const province = this.provinces[this.view.listProvince.selectedIndex];
    return this.areas.filter((area) => area.province === province);
  }

  private unfoldCities(): void {
    const { listProvince, listCity } = this.view;
    if (listProvince.selectedIndex >= 0) this.unfold(listCity);
    else SendMsgTools.message('请先选择省份');
  }

  /** The first city is chosen until the player takes another. */
  private chooseProvince(): void {
    if (this.drawing) return;
    const { listCity } = this.view;
    this.drawing = true;
    this.listCities();
    listCity.selectedIndex = this.cities.length > 0 ? 0 : -1;
    this.drawing = false;
    this.write();
  }

  private chooseCity(): void {
    if (!this.drawing) this.write();
  }

  private listCities(): void {
    const { listCity } = this.view;
    listCity.selectedIndex = -1;
    listCity.array = this.cities.map(({ province, city }) => ({ labItem: `${province} ${city}` }));
  }

  private write(): void {
    const { labProvince, labCity, listProvince, listCity } = this.view;
    labProvince.text = this.provinces[listProvince.selectedIndex] ?? nothing;
    labCity.text = this.cities[listCity.selectedIndex]?.city ?? nothing;
    this.unfold(null);
  }

  /** Unfolds one of the lists, or folds it again; the other one is folded. */
  private unfold(list: List | null): void {
    const { boxProvince, boxCity, listProvince, btnArrow1, btnArrow2 } = this.view;
    const toggle = (box: Sprite, arrow: Sprite, mine: boolean) => {
      box.visible = mine && !box.visible;
      arrow.rotation = box.visible ? 180 : 0;
    };
    toggle(boxProvince, btnArrow1, list === listProvince);
    toggle(boxCity, btnArrow2, list !== null && list !== listProvince);
  }
}
