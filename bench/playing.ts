/** The whole game as players have it: the built page, and a server of its own behind it. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { startServer } from '../server/main';
import { newPiece } from '../server/player/goods/gear';
import { arrives, begins, getsWholeMenu, readsTheNews } from '../tests/newPlayer';
import { Player } from '../tests/Player';
import { openEveryScreen } from './everyScreen';
import { type Measure, measured } from './Measure';

const SIZE = { width: 1280, height: 720 };
/** Few pixels: no measure is about a graphics card that a machine for tests does not have. */
const SHARPNESS = 0.25;
const FAST = { speed: 4, framesPerSecond: 30 };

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
  prepare(1, uid, (owner) => void newPiece(owner, 'weapon', 1));
  await player.close();
  return memory;
}

/** Milliseconds at a player's own pace, with nothing kept from an earlier visit but who he is. */
async function waitsOf(address: string, memory: Memory): Promise<{ start: number; map: number }> {
  const visits: { start: number; map: number }[] = [];
  for (let visit = 0; visit < VISITS; visit++) {
    const player = await Player.open(address, SIZE, SHARPNESS, { memory });
    await player.sees('点击任意区域开始');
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
    await player.page.evaluate(openEveryScreen, rounds);
    return held(player);
  };
  const few = await after(2);
  const many = await after(8);
  await player.close();
  return many - few;
}
