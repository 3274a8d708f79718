import type { Plugin } from 'vite';

/** What runs in the client's page besides the client. */
export interface PageScripts {
  before: string[];
  after: string[];
  /** Comes with the features, which players load behind the login. */
  withFeatures?: string;
}

/** The module that brings the features. */
const features = '/src/start/features.ts';

/** Builds the scripts into the client's page. */
export function addScripts({ before, after, withFeatures }: PageScripts): Plugin {
  const tag = (injectTo: 'head-prepend' | 'body') => (src: string) => ({
    tag: 'script',
    attrs: { type: 'module', src },
    injectTo,
  });
  return {
    name: 'page-scripts',
    transform: (code, id) =>
      withFeatures && id.endsWith(features)
        ? { code: `${code}\nimport '${withFeatures}';`, map: null }
        : undefined,
    transformIndexHtml: {
      order: 'pre',
      handler: () => [...before.map(tag('head-prepend')), ...after.map(tag('body'))],
    },
  };
}
