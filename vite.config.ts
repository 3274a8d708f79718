import { defineConfig } from 'vite';

/** The client as static files: `dist/` can be served by any web server. */
export default defineConfig({
  base: './',
  build: { target: 'es2022', outDir: 'dist', chunkSizeWarningLimit: 4000 },
});
