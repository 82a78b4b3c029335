/** The whole game as players have it: the built page, and a server of its own behind it. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startServer } from '../server/main';
import { newPiece } from '../server/player/goods/gear';
import { opensAll } from '../server/player/openings';
import { listPages } from '../src/kit/listPages';
import { arrives, begins, comesIn, getsWholeMenu, readsTheNews } from '../tests/player/newPlayer';
import { Player } from '../tests/player/Player';
import { openEveryScreen } from './everyScreen';
import { type Figure, type Measure, measured, median } from './Measure';

const SIZE = { width: 1280, height: 720 };
/** Few pixels: no measure is about a graphics card that a machine for tests does not have. */
const SHARPNESS = 0.25;
const FAST = { speed: 4, framesPerSecond: 200 };

/** Of three visits: the first one also makes the machine read everything from its disk. */
const VISITS = 3;

type Memory = Record<string, string>;

/** Somebody past the beginning who has a bit of everything, and what his browser remembers of him. */
async function makePlayer({ address, prepare }: Awaited<ReturnType<typeof startServer>>): Promise<Memory> {
  const visit = () => Player.open(address, SIZE, SHARPNESS, { pace: FAST });
  const player = await begins({ visit }, '13900000000');
  await getsWholeMenu(player);
  const { uid, memory } = await player.page.evaluate(() => ({
    uid: window.GameDataManager.$playerInfo.uid,
    memory: { ...localStorage } as Memory,
  }));
  prepare(1, uid, (owner) => {
    newPiece(owner, 'weapon', 1);
    opensAll(owner);
  });
  await player.close();
  return memory;
}

/**
 * Milliseconds at a player's own pace, with nothing kept from an earlier visit but who he is: until the start screen comes,
 * and from the button that enters the game until he stands on his map.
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

/** Megabytes that the page's program holds. */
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
    // The logo stands for 2.5 seconds of it.
    { name: 'from the address to the start screen', unit: 'ms', limit: 4500, run: async () => (await waited()).start },
    { name: 'from the log-in to the map', unit: 'ms', limit: 3000, run: async () => (await waited()).map },
    // Most of it is code that the browser still compiles.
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
