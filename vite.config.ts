import { defineConfig } from 'vite';
import packages from './package.json' with { type: 'json' };

/** The client as static files: `dist/` can be served by any web server. */
export default defineConfig({
  base: './',
  build: { target: 'es2022', outDir: 'dist', chunkSizeWarningLimit: 4000 },
  // All that the client imports. A package that is found later makes open pages load anew.
  optimizeDeps: {
    include: [...Object.keys(packages.dependencies), 'pixi.js/filters'],
    entries: [],
  },
});
