/**
 * A server for the journeys of one file, with players of its own, and the pages on which they play.
 *
 * To write a journey: `tests/NAME.journey.ts`, one `gameServer()` at its top, one `it` for what a player does.
 * `comesWith(server, (owner) => ...)` brings a player who has the beginning behind him and owns what you give him;
 * `begins` is only for journeys about the beginning itself. Several files run at the same time and the machine may
 * be busy: wait for what must come (`sees`, `until`), never for a time. Everything moves several times as fast as for
 * a real player, unless the journey measures time: `gameServer({ speed: 1 })`.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';
import { startServer } from '../../server/main';
import type { services } from '../../src/services';
import type { GameDataManager } from '../../src/state/GameDataManager';
import type { Pace } from './inPage';
import { Player } from './Player';

declare global {
  interface Window {
    services: typeof services;
    GameDataManager: typeof GameDataManager;
  }
}

/** Sharpness of the pictures that are kept: enough to tell what happens in them. */
const SHARPNESS = 0.5;
const PACE: Pace = { speed: 4, framesPerSecond: 16 };

type Running = Awaited<ReturnType<typeof startServer>>;

export type GameServer = ReturnType<typeof gameServer>;

/**
 * Starts the server. To be called once at the top of a file. After each journey its pages close; none may have an
 * error.
 */
export function gameServer({ hasCard = false, ...pace }: Partial<Pace> & { hasCard?: boolean } = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'journey-'));
  const players: Player[] = [];
  let running: Running;
  const start = async (port: number) => {
    running = await startServer({ port, folder });
  };
  const stop = () => running.close();

  beforeAll(() => start(0));
  afterEach(async ({ task }) => {
    const errors = players.flatMap((player) => player.errors);
    for (const [index, player] of players.splice(0).entries()) {
      const isWanted = task.result?.state === 'fail' && !player.page.isClosed();
      if (isWanted) console.error(`See ${await player.keeps(`failed-${task.id}-${index}`)}`);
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
    async visit(
      size?: { width: number; height: number },
      memory?: Readonly<Record<string, string>>,
      withCard = hasCard,
    ): Promise<Player> {
      const player = await Player.open(running.address, size, SHARPNESS, {
        hasCard: withCard,
        pace: { ...PACE, ...pace },
        memory,
      });
      players.push(player);
      return player;
    },
    /** Gives a player things that he would have later in the game. He has to sign in again afterwards. */
    async prepare(player: Player, change: Parameters<Running['prepare']>[2], realm = 1): Promise<void> {
      running.prepare(realm, await player.page.evaluate(() => window.GameDataManager.$playerInfo.uid), change);
    },
    /** The running server itself. */
    get running(): Running {
      return running;
    },
    stop,
    /** Starts the server again, at the same address and with the same players. */
    restart: () => start(Number(new URL(running.address).port)),
  };
}
