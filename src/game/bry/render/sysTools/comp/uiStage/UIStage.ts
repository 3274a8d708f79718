import { create, Ease, type Point, type Sprite, type TweenValues, tweener } from '#engine';
import { Image } from '#src/customUI/Image';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import type { ManagerBase } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/ManagerBase';
import { SendMsgTools } from '../../utils/SendMsgTools';
import { IconApe } from '../IconApe';
import type { StagePosConfig, StagePosSettings } from './StagePosConfig';
import { takeSpareHeight } from './spareHeight';

/**
 * The panel stack: shows and hides the panels of all managers. On the float layer a panel closes
 * the others when it opens, moves in and out, and has the one shield right below it.
 */
export class UIStage {
  private static instance: UIStage | null = null;

  private readonly configs = new Map<Sprite, StagePosConfig>();

  /** Open panels that Esc, the shield and other panels close; the last one is on top. */
  private easyClose: Sprite[] = [];

  /** Open panels that want the shield below them; the last one is on top. */
  private shielded: Sprite[] = [];

  /** Windows that are still loading, with the numbers of their asking. */
  private readonly coming = new Map<ManagerBase, number>();
  private asked = 0;

  private readonly tweening = new Set<Sprite>();
  private readonly friends = new Map<ManagerBase, Set<ManagerBase>>();
  private readonly free = new Set<ManagerBase>();

  /** Battle results that have been shown; each closes the others. */
  private readonly resultPanels = new Set<ManagerBase>();

  private readonly shield = create(Image);
  private readonly transfer = create(IconApe, 'qietu.png');

  static getInstance(): UIStage {
    UIStage.instance ??= new UIStage();
    return UIStage.instance;
  }

  private constructor() {
    this.shield.sizeGrid = '15,15,15,15';
    this.shield.input = 'on';
    this.click = true;
    this.fitShield();
    BRYRender.myStage.on('resize', this, this.fitScreen);
    this.transfer.anchorX = 0.5;
    this.transfer.anchorY = 0.5;
    this.transfer.centerX = 0;
    this.transfer.centerY = 0;
  }

  /** Whether a click on the shield closes the top panel. */
  set click(value: boolean) {
    if (value) this.shield.on('click', this, this.shieldClicked);
    else this.shield.off('click', this, this.shieldClicked);
  }

  // ---- what screens say about their panels ----

  /** Counts only before the panel is first opened, and only once. */
  setStagePosConfig(panel: Sprite, config: StagePosSettings): void {
    if (!this.configs.has(panel)) this.configs.set(panel, config);
  }

  getStagePosConfig(panel: Sprite): StagePosConfig | null {
    return this.configs.get(panel) ?? null;
  }

  /** For a closed panel that is never opened again. */
  forget(panel: Sprite): void {
    this.configs.delete(panel);
  }

  /** Opening the manager's panels closes no other panel. */
  setFree(manager: ManagerBase): void {
    this.free.add(manager);
  }

  /** Opening the manager's panels leaves those of the friend open. */
  setFriend(manager: ManagerBase, friend: ManagerBase): void {
    const friends = this.friends.get(manager);
    if (friends) friends.add(friend);
    else this.friends.set(manager, new Set([friend]));
  }

  // ---- opening and closing ----

  /** The window opens when it has loaded, unless others take its place until then. */
  expect(manager: ManagerBase): void {
    this.asked++;
    this.coming.set(manager, this.asked);
    manager.uiLoader!.visible = true;
  }

  /** Whether a window that has just loaded may still open. */
  isExpected(panel: Sprite, manager: ManagerBase): boolean {
    return this.coming.has(manager) || !isClosedByOthers(this.configs.get(panel) ?? {});
  }

  /** The window is not to open any more, and nobody looks at its gears. */
  callOff(manager: ManagerBase): void {
    if (this.coming.delete(manager)) manager.uiLoader!.visible = false;
  }

  openByMe(panel: Sprite, manager: ManagerBase): void {
    this.setStagePosConfig(panel, {});
    const config = this.configs.get(panel)!;
    config.uiStage ??= config.fixUI ? BRYRender.myMain : BRYRender.myFloat;
    const later = this.askedAfter(manager);
    if (!config.isOpen && isClosedByOthers(config) && !this.free.has(manager)) {
      this.closeALLFloatUI(manager);
    }
    config.cmder = manager;
    config.asked = this.coming.get(manager) ?? ++this.asked;
    this.coming.delete(manager);
    // Also when one of the others has opened it while it closed.
    if (config.isOpen) {
      this.raise(panel, config);
      return;
    }
    config.tween?.finish();
    takeSpareHeight(panel, config.uiStage);
    if (isFloating(config)) this.enterFloat(panel, config);
    config.isOpen = true;
    if (moves(config, config.easeIn)) this.moveIn(panel, config);
    else config.uiStage.addChild(panel);
    for (const one of later) this.raise(one, this.configs.get(one)!);
  }

