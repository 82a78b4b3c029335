/** A server for the journeys of one file, with players of its own, and the pages on which they play. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';
import { startServer } from '../server/main';
import type { services } from '../src/services';
import type { GameDataManager } from '../src/state/GameDataManager';
import { Player } from './Player';

declare global {
  interface Window {
    services: typeof services;
    GameDataManager: typeof GameDataManager;
  }
}

/** Enough to tell what happens in a picture, and several times as fast to draw. */
const SHARPNESS = 0.5;

/** To be called once at the top of a file. After each journey its pages close, and none may have reported an error. */
export function gameServer() {
  const folder = mkdtempSync(join(tmpdir(), 'journey-'));
  const players: Player[] = [];
  let running: Awaited<ReturnType<typeof startServer>>;
  const start = async (port: number) => {
    running = await startServer({ port, folder });
  };
  const stop = () => running.close();

  beforeAll(() => start(0));
  afterEach(async ({ task }) => {
    const errors = players.flatMap((player) => player.errors);
    for (const [index, player] of players.splice(0).entries()) {
      if (task.result?.state === 'fail') console.error(`See ${await player.keeps(`failed-${task.id}-${index}`)}`);
      await player.close();
    }
    expect(errors).toEqual([]);
  });
  afterAll(async () => {
    await Player.closeAll();
    await stop();
    rmSync(folder, { recursive: true });
  });

  return {
    async visit(size?: { width: number; height: number }): Promise<Player> {
      const player = await Player.open(running.address, size, SHARPNESS);
      players.push(player);
      return player;
    },
    /** Gives a player what he would have later in the game. He has to sign in afterwards. */
    async prepare(player: Player, change: Parameters<typeof running.prepare>[2], realm = 1): Promise<void> {
      running.prepare(realm, await player.page.evaluate(() => window.GameDataManager.$playerInfo.uid), change);
    },
    stop,
    /** At the same address, with the same players. */
    restart: () => start(Number(new URL(running.address).port)),
  };
}
