import { defineConfig } from 'vite';
import { asciiScripts } from '#tools/asciiScripts';
import { oldestSyntax } from '#tools/oldestBrowsers';
import { openPrivates } from '#tools/openPrivates';
import packages from './package.json' with { type: 'json' };

/** The client as static files: `dist/` can be served by any web server. */
export default defineConfig({
  base: './',
  plugins: [openPrivates, asciiScripts],
  build: {
    target: oldestSyntax,
    outDir: 'dist',
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      output: {
        // Browsers compile the features as they come, in the background, and not one by one in the
        // frames in which a battle first needs them.
        postBanner: ({ name }) => (name === 'features' ? '//# allFunctionsCalledOnLoad' : ''),
      },
    },
  },
  // All that the client imports. A package that is found later makes open pages load anew.
  optimizeDeps: {
    include: [...Object.keys(packages.dependencies), 'pixi.js/filters'],
    entries: [],
  },
});
