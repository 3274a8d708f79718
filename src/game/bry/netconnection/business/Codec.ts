import type { CmdCustomizer } from './ICmdCustomizer';

/** The message that a code stands for, "netData." and its name, and what reshapes its body. */
export interface Codec {
  path: string;
  customizer?: CmdCustomizer;
}

/** Enters what a code stands for. Several may enter the same. */
export function enterCodec(codecs: Map<string, Codec>, code: string, codec: Codec): void {
  const { path, customizer } = codec;
  const known = codecs.get(code);
  if (known && (known.path !== path || known.customizer !== customizer)) {
    throw new Error(`通信包注册冲突，包头：${code} 包路径：${path}`);
  }
  codecs.set(code, codec);
}
