/** Errors of scripts that did not come name them, at least in Chrome and Firefox. */
const address = /https?:\S+\.js/;

/**
 * Imports a part of the program. Some browsers remember that its script did not come, and never ask for
 * it again: from then on it has another address.
 */
export function importAgain<M>(load: () => Promise<M>): () => Promise<M> {
  let script: string | undefined;
  let times = 0;
  return async () => {
    try {
      if (!script) return await load();
      times++;
      return (await import(/* @vite-ignore */ `${script}?again=${times}`)) as M;
    } catch (error) {
      script ??= address.exec(String(error))?.[0];
      throw error;
    }
  };
}
