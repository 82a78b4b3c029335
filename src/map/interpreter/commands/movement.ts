/** Commands for transfers, vehicles, routes and followers, and for what is visible on the map. */
import { loadTileset } from '../../../app/resources/addresses';
import { loader } from '../../../engine/loader/loader';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { type Commands, designated, inBattle, isMessageBusy, yieldAfter } from './command';

const BY_VARIABLE = 1;

/** Tilesets that stories have requested: true when their pictures have been loaded or have failed to load. */
const tilesets = new Map<number, boolean>();

function hasPictures(tilesetId: number): boolean {
  if (!tilesets.has(tilesetId)) {
    const names = GameDataManager.$dataTilesets[tilesetId]?.tilesetNames ?? [];
    tilesets.set(tilesetId, false);
    loader.load(names.filter(Boolean).map(loadTileset), () => tilesets.set(tilesetId, true));
  }
  return tilesets.get(tilesetId)!;
}

export const movementCommands: Commands = {
  command201: (interpreter, [byVariable, mapId, x, y, direction, fadeType]) => {
    if (inBattle() || isMessageBusy()) return false;
    const [toMap, toX, toY] = designated(byVariable, mapId, x, y) as [number, number, number];
    ObjectManager.$gamePlayer.reserveTransfer(toMap, toX, toY, direction, fadeType);
    return yieldAfter(interpreter, 'transfer');
  },
  command202: (_, [vehicleId, byVariable, mapId, x, y]) => {
    const [toMap, toX, toY] = designated(byVariable, mapId, x, y) as [number, number, number];
    ObjectManager.$gameMap.vehicle(vehicleId)?.setLocation(toMap, toX, toY);
  },
  command203: (interpreter, [characterId, kind, x, y, direction]) => {
    const character = interpreter.character(characterId);
    if (!character) return;
    if (kind === 0 || kind === BY_VARIABLE) {
      const [toX, toY] = designated(kind, x, y) as [number, number];
      character.locate(toX, toY);
    } else {
      const other = interpreter.character(x);
      if (other) character.swap(other);
    }
    if (direction > 0) character.setDirection(direction);
  },
  command204: (interpreter, [direction, distance, speed]) => {
    if (inBattle()) return;
    if (ObjectManager.$gameMap.isScrolling()) {
      interpreter.setWaitMode('scroll');
      return false;
    }
    ObjectManager.$gameMap.startScroll(direction, distance, speed);
  },
  command205: (interpreter, [characterId, route]) => {
    ObjectManager.$gameMap.refreshIfNeeded();
    interpreter._character = interpreter.character(characterId);
    interpreter._character?.forceMoveRoute(route);
    if (interpreter._character && route.wait) interpreter.setWaitMode('route');
  },
  command206: () => {
    ObjectManager.$gamePlayer.getOnOffVehicle();
  },
  command211: (_, [visible]) => ObjectManager.$gamePlayer.setTransparent(visible === 0),
  command212: (interpreter, [characterId, animationId, waits]) => {
    interpreter._character = interpreter.character(characterId);
    interpreter._character?.requestAnimation(animationId);
    if (interpreter._character && waits) interpreter.setWaitMode('animation');
  },
  command213: (interpreter, [characterId, balloonId, waits]) => {
    interpreter._character = interpreter.character(characterId);
    interpreter._character?.requestBalloon(balloonId);
    if (interpreter._character && waits) interpreter.setWaitMode('balloon');
  },
  command214: (interpreter) => {
    if (interpreter.isOnCurrentMap() && interpreter.eventId()) ObjectManager.$gameMap.eraseEvent(interpreter.eventId());
  },
  command216: (_, [isHidden]) => {
    const player = ObjectManager.$gamePlayer;
    if (isHidden) player.hideFollowers();
    else player.showFollowers();
    player.refresh();
  },
  command217: (interpreter) => {
    if (inBattle()) return;
    ObjectManager.$gamePlayer.gatherFollowers();
    interpreter.setWaitMode('gather');
  },

  // -------------------------------------------------------------- what the map shows
  command281: (_, [isHidden]) => {
    if (isHidden) ObjectManager.$gameMap.disableNameDisplay();
    else ObjectManager.$gameMap.enableNameDisplay();
  },
  command282: (_, [tilesetId]) => {
    if (!hasPictures(tilesetId)) return false;
    ObjectManager.$gameMap.changeTileset(tilesetId);
  },
  command283: (_, [ground, walls]) => ObjectManager.$gameMap.changeBattleback(ground, walls),
  command284: (_, [name, loopX, loopY, sx, sy]) => ObjectManager.$gameMap.changeParallax(name, loopX, loopY, sx, sy),
  command285: (_, [variableId, property, byVariable, placeX, placeY]) => {
    const map = ObjectManager.$gameMap;
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const layer = property - 2;
    const asksTile = layer >= 0 && layer <= 3;
    const value = asksTile
      ? map.tileId(x, y, layer)
      : property === 0
        ? map.terrainTag(x, y)
        : property === 1
          ? map.eventIdXy(x, y)
          : map.regionId(x, y);
    DataController.setVariablesValue(variableId, value);
  },
};