  closeByMe(panel: Sprite): void {
    const config = this.configs.get(panel);
    if (!config?.isOpen) return;
    config.tween?.finish();
    config.isOpen = false;
    this.easyClose = without(this.easyClose, panel);
    this.shielded = without(this.shielded, panel);
    if (moves(config, config.easeOut) && !hasFullHeight(panel)) this.moveOut(panel, config);
    else this.takeOff(panel, config);
  }

  /** Who has opened what is open now. */
  get openManagers(): ManagerBase[] {
    return this.panels.filter(({ isOpen }) => isOpen).map(({ cmder }) => cmder!);
  }

  private get panels(): StagePosConfig[] {
    return [...this.configs.values()];
  }

  /** Only the manager that opened the panel last has it open. */
  isOpen(panel: Sprite, manager: ManagerBase): boolean {
    const config = this.configs.get(panel);
    return config?.isOpen === true && config.cmder === manager;
  }

  /** Whether another floating panel lies over an open one. */
  isCovered(panel: Sprite): boolean {
    return this.easyClose.includes(panel) && this.easyClose.at(-1) !== panel;
  }

  /**
   * Closes the floating panels, except those of the opener and its friends, and calls off those that
   * are still loading. What was asked for after the opener stays.
   */
  closeALLFloatUI(openCmder?: ManagerBase): void {
    const friends = openCmder && this.friends.get(openCmder);
    const stays = (one: ManagerBase) => one === openCmder || friends?.has(one);
    const later = openCmder ? this.askedAfter(openCmder) : [];
    let at = 0;
    while (at < this.easyClose.length) {
      const panel = this.easyClose[at]!;
      const { cmder } = this.configs.get(panel)!;
      if (!stays(cmder!) && !later.includes(panel)) cmder!.closeMe();
      // A friend's panel stays, and so does one that refuses to close.
      if (this.easyClose[at] === panel) at++;
    }
    const turn = (openCmder && this.coming.get(openCmder)) ?? this.asked;
    for (const [manager, asked] of this.coming) {
      if (asked <= turn && !stays(manager)) this.callOff(manager);
    }
  }

  /** The panels that lie over a window that has loaded slowly: they were asked for after it. */
  private askedAfter(manager: ManagerBase): Sprite[] {
    const turn = this.coming.get(manager) ?? this.asked;
    const later = [...this.configs].filter(
      ([, config]) => config.isOpen && isFloating(config) && config.asked! > turn,
    );
    return later.sort(([, a], [, b]) => a.asked! - b.asked!).map(([panel]) => panel);
  }

  /** Closes the top panel, unless it is moving. */
  closeUIInStack(): void {
    const panel = this.easyClose.at(-1);
    if (panel && !this.tweening.has(panel)) this.configs.get(panel)!.cmder!.dismiss();
  }

  uiTweening(panel: Sprite): boolean {
    return this.tweening.has(panel);
  }

  hasFloatUI(): boolean {
    return this.easyClose.length > 0;
  }

  /** Whether a window darkens the screens behind it, also one that only its own buttons close. */
  get isShielded(): boolean {
    return this.shielded.length > 0;
  }

  /** Whether a message over all the rest waits for its answer. */
  get isAsking(): boolean {
    return this.panels.some(({ isOpen, uiStage }) => isOpen && uiStage === BRYRender.myAlert);
  }

  /**
   * Every battle result calls this before it opens, so that one of them shows at a time, and nothing
   * that it lists floats over it. A battle that begins closes them all, without a manager.
   */
  closeOtherChlgRetPanel(manager: ManagerBase | null): void {
    if (manager) {
      SendMsgTools.dropGains();
      this.resultPanels.add(manager);
    }
    for (const panel of this.resultPanels) {
      if (panel !== manager) panel.closeMe();
    }
  }

  /** Whether the result of a battle is shown. */
  get hasResult(): boolean {
    return [...this.resultPanels].some(({ isOpen }) => isOpen);
  }

  /** An effect between two scenes. */
  showTransferEff(): void {
    const { transfer } = this;
    tweener.clearAll(transfer);
    transfer.scale(1);
    BRYRender.myMain.addChildAt(transfer, 0);
    tweener.to(transfer, { scaleX: 15.5, scaleY: 15.5 }, 500);
    const end = () => transfer.removeSelf();
    tweener.to(transfer, { scaleY: 1 }, 300, { delay: 750, end });
  }

  // ---- the shield ----

  setUIShield(pureBlack: boolean): void {
    const picture = pureBlack ? 'img_heidi.png' : 'zhezhao1.png';
    this.shield.skin = ResLoader.getFullResUrl('uiACBase', picture);
  }

  /** Puts the shield above every floating panel. */
  shieldFloatUI(): void {
    BRYRender.myFloat.addChild(this.shield);
  }

  private shieldClicked(): void {
    if (this.tweening.size === 0) this.closeUIInStack();
  }

  private fitScreen(): void {
    this.fitShield();
    // Windows come before the pages that stand in them.
    const open = [...this.configs].filter(([, { isOpen }]) => isOpen);
    const [windows, pages] = [true, false].map((is) =>
      open.filter(([, config]) => isFloating(config) === is),
    );
    for (const [panel, { uiStage }] of [...windows!, ...pages!]) takeSpareHeight(panel, uiStage!);
  }

