/** Measures the game as players have it: the built page with a server behind it. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startServer } from '../server/main';
import { newPiece } from '../server/player/goods/gear';
import { openAll } from '../server/player/openings';
import { listPages } from '../src/kit/listPages';
import { arrives, comesIn, getsWholeMenu, newPlayer, readsTheNews } from '../tests/player/newPlayer';
import { Player } from '../tests/player/Player';
import { openEveryScreen } from './everyScreen';
import { type Figure, type Measure, measured, median } from './Measure';

const SIZE = { width: 1280, height: 720 };
/** Pages are drawn small. Machines for tests have no graphics card, and large pictures would only measure that. */
const SHARPNESS = 0.25;
const FAST = { speed: 4, framesPerSecond: 200 };

/**
 * Number of visits, of which the middle one counts. The first one is slow, because the machine still reads the files.
 */
const VISITS = 3;

type Memory = Record<string, string>;

/** Makes a player who has every button of the menu, and returns what his browser keeps. */
async function makePlayer({ address, prepare }: Awaited<ReturnType<typeof startServer>>): Promise<Memory> {
  const visit = () => Player.open(address, SIZE, SHARPNESS, { pace: FAST });
  const player = await newPlayer({ visit }, '13900000000');
  await getsWholeMenu(player);
  const { uid, memory } = await player.page.evaluate(() => ({
    uid: window.GameDataManager.$playerInfo.uid,
    memory: { ...localStorage } as Memory,
  }));
  prepare(1, uid, (owner) => {
    newPiece(owner, 'weapon', 1);
    openAll(owner);
  });
  await player.close();
  return memory;
}

/**
 * Milliseconds until the start screen is shown, and from the log-in until the player stands on his map. The browser has
 * kept nothing from earlier visits except the log-in.
 */
async function waitsOf(address: string, memory: Memory): Promise<{ start: number; map: number }> {
  const visits: { start: number; map: number }[] = [];
  for (let visit = 0; visit < VISITS; visit++) {
    const player = await Player.open(address, SIZE, SHARPNESS, { memory });
    await player.sees({ kind: 'StartLayer' });
    const start = await player.page.evaluate(() => performance.now());
    await readsTheNews(player);
    const before = performance.now();
    await arrives(player);
    visits.push({ start, map: performance.now() - before });
    await player.close();
  }
  return { start: median(visits.map(({ start }) => start)), map: median(visits.map(({ map }) => map)) };
}

/** Megabytes of memory that the page uses. */
async function held({ context, page }: Player): Promise<number> {
  const session = await context.newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize / 2 ** 20;
}

async function memoryOfScreens(address: string, memory: Memory): Promise<number> {
  const player = await Player.open(address, SIZE, SHARPNESS, { pace: FAST, memory });
  await comesIn(player);
  const after = async (rounds: number) => {
    await player.page.evaluate(`(${openEveryScreen})((${listPages})(), ${rounds})`);
    return held(player);
  };
  const few = await after(2);
  const many = await after(8);
  for (const error of player.errors) console.error(error);
  await player.close();
  return many - few;
}

export async function measurePlaying(wanted: string): Promise<Figure[]> {
  const folder = mkdtempSync(join(tmpdir(), 'playing-'));
  const server = await startServer({ port: 0, folder });
  let memory: Promise<Memory> | undefined;
  const remembered = () => (memory ??= makePlayer(server));
  let waits: ReturnType<typeof waitsOf> | undefined;
  const waited = async () => (waits ??= waitsOf(server.address, await remembered()));
  const measures: readonly Measure[] = [
    // The logo alone is shown for 2.5 seconds.
    { name: 'from the address to the start screen', unit: 'ms', limit: 4500, run: async () => (await waited()).start },
    { name: 'from the log-in to the map', unit: 'ms', limit: 2000, run: async () => (await waited()).map },
    // Most of this memory holds code that the browser is still compiling.
    {
      name: 'memory that ten rounds through every screen leave over two',
      unit: 'MB',
      limit: 5,
      run: async () => memoryOfScreens(server.address, await remembered()),
    },
  ];
  try {
    return await measured(measures, wanted);
  } finally {
    await Player.closeAll();
    await server.close();
    rmSync(folder, { recursive: true });
  }
}
