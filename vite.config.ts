/** How the page is bundled and how the unit tests run. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import type * as Files from './server/files';
import type * as Meanwhile from './world/art/meanwhile';

/** Addresses of what is painted and composed from code. */
const PAINTED =
  /^\/((font|GameResource|GlobalRes|image|img|kit|res|spine|test00|theme)\/|(fileconfig|sizes|version)\.json)/;

/** The test that bundles code by itself. */
const BUNDLES = 'world/art/sources.test.ts';

/** While developing, pictures and sounds follow the code. */
const paintedFiles: Plugin = {
  name: 'painted-files',
  configureServer(server) {
    // Their code is loaded by the server itself: the tests and the build, which read this file, do without it.
    const open = async () => {
      const { paintMeanwhile } = (await server.ssrLoadModule('/world/art/meanwhile.ts')) as typeof Meanwhile;
      const { servePainted } = (await server.ssrLoadModule('/server/files.ts')) as typeof Files;
      const painter = paintMeanwhile();
      server.httpServer?.once('close', () => painter.close());
      return (request: IncomingMessage, response: ServerResponse) => servePainted(request, response, painter);
    };
    let opened: ReturnType<typeof open> | undefined;
    server.httpServer?.once('listening', () => {
      opened = open();
    });
    server.middlewares.use((request, response, next) => {
      const serve = async () => PAINTED.test(request.url ?? '') && (await (await opened)?.(request, response));
      serve().then((isDone) => isDone || next(), next);
    });
  },
};

/** Where `npm run dev` has the game server. */
const gameServer = { target: `http://localhost:${process.env['PORT'] ?? 8080}` };

export default defineConfig({
  // While developing, too, a file that is missing is answered with 404 and not with the page.
  appType: 'mpa',
  plugins: [paintedFiles],
  server: {
    proxy: {
      '/account/': gameServer,
      '^/server\\d+/': gameServer,
      '/socket.io/': { ...gameServer, ws: true },
    },
  },
  build: {
    outDir: 'dist/page',
    // iPhones up to the 7 have no newer Safari.
    target: ['es2022', 'safari15'],
    chunkSizeWarningLimit: 4096,
    // Class names are compared as texts and stand in saves, so they must survive minifying. Everything is one file, since
    // on a phone network each further one would be asked for a third of a second later.
    rolldownOptions: { output: { keepNames: true, codeSplitting: false } },
  },
  test: {
    // They run beside the journeys, on whatever machine there is: this ends only what would go on for ever.
    testTimeout: 300_000,
    hookTimeout: 300_000,
    environment: 'node',
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,server,world,trials}/**/*.test.ts'],
          exclude: [BUNDLES],
          // Each file has a client of its own, but the code is compiled once for all: half of the time.
          pool: 'vmThreads',
        },
      },
      // The bundler knows a regular expression only from the program's own world.
      { extends: true, test: { name: 'bundles', include: [BUNDLES] } },
    ],
  },
});
