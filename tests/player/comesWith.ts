/**
 * Makes players who have the beginning behind them. In each run one of them plays it, and all others share his save.
 */
import { existsSync, mkdirSync, readFileSync, renameSync, rmdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { inject } from 'vitest';
import { openAll } from '../../server/player/openings';
import type { Player as Owner } from '../../server/Realm';
import { saves } from '../../server/routes/download';
import { TestPlayer } from '../../server/testing';
import type { SaveContents } from '../../src/state/rows';
import { realmGroups, realms } from '../../world/offers/realms';
import type { GameServer } from './gameServer';
import { comesIn, getsWholeMenu, newPlayer } from './newPlayer';
import type { Player } from './Player';

/** Ids of the realm of maps and of the realm of wars. */
export const realmIds = { map: 1, tactics: 2 } as const;

/** Next free phone number. These are far from the numbers that journeys choose themselves. */
let phones = 13_900_010_000;
const newPhone = () => String(phones++);

/** Plays the beginning of a realm, and then gets every button of the menu, as the story gives them later. */
async function playTheBeginning(server: GameServer, realm: number): Promise<SaveContents> {
  const { name, mode } = realms.find(({ id }) => id === realm)!;
  const group = realmGroups.find((candidate) => candidate.mode === mode)!;
  // Other journeys may be waiting for this save, so it is played without a pretended graphics card.
  const quickly = { visit: () => server.visit(undefined, undefined, false) };
  const player = await newPlayer(quickly, newPhone(), name, group.name);
  await getsWholeMenu(player);
  const kept: SaveContents[] = [];
  await server.prepare(player, (owner) => void kept.push(structuredClone(saves(owner).kept[0]!)), realm);
  await player.close();
  return kept[0]!;
}

/** The save after the beginning. The first journey that needs it makes it; journeys in other processes wait for it. */
async function saveAfterTheBeginning(server: GameServer, realm: number): Promise<SaveContents> {
  const file = join(inject('sharedFolder'), `realm${realm}.json`);
  const lock = `${file}.lock`;
  while (!existsSync(file)) {
    try {
      mkdirSync(lock);
    } catch {
      await wait(200);
      continue;
    }
    try {
      const save = await playTheBeginning(server, realm);
      writeFileSync(`${file}.new`, JSON.stringify(save));
      renameSync(`${file}.new`, file);
    } finally {
      rmdirSync(lock);
    }
  }
  return JSON.parse(readFileSync(file, 'utf8'));
}

/**
 * Brings a new player past the beginning into the town, with every button of the menu and with what `change` gives him:
 *
 *     const player = await comesWith(server, (owner) => {
 *       purse(owner).yuanbao = 500;
 *     });
 */
export async function comesWith(
  server: GameServer,
  change: (owner: Owner) => void = () => {},
  realm: number = realmIds.map,
): Promise<Player> {
  const save = await saveAfterTheBeginning(server, realm);
  const { address, prepare } = server.running;
  const { openId, uid } = await TestPlayer.enter(address, newPhone(), realm);
  prepare(realm, uid, (owner) => {
    saves(owner).kept = [save];
    openAll(owner);
    change(owner);
  });
  const agreed = { privacy: '1', allowYinSi: '1', lastRequestTime: String(Date.now()) };
  const player = await server.visit(undefined, { ...agreed, kelmoopenid: openId, serverId: String(realm) });
  await comesIn(player);
  return player;
}
