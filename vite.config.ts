/** How the page is bundled and how the unit tests run. */
import { existsSync, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join, normalize } from 'node:path';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';

/** While developing, the generated pictures and sounds lie beside the page's own files. */
const generatedFiles: Plugin = {
  name: 'generated-files',
  configureServer(server) {
    server.middlewares.use(async (request, response, next) => {
      const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://page').pathname));
      const file = join(server.config.root, 'generated', path);
      if (!existsSync(file) || !statSync(file).isFile()) return next();
      response.end(await readFile(file));
    });
  },
};

/** Where `npm run dev` has the game server. */
const gameServer = { target: `http://localhost:${process.env['PORT'] ?? 8080}` };

export default defineConfig({
  plugins: [generatedFiles],
  server: {
    proxy: {
      '/account/': gameServer,
      '^/server\\d+/': gameServer,
      '/socket.io/': { ...gameServer, ws: true },
      // Pictures that nobody has listed: the server paints them when they are asked for.
      '^/(GameResource|GlobalRes|image|img|res|spine)/': gameServer,
    },
  },
  build: {
    outDir: 'dist/page',
    target: 'es2022',
    chunkSizeWarningLimit: 4096,
    // Class names are compared as texts and stand in saves, so they must survive minifying.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    include: ['{src,server,world,trials}/**/*.test.ts'],
    // Some start a server of their own, on whatever machine there is.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    environment: 'node',
  },
});
