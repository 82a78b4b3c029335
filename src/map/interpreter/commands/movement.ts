/** Commands for transfers, vehicles, routes and followers, and for what the map shows. */
import { loadTileset } from '../../../app/resources/addresses';
import { loader } from '../../../engine/loader/loader';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { type Commands, designated, inBattle, isMessageBusy, yieldAfter } from './command';

const BY_VARIABLE = 1;

const map = () => ObjectManager.$gameMap;
const player = () => ObjectManager.$gamePlayer;

/** Tilesets that a story has asked for: true when their sheets have come, or have failed to load. */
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
  command201: (run, [byVariable, mapId, x, y, direction, fadeType]) => {
    if (inBattle() || isMessageBusy()) return false;
    const [toMap, toX, toY] = designated(byVariable, mapId, x, y) as [number, number, number];
    player().reserveTransfer(toMap, toX, toY, direction, fadeType);
    return yieldAfter(run, 'transfer');
  },
  command202: (_, [vehicleId, byVariable, mapId, x, y]) => {
    const [toMap, toX, toY] = designated(byVariable, mapId, x, y) as [number, number, number];
    map().vehicle(vehicleId)?.setLocation(toMap, toX, toY);
  },
  command203: (run, [who, how, x, y, direction]) => {
    const character = run.character(who);
    if (!character) return;
    if (how === 0 || how === BY_VARIABLE) {
      const [toX, toY] = designated(how, x, y) as [number, number];
      character.locate(toX, toY);
    } else {
      const other = run.character(x);
      if (other) character.swap(other);
    }
    if (direction > 0) character.setDirection(direction);
  },
  command204: (run, [direction, distance, speed]) => {
    if (inBattle()) return;
    if (map().isScrolling()) {
      run.setWaitMode('scroll');
      return false;
    }
    map().startScroll(direction, distance, speed);
  },
  command205: (run, [who, route]) => {
    map().refreshIfNeeded();
    run._character = run.character(who);
    run._character?.forceMoveRoute(route);
    if (run._character && route.wait) run.setWaitMode('route');
  },
  command206: () => {
    player().getOnOffVehicle();
  },
  command211: (_, [visible]) => player().setTransparent(visible === 0),
  command212: (run, [who, animationId, waits]) => {
    run._character = run.character(who);
    run._character?.requestAnimation(animationId);
    if (run._character && waits) run.setWaitMode('animation');
  },
  command213: (run, [who, balloonId, waits]) => {
    run._character = run.character(who);
    run._character?.requestBalloon(balloonId);
    if (run._character && waits) run.setWaitMode('balloon');
  },
  command214: (run) => {
    if (run.isOnCurrentMap() && run.eventId()) map().eraseEvent(run.eventId());
  },
  command216: (_, [hidden]) => {
    if (hidden) player().hideFollowers();
    else player().showFollowers();
    player().refresh();
  },
  command217: (run) => {
    if (inBattle()) return;
    player().gatherFollowers();
    run.setWaitMode('gather');
  },

  // -------------------------------------------------------------- what the map shows
  command281: (_, [hidden]) => {
    if (hidden) map().disableNameDisplay();
    else map().enableNameDisplay();
  },
  command282: (_, [tilesetId]) => {
    if (!hasPictures(tilesetId)) return false;
    map().changeTileset(tilesetId);
  },
  command283: (_, [ground, walls]) => map().changeBattleback(ground, walls),
  command284: (_, [name, loopX, loopY, sx, sy]) => map().changeParallax(name, loopX, loopY, sx, sy),
  command285: (_, [variableId, what, byVariable, placeX, placeY]) => {
    const [x, y] = designated(byVariable, placeX, placeY) as [number, number];
    const layer = what - 2;
    const asksTile = layer >= 0 && layer <= 3;
    const value = asksTile
      ? map().tileId(x, y, layer)
      : what === 0
        ? map().terrainTag(x, y)
        : what === 1
          ? map().eventIdXy(x, y)
          : map().regionId(x, y);
    services.DataController.setVariablesValue(variableId, value);
  },
};
