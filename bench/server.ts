/** Measures a thousand requests that a hundred players send to the server at the same time. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { startServer } from '../server/main';
import { TestPlayer } from '../server/testing';
import { shopIds } from '../world/tables/features/shops';
import { placeIds } from '../world/tables/places';

const PLAYERS = 100;

const formation = [
  [1, 0, 17],
  [0, 18, 0],
  [0, 0, 0],
];
const team = [1, 17, 18].map((actorID) => ({ actorID, lv: 1, exp: 0, hp: 100, mhp: 100, mp: 10, mmp: 10 }));
const store = { '@': 'Game_Variables', _data: Array<number>(2100).fill(7) };
const place = { mapID: placeIds.orchard, mapX: 1, mapY: 1 };
const gamedata = { switches: store, variables: store, selfSwitches: { '@': 'Game_SelfSwitches', _data: {} }, ...place };
const shop = { eventID: 1, shopID: shopIds.apothecary, labelIndex: 0, shopLevel: -1 };
const battle = { mapID: placeIds.orchard, battleType: 0, actorIDs: [], troopID: 0, enemyLevel: 0, eventID: 0 };
const lineup = { heroformationtype: 3, heroformation: formation, isAuto: false };
/** The battle is lost, because a victory needs some time and the measurement would include that. */
const defeat = { isVictory: false, isZhanqi: false, enemyLevel: 3, isManZuRuQin: '', tiantiType: 1 };

/** Ten requests as a player sends them. Each must succeed. */
async function play(player: TestPlayer): Promise<void> {
  await player.ask('game/playinfo');
  await player.ask('game/downloadactors');
  await player.ask('game/downloaditems');
  await player.ask('game/getenemytroopid', { ...battle, ...lineup });
  await player.ask('game/battleendrewards', { actors: team, ...defeat });
  await player.ask('shop/getmapshopdata', shop);
  await player.ask('shop/buyitem', { id: 1, ...shop });
  await player.ask('game/upload', { gamedata, ...place });
  await player.ask('activity/getpvpenemydetail');
  await player.ask('farmland/getuserhomefarmland');
}

export async function costOfRequests(): Promise<number> {
  const folder = mkdtempSync(join(tmpdir(), 'players-'));
  const server = await startServer({ port: 0, folder });
  try {
    const phones = Array.from({ length: PLAYERS }, (_, index) => String(13_900_000_000 + index));
    const players = await Promise.all(phones.map((phone) => TestPlayer.enter(server.address, phone)));
    await Promise.all(players.map(play));
    const start = performance.now();
    await Promise.all(players.map(play));
    return performance.now() - start;
  } finally {
    await server.close();
    rmSync(folder, { recursive: true });
  }
}