  private fitShield(): void {
    this.shield.size(BRYRender.myStage.width, BRYRender.myStage.height);
  }

  /** Puts the shield right below the highest panel that wants it. */
  private placeShield(): void {
    const layer = BRYRender.myFloat;
    if (this.shielded.length === 0) {
      if (!this.shield.parent) return;
      this.shield.removeSelf();
      BRYRender._this.logicCommandHandler('shieldGone');
      return;
    }
    const top = Math.max(...this.shielded.map((panel) => layer.childIndex(panel)));
    const at = layer.childIndex(this.shield);
    layer.addChildAt(this.shield, at >= 0 && at < top ? top - 1 : top);
  }

  // ---- how panels come and go ----

  /** Takes the panel into the lists of the float layer. */
  private enterFloat(panel: Sprite, config: StagePosConfig): void {
    if (!config.strict4Close) this.easyClose.push(panel);
    if (config.noShield) return;
    this.shielded.push(panel);
    this.shieldFloatUI();
  }

  /** Brings an open panel to the top. */
  private raise(panel: Sprite, config: StagePosConfig): void {
    if (panel.parent !== BRYRender.myFloat) return;
    this.easyClose = atEnd(this.easyClose, panel);
    BRYRender.myFloat.addChild(panel);
    if (config.noShield) return;
    this.shielded = atEnd(this.shielded, panel);
    this.placeShield();
  }

  private takeOff(panel: Sprite, config: StagePosConfig): void {
    panel.removeSelf();
    if (isFloating(config) && !config.noShield) this.placeShield();
  }

  private moveIn(panel: Sprite, config: StagePosConfig): void {
    if (config.inPos) panel.pos(config.inPos.x, config.inPos.y).scale(1);
    // Here a docked panel finds its place, which is another one when the stage has been resized.
    config.uiStage!.addChild(panel);
    const { x, y } = panel;
    config.inPos = { x, y };
    if (growsInPlace(panel, config)) {
      panel.scale(0);
      this.move(panel, config, { scaleX: 1, scaleY: 1 }, 200);
      return;
    }
    panel.adrift = true;
    if (hasFullHeight(panel)) {
      config.easeOffX ??= -200;
      config.easeOffY ??= 0;
      panel.pos(x + config.easeOffX, y + config.easeOffY);
      this.move(panel, config, { x, y }, 200);
      return;
    }
    const from = centreOf(config);
    panel.pos(from.x, from.y).scale(0);
    this.move(panel, config, { x, y, scaleX: 1, scaleY: 1 }, 200);
  }

  private moveOut(panel: Sprite, config: StagePosConfig): void {
    const { x, y } = centreOf(config);
    panel.adrift = true;
    this.move(panel, config, { x, y, scaleX: 0, scaleY: 0 }, 100, Ease.backIn, () =>
      this.takeOff(panel, config),
    );
  }

  private move(
    panel: Sprite,
    config: StagePosConfig,
    values: TweenValues<Sprite>,
    time: number,
    ease = Ease.backOut,
    arrived?: () => void,
  ): void {
    const { input } = panel;
    panel.input = 'off';
    this.tweening.add(panel);
    const end = () => {
      arrived?.();
      panel.adrift = false;
      panel.input = input;
      config.tween = null;
      this.tweening.delete(panel);
    };
    config.tween = tweener.to(panel, values, time, { ease, end });
  }
}

function isFloating({ fixUI, uiStage = BRYRender.myFloat }: StagePosConfig): boolean {
  return !fixUI && uiStage === BRYRender.myFloat;
}

/** Such a panel makes way for others, and others for it. */
function isClosedByOthers(config: StagePosConfig): boolean {
  return isFloating(config) && !config.strict4Close;
}

/** Floating panels move in and out unless they say no; fixed ones only when they ask for it. */
function moves(config: StagePosConfig, asked = false): boolean {
  return config.fixUI ? asked : isFloating(config) && (asked || !config.noTween);
}

/** Such a panel slides in, and leaves without a movement. */
function hasFullHeight(panel: Sprite): boolean {
  return panel.childByName('imgAdptBg') !== null;
}

/**
 * Docking keeps a panel in the middle of the stage while it grows there. It may get its height, which
 * depends on what it shows, only after it has opened.
 */
function growsInPlace(panel: Sprite, { fromUI }: StagePosConfig): boolean {
  return (
    !fromUI?.stage && !hasFullHeight(panel) && panel.centerX !== null && panel.centerY !== null
  );
}

/** Where a panel grows from, in its container. */
function centreOf({ fromUI, uiStage }: StagePosConfig): Point {
  const from = fromUI?.stage ? fromUI : BRYRender.myStage;
  const { x, y } = from.toStage(Math.floor(from.width / 2), Math.floor(from.height / 2));
  return uiStage!.fromStage(x, y);
}

function without(panels: readonly Sprite[], panel: Sprite): Sprite[] {
  return panels.filter((one) => one !== panel);
}

/** Moves a panel to the end, if it is there. */
function atEnd(panels: Sprite[], panel: Sprite): Sprite[] {
  return panels.includes(panel) ? [...without(panels, panel), panel] : panels;
}
