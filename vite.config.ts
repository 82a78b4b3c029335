/** How the page is bundled and how the unit tests run. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  build: {
    outDir: 'dist/page',
    target: 'es2022',
    chunkSizeWarningLimit: 4096,
    // Class names are compared as texts and stand in saves, so they must survive minifying.
    rolldownOptions: {
      input: { game: 'index.html', kit: 'kit.html' },
      output: { keepNames: true },
    },
  },
  test: {
    include: ['{src,server,world}/**/*.test.ts'],
    environment: 'node',
  },
});
