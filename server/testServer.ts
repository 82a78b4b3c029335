/** Starts a server for the tests of one file, and helps its players to win battles. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, vi } from 'vitest';
import { setRandom } from '../src/engine/base/random';
import { HOUR } from '../src/engine/time/units';
import { placeIds } from '../world/tables/places';
import { startServer } from './main';
import type { Player } from './Realm';
import { TestPlayer } from './testing';

export const TACTICS_REALM = 2;
/** Heroes that every player has. */
export const LEADER = 1;
export const FIRST = 17;
export const SECOND = 18;

const SECOND_IN_HOURS = 1 / 3600;

/** At noon, a test can add some hours without reaching midnight. */
const NOON = new Date(2030, 4, 6, 12);

/** Call this once at the top of a file. The clock stands still until a test changes it. */
export function testServer(now: Date | number = NOON) {
  let folder: string;
  let server: Awaited<ReturnType<typeof startServer>>;
  let phones = 13_700_000_000;

  const start = async () => {
    server = await startServer({ port: 0, folder });
  };

  beforeAll(async () => {
    folder = mkdtempSync(join(tmpdir(), 'players-'));
    await start();
    vi.useFakeTimers({ toFake: ['Date'], now });
  });
  afterEach(() => setRandom());
  afterAll(async () => {
    vi.useRealTimers();
    await server.close();
    rmSync(folder, { recursive: true });
  });

  return {
    newPlayer: (realm = 1) => TestPlayer.enter(server.address, String(phones++), realm),
    /** Reads or changes a player's data directly. */
    prepare: <T>(player: TestPlayer, change: (owner: Player) => T): T =>
      server.prepare(player.realm, player.uid, change),
    /** Restarts the server with its data, and returns the same players with their log-ins. */
    async restart(...players: readonly TestPlayer[]): Promise<TestPlayer[]> {
      await server.close();
      await start();
      return players.map(({ openId, realm, token, uid }) =>
        Object.assign(new TestPlayer(server.address, openId, realm), { token, uid }),
      );
    },
  };
}

export function later(hours: number): void {
  vi.setSystemTime(Date.now() + hours * HOUR);
}

/** 0 for a success, otherwise the text that the player reads. */
export async function answer(reply: ReturnType<TestPlayer['send']>): Promise<unknown> {
  const { state, data } = await reply;
  return state ? data : 0;
}

export const record = async (player: TestPlayer) => (await player.ask('game/playinfo')).data.playinfo;
export const hero = async (player: TestPlayer, id: number) =>
  (await player.ask('game/downloadactors')).data.find(({ actorID }) => actorID === id)!;

interface Fight {
  battleType: number;
  mapID?: number;
  eventID?: number;
  troopID?: number;
  farmType?: number;
  rankNum?: number;
  pvpConsumeType?: number;
  treeID?: number;
  isAuto?: boolean;
  team?: number[];
}

export const battleAsked = ({ team = [LEADER], ...asked }: Fight) => {
  const [first = 0, second = 0] = team;
  return {
    mapID: placeIds.orchard,
    troopID: 0,
    eventID: 0,
    actorIDs: team,
    enemyLevel: 0,
    heroformationtype: 3,
    heroformation: [
      [first, 0, second],
      [0, 0, 0],
      [0, 0, 0],
    ],
    isAuto: false,
    ...(asked.rankNum && { pvpConsumeType: 1 }),
    ...asked,
  };
};

/** Starts a battle and reports a victory. */
export async function win(player: TestPlayer, fight: Fight) {
  const { team = [LEADER] } = fight;
  const opened = await player.ask('game/getenemytroopid', battleAsked(fight));
  const actors = team.map((actorID) => ({ actorID, lv: 1, exp: 0, hp: 9, mhp: 10, mp: 9, mmp: 10 }));
  const end = { actors, isVictory: true, isZhanqi: false, enemyLevel: 1, isManZuRuQin: '', tiantiType: 1 };
  later(SECOND_IN_HOURS * 2);
  return { opened: opened.data, ...(await player.ask('game/battleendrewards', end)) };
}
