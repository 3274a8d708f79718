import { looseEquals, type Sprite, Tab } from '#engine';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';

type TabKey = string | number;

/** Binds one tab of a bar to the screen and the box that it shows. */
interface TabBinding {
  /** Index of the tab, or its tag where the bar checks with tags. */
  coIndex: TabKey;
  coFunMan: ManagerBase;
  /** Name of the box in the view that holds the bar. */
  coBoxVar: string;
  /** True lets the player in. */
  checkOpenFun: (() => boolean) | null;
  /** Whose view holds the bar and the box, when it is not that of `coFunMan`. */
  masterMan: ManagerBase | null;
}

/** A tab bar whose tabs open feature screens. It is known by its name. */
export class TabNav extends Tab {
  /** By the name of the bar and the key of the tab. */
  private static readonly _coInfoDic: Record<string, Record<TabKey, TabBinding>> =
    Object.create(null);

  /** The bars and keys of each screen. */
  private static readonly _coFunManDic = new Map<ManagerBase, [string, TabBinding][]>();

  /** The keys of the bindings are the tags of the buttons. */
  checkWithTag = false;

  /** Switches like a plain tab bar. */
  useSuperSelect = false;

  static addCoInfo(
    tabName: string,
    coIndex: TabKey,
    coFunMan: ManagerBase,
    coBoxVar: string,
    checkOpenFun: (() => boolean) | null = null,
    masterMan: ManagerBase | null = null,
  ): void {
    const binding = { coIndex, coFunMan, coBoxVar, checkOpenFun, masterMan };
    TabNav._coInfoDic[tabName] ??= Object.create(null) as Record<TabKey, TabBinding>;
    TabNav._coInfoDic[tabName][coIndex] = binding;
    const tabs = TabNav._coFunManDic.get(coFunMan);
    if (tabs) tabs.push([tabName, binding]);
    else TabNav._coFunManDic.set(coFunMan, [[tabName, binding]]);
  }

  /** Selects the tabs of a screen that has opened, except in the bar that opened it. */
  static checkTabIndex(coFunMan: ManagerBase, sender?: TabNav): void {
    for (const [tabName, binding] of TabNav._coFunManDic.get(coFunMan) ?? []) {
      const bar = controlOf(binding, tabName) as TabNav | undefined;
      if (bar && bar !== sender) bar.selectByTag(binding.coIndex);
    }
  }

  override get selectedIndex(): number {
    return super.selectedIndex;
  }

  override set selectedIndex(value: number) {
    if (value === this.selectedIndex) return;
    const plain = this.useSuperSelect || this.building;
    const bindings = plain ? undefined : TabNav._coInfoDic[this.name];
    const chosen = bindings && this.getCoInfoByIndex(value);
    if (chosen?.checkOpenFun && !chosen.checkOpenFun()) return;
    super.selectedIndex = value;
    // A listener may have selected another tab, which has been shown by now.
    if (!bindings || value !== this.selectedIndex) return;
    for (const binding of Object.values(bindings)) {
      if (this.getCoInfoIndex(binding.coIndex) !== value) this.hidePage(binding);
    }
    if (chosen) this.showPage(chosen);
  }

  selectByTag(key: TabKey): void {
    this.selectedIndex = this.getCoInfoIndex(key);
  }

  /** The index of the tab with a key; -1 when no button has that tag. */
  getCoInfoIndex(key: TabKey): number {
    if (!this.checkWithTag) return Number(key);
    return this.items.findIndex((button) => looseEquals(button.tag, key));
  }

  getCoInfoByIndex(index: number): TabBinding | undefined {
    const key = this.checkWithTag ? (this.items[index]?.tag as TabKey | undefined) : index;
    return key === undefined ? undefined : TabNav._coInfoDic[this.name]?.[key];
  }

  protected override setSelect(index: number, selected: boolean): void {
    super.setSelect(index, selected);
    const mark = this.items[index]?.childByName('selectBox');
    if (mark) mark.visible = selected;
  }

  private hidePage(binding: TabBinding): void {
    const box = controlOf(binding, binding.coBoxVar);
    if (box) box.visible = false;
    if (binding.coFunMan.master) binding.coFunMan.closeMe(this);
  }

  private showPage(binding: TabBinding): void {
    const box = controlOf(binding, binding.coBoxVar);
    if (box) box.visible = true;
    if (!binding.coFunMan.isOpen) binding.coFunMan.openMe(this);
  }
}

/** A control of the view that holds the bar. */
function controlOf({ masterMan, coFunMan }: TabBinding, name: string): Sprite | undefined {
  const view = (masterMan ?? coFunMan).sharedView as Record<string, unknown> | null;
  return view?.[name] as Sprite | undefined;
}
