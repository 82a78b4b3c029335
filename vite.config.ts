/** How the page is bundled and how the unit tests run. */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Plugin } from 'vite';
import { defineConfig } from 'vitest/config';
import type * as Files from './server/files';
import type * as Meanwhile from './world/art/meanwhile';

/** Addresses of what is painted and composed from code. */
const PAINTED = /^\/((font|GameResource|GlobalRes|image|img|kit|res|spine|test00|theme)\/|(fileconfig|version)\.json)/;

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

/**
 * Loading the client or the server takes longer than most tests. These files share one that is loaded already; all others
 * get their own, since they replace too much of it or need little.
 */
const SHARE_A_CLIENT = [
  'src/{battle,party,state,things}/**/*.test.ts',
  'src/map/{missions,training,view}/**/*.test.ts',
  'src/tactics/!(scene)/**/*.test.ts',
  'src/screens/{details,farms,formation,grail,hero,manor,pass,preparation,refine,rewards,shops,trees}/**/*.test.ts',
  'src/screens/{activity/pages,activity/sevenDays,menu/guide,menu/hud,menu/rankings}/**/*.test.ts',
];
const SHARE_A_SERVER = ['{server,world}/**/*.test.ts'];

export default defineConfig({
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
    target: 'es2022',
    chunkSizeWarningLimit: 4096,
    // Class names are compared as texts and stand in saves, so they must survive minifying.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    // Some start a server of their own, on whatever machine there is.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    environment: 'node',
    projects: [
      {
        extends: true,
        test: { name: 'client', include: SHARE_A_CLIENT, isolate: false, setupFiles: 'src/testing.ts' },
      },
      { extends: true, test: { name: 'server', include: SHARE_A_SERVER, isolate: false } },
      {
        extends: true,
        test: {
          name: 'alone',
          include: ['{src,server,world,trials}/**/*.test.ts'],
          exclude: [...SHARE_A_CLIENT, ...SHARE_A_SERVER],
        },
      },
    ],
  },
});
