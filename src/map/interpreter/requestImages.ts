/** Preloads the pictures that a list of commands will show. */
import {
  requestAnimation,
  requestBattleback1,
  requestCharacter,
  requestEnemy,
  requestFace,
  requestParallax,
  requestPicture,
  requestSvActor,
  requestSvEnemy,
  requestTileset,
} from '../../app/resources/preload';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventCommand, MoveRoute } from '../../state/rows';
import { inBattle } from './commands/command';

const CALL = 117;
const CHANGE_IMAGE = 41;

// biome-ignore lint/suspicious/noExplicitAny: each code has parameters of its own
type Request = (parameters: any[]) => void;

const animation: Request = ([, id]) => {
  const row = GameDataManager.$dataAnimations?.[id];
  requestAnimation(row?.animation1Name);
  requestAnimation(row?.animation2Name);
};

const REQUESTS: Readonly<Record<number, Request>> = {
  101: ([face]) => requestFace(face),
  129: ([heroId, leaves]) => {
    if (!leaves) requestCharacter(DataController.getActor(heroId)?.characterName());
  },
  205: ([, route]) => {
    for (const { code, parameters } of (route as MoveRoute).list)
      if (code === CHANGE_IMAGE) requestCharacter(parameters?.[0]);
  },
  212: animation,
  216: ([hidden]) => {
    if (!hidden)
      ObjectManager.$gamePlayer.followers().forEach((follower) => requestCharacter(follower.characterName()));
  },
  231: ([, name]) => requestPicture(name),
  282: ([id]) => {
    for (const name of GameDataManager.$dataTilesets[id]?.tilesetNames ?? []) requestTileset(name);
  },
  283: ([ground]) => {
    if (inBattle()) requestBattleback1(ground);
  },
  284: ([name]) => {
    if (!inBattle()) requestParallax(name);
  },
  322: ([, character, , face, , battler]) => {
    requestCharacter(character);
    requestFace(face);
    requestSvActor(battler);
  },
  323: ([vehicleId, name]) => {
    if (ObjectManager.$gameMap.vehicle(vehicleId)) requestCharacter(name);
  },
  336: ([, id]) => {
    const request = GameDataManager.isSideView() ? requestSvEnemy : requestEnemy;
    request(GameDataManager.$dataEnemies[id]?.battlerName);
  },
  337: animation,
};

/** Goes through a list and, once each, through the common events that it calls. */
export function requestImages(list: readonly EventCommand[], called: number[] = []): void {
  for (const { code, parameters } of list) {
    REQUESTS[code]?.(parameters);
    const [id] = parameters;
    if (code !== CALL || called.includes(id)) continue;
    called.push(id);
    requestImages(GameDataManager.$dataCommonEvents?.[id]?.list ?? [], called);
  }
}
