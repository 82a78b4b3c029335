/** Measures a frame in a full town, the time to enter a large map, and the memory that travelling leaves behind. */
import { SceneManager } from '../src/app/scene/SceneManager';
import type { DisplayNode } from '../src/engine/display/DisplayNode';
import { services } from '../src/services';
import { GameDataManager } from '../src/state/GameDataManager';
import { ObjectManager } from '../src/state/ObjectManager';
import type { MapRecord } from '../src/state/rows';
import { besideBare, nextFrame, STEP } from './frame';
import { heap } from './screens';
import { finishDrawing, pictureCount, stage } from './stage';

const TOWN = 7;
const FIELD = 3;
const LARGE = 9000;
const PEOPLE = 60;
const LARGE_SIZE = 100;
const WARM_UP = 50;

let arrived = 0;

/** The town with more of its people, who walk about near the player. */
function crowded(town: MapRecord): MapRecord {
  const people = town.events.filter((event) => event?.pages[0]?.image.characterName);
  const events = Array.from({ length: PEOPLE }, (_, index) => {
    const { pages, name } = people[index % people.length]!;
    const page = { ...pages[0], moveType: 1, moveFrequency: 5, through: true, trigger: 0, list: [] };
    return { id: index + 1, name, note: '', x: 15 + (index % 12), y: 18 + Math.floor(index / 12) * 2, pages: [page] };
  });
  return { ...town, events: [null, ...events] } as MapRecord;
}

/** A larger map, made of many copies of the town's ground. */
function enlarged(town: MapRecord): MapRecord {
  const data = Array.from({ length: LARGE_SIZE ** 2 * 6 }, (_, at) => {
    const [x, y] = [at % LARGE_SIZE, Math.floor(at / LARGE_SIZE) % LARGE_SIZE];
    const layer = Math.floor(at / LARGE_SIZE ** 2);
    return town.data[(layer * town.height + (y % town.height)) * town.width + (x % town.width)]!;
  });
  return { ...crowded(town), width: LARGE_SIZE, height: LARGE_SIZE, data };
}

/** Starts a new game in which maps are loaded at once. */
async function play(): Promise<void> {
  await import('../src/modules');
  const [{ tablesOf }, { maps }] = await Promise.all([import('../world/index'), import('../world/maps/index')]);
  Object.assign(GameDataManager, structuredClone(tablesOf('map')), { $playerInfo: { nickname: '子龙', vip_lv: 0 } });
  GameDataManager.isDatabaseLoaded();
  services.DataController.postProcessDatabase();
  services.DataController.createGameObjects();
  const town = maps.get(TOWN)!;
  const records = new Map([
    [TOWN, crowded(town)],
    [FIELD, maps.get(FIELD)!],
    [LARGE, enlarged(town)],
  ]);
  Object.assign(services.HttpManager, {
    upload: async () => ({ state: 0 }),
    downloadMapData: (id: number, _type: string, answer: (reply: object) => void) => {
      arrived = performance.now();
      answer({ state: 0, data: { mapData: records.get(id) } });
    },
  });
  Object.assign(services.SocketManager, { enterMap: () => {}, leaveMap: () => {} });
  // Requests fail without a server. The game would show that in a message, which counts as a picture.
  services.TipsLayer.prototype.displayTips = () => {};
  Object.assign(console, { log: () => {} });
  SceneManager.initialize();
}

/** Travels to a map. Returns the milliseconds from the end of its download to the first picture. */
async function travel(mapId: number): Promise<number> {
  ObjectManager.$gamePlayer.reserveTransfer(mapId, 20, 22);
  const before = SceneManager._scene;
  arrived = 0;
  if (!before) SceneManager.run(services.Scene_Map);
  while (SceneManager._scene === before || !SceneManager.isCurrentSceneStarted()) await nextFrame(arrived ? STEP : 250);
  finishDrawing();
  const took = performance.now() - arrived;
  for (let step = 0; step < 8; step++) await nextFrame();
  return took;
}

export async function costOfTown(): Promise<number> {
  await play();
  await travel(TOWN);
  return besideBare();
}

/** Shows all buttons and panels over the map, more than a player ever sees together. */
function showWholeMenu(): void {
  const menu = services.MainMenuController.getInstance();
  const show = (node: DisplayNode) => {
    node.visible = true;
    node.children.forEach(show);
  };
  menu.MoveFadeIn();
  show(menu._mainMenuLayer!);
}

export async function costOfTownWithMenu(): Promise<number> {
  await play();
  await travel(TOWN);
  showWholeMenu();
  // The menu slides in.
  for (let step = 0; step < 20; step++) await nextFrame();
  return besideBare(stage);
}

export async function costOfLargeMap(): Promise<number> {
  await play();
  await travel(FIELD);
  return travel(LARGE);
}

/**
 * Compares the memory after two further rounds of fifty journeys. Things that really stay are added in each round.
 * Things that only come and go appear in one of them, so the smaller number counts. The browser compiles the code
 * during the first round.
 */
async function leftovers(): Promise<{ megabytes: number; pictures: number }> {
  await play();
  const journeys = async (count: number) => {
    for (let journey = 0; journey < count; journey++) await travel(journey % 2 ? TOWN : FIELD);
    return { megabytes: await heap(), pictures: pictureCount() };
  };
  const [before, between, after] = [await journeys(WARM_UP), await journeys(50), await journeys(50)];
  const leftOver = (what: 'megabytes' | 'pictures') =>
    Math.min(between[what] - before[what], after[what] - between[what]);
  return { megabytes: leftOver('megabytes'), pictures: leftOver('pictures') };
}

let left: ReturnType<typeof leftovers> | undefined;
const leftOnce = () => (left ??= leftovers());

export const memoryOfTravels = async () => (await leftOnce()).megabytes;
export const picturesOfTravels = async () => (await leftOnce()).pictures;
