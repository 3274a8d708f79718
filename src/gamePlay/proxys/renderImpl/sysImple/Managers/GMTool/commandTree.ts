/** A command of the server, or a group of them. */
export interface CommandNode {
  /** The number of digits of the index. */
  readonly lev: number;
  readonly index: number;
  readonly name: string;
  readonly desc: string;
  /** The index of the parent; the root has none. */
  readonly parent?: number;
  readonly childs: CommandNode[];
}

export const rootIndex = 1;

/**
 * The commands by their indices, the root among them. Each hangs under the longest index that its
 * own begins with, or under the root.
 */
export function parseCmdTree(info: readonly netData.stChuanjiabao[]): Map<number, CommandNode> {
  const root: CommandNode = {
    lev: 1,
    index: rootIndex,
    name: '传家宝',
    desc: '说出你的愿望！！！',
    childs: [],
  };
  const nodes = new Map<number, CommandNode>([[rootIndex, root]]);
  const levelOf = ({ nIndex }: netData.stChuanjiabao) => String(nIndex).length;
  for (const command of [...info].sort((a, b) => levelOf(a) - levelOf(b))) {
    const { nIndex: index, OperatName: name, notice: desc } = command;
    const parent = parentOf(index, nodes) ?? root;
    const node: CommandNode = {
      lev: levelOf(command),
      index,
      name,
      desc,
      parent: parent.index,
      childs: [],
    };
    nodes.set(index, node);
    parent.childs.push(node);
  }
  return nodes;
}

function parentOf(index: number, nodes: ReadonlyMap<number, CommandNode>): CommandNode | null {
  const digits = String(index);
  for (let length = digits.length - 1; length > 0; length--) {
    const node = nodes.get(Number(digits.slice(0, length)));
    if (node) return node;
  }
  return null;
}
