/** Measures a step of a large map full of walking people, and the search for a way across it. */
import { SceneManager } from '../src/app/scene/SceneManager';
import '../src/battle/BattleManager';
import { Game_Player } from '../src/map/characters/player/Game_Player';
import { emptyPage } from '../src/map/online/MapEvent';
import '../src/map/online/MMOEventManager';
import '../src/map/openToScripts';
import { AStarPathFinding } from '../src/map/ways/AStarPathFinding';
import { Game_Map } from '../src/map/world/Game_Map';
import '../src/party/enemies/Game_Troop';
import '../src/party/heroes/Game_Actors';
import '../src/party/player/Game_Party';
import { Game_Farms } from '../src/screens/farms/Game_Farms';
import { services } from '../src/services';
import '../src/state/DataController';
import { HOUR } from '../src/engine/time/units';
import { setSystemTime } from '../src/state/functions/clock';
import { GameDataManager } from '../src/state/GameDataManager';
import { ObjectManager } from '../src/state/ObjectManager';
import type { EventRecord, MapRecord } from '../src/state/rows';
import { tablesOf } from '../world/index';
import { timed } from './Measure';

const SIZE = 100;
const PEOPLE = 200;
const [GROUND, WALL] = [1, 2];

/** Pillars stand all over the map. */
const isWall = (x: number, y: number) => x % 4 === 1 && y % 4 === 1;

/** Most people only walk about. Every tenth also runs a script. */
function person(id: number): EventRecord {
  const page = { ...emptyPage(), priorityType: 1 as const, moveType: 1 as const, moveFrequency: 5 as const };
  if (id % 10 === 0) {
    const count = { code: 122, indent: 0, parameters: [id, id, 1, 0, 1] };
    const wait = { code: 230, indent: 0, parameters: [1] };
    Object.assign(page, { trigger: 4, list: [count, wait, { code: 0, indent: 0, parameters: [] }] });
  }
  return { id, name: `EV${id}`, note: '', x: (id * 37) % SIZE, y: (id * 53) % SIZE, pages: [page] };
}

function openMap(more: readonly EventRecord[] = []): void {
  const cells = Array.from({ length: SIZE * SIZE }, (_, cell) => {
    return isWall(cell % SIZE, Math.floor(cell / SIZE)) ? WALL : GROUND;
  });
  Object.assign(GameDataManager, structuredClone(tablesOf('map')), { $playerInfo: {}, $hideEvent: [] });
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.$dataTilesets[1] = { id: 1, mode: 0, tilesetNames: [], flags: [0x10, 0, 0x0f] };
  GameDataManager.$dataMap = {
    width: SIZE,
    height: SIZE,
    scrollType: 0,
    tilesetId: 1,
    data: cells,
    events: [null, ...Array.from({ length: PEOPLE }, (_, index) => person(index + 1)), ...more],
    encounterList: [],
    encounterStep: 30,
  } as unknown as MapRecord;
  GameDataManager.initData();
  ObjectManager.$gameActors = new services.Game_Actors();
  ObjectManager.$gameParty = new services.Game_Party();
  ObjectManager.$gameTroop = new services.Game_Troop();
  ObjectManager.$gameMap = new Game_Map();
  ObjectManager.$gamePlayer = new Game_Player();
  ObjectManager.$gamePlayer.reserveTransfer(1, SIZE / 2, SIZE / 2);
  ObjectManager.$gamePlayer.performTransfer();
  SceneManager.isCurrentSceneActive = () => true;
}

export function costOfMapStep(): number {
  openMap();
  const step = () => {
    ObjectManager.$gameMap.update(true);
    ObjectManager.$gamePlayer.update();
  };
  return timed(step, 1000);
}

const FIELDS = 40;
const TREES = 10;
const STEPS_OF_A_SECOND = 60;

/** A field or a tree. It stands where nobody walks, and moves in the wind. */
function plot(index: number): EventRecord {
  const image = {
    tileId: 0,
    characterName: index < FIELDS ? '$bed-1' : '$plot-3',
    characterIndex: 0,
    direction: 2,
    pattern: 1,
  };
  const page = {
    ...emptyPage(),
    image: image as EventRecord['pages'][number]['image'],
    directionFix: true,
    stepAnime: true,
  };
  return { id: PEOPLE + 1 + index, name: '农田', note: '', x: index * 2, y: 0, pages: [page] };
}

/** Additional milliseconds for a step when there are fields and trees. Fields are checked once a second. */
export function costOfGrowth(): number {
  const costOf = (plots: readonly EventRecord[]) => {
    openMap(plots);
    const farms = new Game_Farms();
    GameDataManager.$gameFarms = farms;
    const held = plots
      .slice(0, FIELDS)
      .map(({ id }) => ({ mapid: 1, eventID: id, farmType: 1, actorsid: [], receivetime: HOUR, begintime: 0 }));
    farms.addFarms(held, 0);
    let now = 0;
    const second = () => {
      now += 1000;
      setSystemTime(now);
      for (let step = 0; step < STEPS_OF_A_SECOND; step++) {
        ObjectManager.$gameMap.update(true);
        ObjectManager.$gamePlayer.update();
        farms.update();
      }
    };
    return timed(second, 50) / STEPS_OF_A_SECOND;
  };
  return costOf(Array.from({ length: FIELDS + TREES }, (_, index) => plot(index))) - costOf([]);
}

/** Looks for a way from the middle to a corner. That is hard, since all tiles between them are equally good. */
export function costOfWay(): number {
  openMap();
  const ways = AStarPathFinding.getInstance();
  ways.setHasPath(true);
  return timed(() => {
    if (!ways.pathFinding(SIZE - 1, SIZE - 1).length) throw new Error('No way found');
  });
}
