import { drag, type PointerInfo } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { chuanjiabaoUI } from '#src/gamePlay/ui/GMTool/chuanjiabaoUI';
import { ManagerBase } from '../ManagerBase';
import { type CommandNode, parseCmdTree, rootIndex } from './commandTree';
import { GMCmd } from './GMCmd';

const linkSize = 40;

/** The part of the panel by which it is dragged. */
const strip = { width: 650, height: 80 };

/**
 * The panel of the operators. The server sends the commands that the player may give, and checks
 * the right to each when it comes.
 */
export class GMPanelManager extends ManagerBase<chuanjiabaoUI> {
  private static startTool: (() => void) | null = null;

  private _nodeDic = parseCmdTree([]);
  private _curNode: CommandNode | undefined;

  constructor() {
    super(chuanjiabaoUI);
  }

  /** Takes what starts the developers' tool; it runs when the manager is made. */
  static initFunc(fun: () => void): void {
    GMPanelManager.startTool = fun;
  }

  override initManager(): void {
    this.hear(GMCmd.UPDATE_FUN_LIST, ({ info }) => {
      this._nodeDic = parseCmdTree(info);
      this.openMe();
    });
    GMPanelManager.startTool?.();
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: BRYRender.myStage });
    view.x = BRYRender.myStage.width - view.width;
    this.onClick({
      btnHome: () => this.show(rootIndex),
      btnBack: () => this.show(this._curNode?.parent),
    });
    view.htmlContent.on('link', this, this.linkClicked);
    view.on('down', this, this.startDrag).on('up', this, () => drag.stop(view));
  }

  override afterOpen(): void {
    this.show(rootIndex);
  }

  /** Nothing happens where there is no such node, as above the root. */
  private show(index: number | undefined): void {
    const node = this._nodeDic.get(index ?? 0);
    if (node) this.renderCmdList(node);
  }

  private renderCmdList(node: CommandNode): void {
    const { labName, txtDesc, htmlContent, pCmdList } = this.view;
    this._curNode = node;
    labName.text = node.name;
    txtDesc.text = node.desc;
    htmlContent.innerHTML = linksOf(node)
      .map(([name, target]) => `${RTTool.linkStr(name, target, linkSize)}<br/>`)
      .join('');
    htmlContent.height = htmlContent.contentHeight + 10;
    pCmdList.scrollTo(0);
  }

  /** The target is the parent's index, and what to do or the node to show. */
  private linkClicked(target: string): void {
    const [parent, action, index] = target.split(':');
    if (action === 'exe') {
      const szinput = this.view.inpArg.text;
      this.sendRpcNotice(GMCmd.REQ_CALL_SRV_FUNC, { nIndex: Number(index), szinput });
    } else if (action === 'close') this.closeMe();
    else this.show(Number(action === 'back' ? parent : action));
  }

  private startDrag(info: PointerInfo): void {
    const { x, y } = info.localIn(this.view);
    if (x > 0 && x < strip.width && y > 0 && y < strip.height) drag.start(this.view);
  }
}

function linksOf({ childs, parent, index }: CommandNode): [name: string, target: string][] {
  if (childs.length > 0) {
    const sorted = [...childs].sort((a, b) => a.index - b.index);
    return sorted.map((child) => [child.name, `${child.parent}:${child.index}`]);
  }
  const from = parent ?? '';
  return [
    ['确定', `${from}:exe:${index}`],
    ['返回', `${from}:back`],
    ['关闭', `${from}:close`],
  ];
}
