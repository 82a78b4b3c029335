/** Maps as players see them: a frame of a full town, a large map's way onto the screen, and what travelling leaves. */
import { Container, Graphics, type Renderer, Sprite } from 'pixi.js';
import { SceneManager } from '../src/app/scene/SceneManager';
import { runFrame } from '../src/engine/frames';
import { host } from '../src/engine/host';
import { pixi } from '../src/engine/render/pixi';
import type { Scene_Map } from '../src/map/Scene_Map';
import { services } from '../src/services';
import { GameDataManager } from '../src/state/GameDataManager';
import { ObjectManager } from '../src/state/ObjectManager';
import type { MapRecord } from '../src/state/rows';
import { median } from './Measure';
import { heap } from './screens';
import { finishDrawing, pictureCount, stage } from './stage';

const [TOWN, FIELD, LARGE] = [7, 3, 9000];
const PEOPLE = 60;
const [TURNS, FRAMES] = [120, 4];
const STEP = 1000 / 60;
const LARGE_SIZE = 100;

let clock = host.clock();
let arrived = 0;

/** One frame of the game, and then a moment for what is on its way. */
async function pass(ms = 250): Promise<void> {
  frame(ms);
  await new Promise((done) => setTimeout(done));
}

function frame(ms = STEP): void {
  clock += ms;
  runFrame(ms, clock);
  pixi.draw(stage.drawn);
}

/** The town's people again and again, strolling around the place where the player stands. */
function crowded(town: MapRecord): MapRecord {
  const people = town.events.filter((event) => event?.pages[0]?.image.characterName);
  const events = Array.from({ length: PEOPLE }, (_, index) => {
    const { pages, name } = people[index % people.length]!;
    const page = { ...pages[0]!, moveType: 1, moveFrequency: 5, through: true, trigger: 0, list: [] };
    return { id: index + 1, name, note: '', x: 15 + (index % 12), y: 18 + Math.floor(index / 12) * 2, pages: [page] };
  });
  return { ...town, events: [null, ...events] } as MapRecord;
}

/** The town's ground over and over. */
function enlarged(town: MapRecord): MapRecord {
  const data = Array.from({ length: LARGE_SIZE ** 2 * 6 }, (_, at) => {
    const [x, y] = [at % LARGE_SIZE, Math.floor(at / LARGE_SIZE) % LARGE_SIZE];
    const layer = Math.floor(at / LARGE_SIZE ** 2);
    return town.data[(layer * town.height + (y % town.height)) * town.width + (x % town.width)]!;
  });
  return { ...crowded(town), width: LARGE_SIZE, height: LARGE_SIZE, data };
}

/** A new game whose maps are there as soon as they are asked for. */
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
  Object.assign(console, { log: () => {} });
  SceneManager.initialize();
}

/** Travels there and gives the milliseconds from the document's arrival to the first picture. */
async function travel(mapId: number): Promise<number> {
  ObjectManager.$gamePlayer.reserveTransfer(mapId, 20, 22);
  const before = SceneManager._scene;
  if (!before) SceneManager.run(services.Scene_Map);
  while (SceneManager._scene === before || !SceneManager.isCurrentSceneStarted()) await pass();
  finishDrawing();
  const took = performance.now() - arrived;
  for (let rest = 0; rest < 8; rest++) await pass();
  return took;
}

/** Everything that the scene shows, in a flat container of the drawing library's own. */
function bareCopy(view: Container): Container {
  const copy = new Container();
  const take = (node: Container) => {
    if (!node.visible || node.alpha === 0) return;
    const same = node instanceof Sprite ? new Sprite(node.texture) : null;
    const drawn = node instanceof Graphics ? new Graphics(node.context) : same;
    if (drawn) copy.addChild(drawn).setFromMatrix(node.getGlobalTransform());
    for (const child of node.children) take(child);
  };
  take(view);
  return copy;
}

/** A frame with all that lives in it, beside the drawing library moving and drawing the same pictures. */
export async function costOfTown(): Promise<number> {
  await play();
  await travel(TOWN);
  const scene = SceneManager._scene as Scene_Map;
  const { web } = pixi as unknown as { web: Renderer };
  const bare = () => {
    // Anew each time: the pictures of moving water are replaced.
    const copy = bareCopy((scene.drawn as unknown as { view: Container }).view);
    web.render(copy);
    return timeOf((turn) => {
      for (const child of copy.children) child.x += turn % 2 ? 2 : -2;
      web.render(copy);
    });
  };
  const seg = (f: () => void) => { const t: number[] = []; for (let i = 0; i < 150; i++) { finishDrawing(); const a = performance.now(); f(); f(); f(); f(); t.push((performance.now() - a) / 4); } t.sort((a, b) => a - b); return [t[10]!.toFixed(3), t[40]!.toFixed(3), t[75]!.toFixed(3)].join(" "); };
  const copy = bareCopy((scene.drawn as unknown as { view: Container }).view);
  console.warn('bare still', seg(() => web.render(copy)));
  console.warn('bare moving', seg(() => { for (const c of copy.children) c.x += 1; web.render(copy); }));
  console.warn('bare restructured', seg(() => { copy.addChildAt(copy.children[5]!, 6); for (const c of copy.children) c.x += 1; web.render(copy); }));
  console.warn('ours draw still', seg(() => pixi.draw(stage.drawn)));
  console.warn('ours update only', seg(() => { clock += STEP; runFrame(STEP, clock); }));
  console.warn('ours map model only', seg(() => { scene.updateMain(); }));
  console.warn('ours spriteset update', seg(() => { scene._spriteset!.update(); }));
  console.warn('ours both', seg(() => { frame(); }));
  console.warn('model + draw', seg(() => { scene.updateMain(); pixi.draw(stage.drawn); }));
  const costs = Array.from({ length: TURNS }, () => [bare(), timeOf(() => frame())] as const).slice(TURNS / 4);
  console.warn('bare', median(costs.map(([a]) => a)) , 'ours', median(costs.map(([, b]) => b)));
  return median(costs.map(([, ours]) => ours)) / median(costs.map(([plain]) => plain));
}

/** Milliseconds a frame, over a few frames: the page's clock is coarse. */
function timeOf(draw: (turn: number) => void): number {
  finishDrawing();
  const start = performance.now();
  for (let turn = 0; turn < FRAMES; turn++) draw(turn);
  return (performance.now() - start) / FRAMES;
}

export async function costOfLargeMap(): Promise<number> {
  await play();
  await travel(FIELD);
  return travel(LARGE);
}

/** What fifty journeys leave over the first few. */
async function leftovers(): Promise<{ megabytes: number; pictures: number }> {
  await play();
  const journeys = async (count: number) => {
    for (let journey = 0; journey < count; journey++) await travel(journey % 2 ? TOWN : FIELD);
    return { megabytes: await heap(), pictures: pictureCount() };
  };
  const before = await journeys(6);
  const after = await journeys(50);
  return { megabytes: after.megabytes - before.megabytes, pictures: after.pictures - before.pictures };
}

let left: ReturnType<typeof leftovers> | undefined;
const leftOnce = () => (left ??= leftovers());

export const memoryOfTravels = async () => (await leftOnce()).megabytes;
export const picturesOfTravels = async () => (await leftOnce()).pictures;
