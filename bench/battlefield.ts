/** Measures a frame of a large tactics battle, and the memory that battles leave behind. */
import { SceneManager } from '../src/app/scene/SceneManager';
import { stage } from '../src/engine/display/stage';
import { loader } from '../src/engine/loader/loader';
import { services } from '../src/services';
import { GameDataManager } from '../src/state/GameDataManager';
import { crowdsMeet } from './crowds';
import { besideBare, nextFrame } from './frame';
import { heap } from './screens';
import { pictureCount } from './stage';

const SIDE = 20;
/** A picture for the ground, as large as the field. */
const GROUND = 'GameResource/img/HM/!lbzS1.jpg';
/** Battles before the first measurement. Memory also grows while the browser still compiles the code. */
const WARMING_UP = 8;
const FIRST = 2;
const FURTHER = 8;

/** Starts a campaign without scripts, so that the units only stand and wait. */
async function play(): Promise<void> {
  await import('../src/modules');
  const { tablesOf } = await import('../world/index');
  Object.assign(GameDataManager, structuredClone(tablesOf('tactics')), {
    $playerInfo: { nickname: '子龙', vip_lv: 0 },
  });
  GameDataManager.isDatabaseLoaded();
  services.DataController.postProcessDatabase();
  services.DataController.createGameObjects();
  services.Chess.getInstance().didFinishLaunching();
  services.SRPGApp.history.InitHistory();
  services.ScriptHandler.prototype.LoadSFile = (_stage, loaded) => void setTimeout(() => loaded([]));
  // Without this, battles would have different weather, and each kind loads a picture of its own.
  services.Const.rand = () => 0;
  Object.assign(console, { log: () => {} });
  SceneManager.initialize();
}

/** Puts two groups of units into the middle of the field. */
function deploy(): void {
  const { history } = services.SRPGApp;
  const order = { side: SIDE, columns: 5, steps: [1, 1], top: 16 } as const;
  for (const { actor_id } of crowdsMeet(history, services.Const.GAME_STATE_BATTLE, order)) {
    history.LoadBattleActorImage(actor_id);
  }
  history.imgBG = GROUND;
  history.CenterPos(19, 18);
}

async function passes(count: number): Promise<void> {
  for (let frame = 0; frame < count; frame++) await nextFrame();
}

/** Settles when all pictures are loaded and nothing moves to its place any more. */
async function fight(): Promise<void> {
  deploy();
  if (SceneManager._scene) SceneManager.goto(services.Scene_SBattle);
  else SceneManager.run(services.Scene_SBattle);
  await passes(2);
  while (loader.busy) await nextFrame();
  await passes(20);
}

export async function costOfBattle(): Promise<number> {
  await play();
  await fight();
  return besideBare();
}

/**
 * Compares the memory after many battles with that after a few. No map comes between them, so the rest is left by
 * battles.
 */
async function leftovers(): Promise<{ megabytes: number; pictures: number; nodes: number }> {
  await play();
  const battles = async (count: number) => {
    for (let battle = 0; battle < count; battle++) await fight();
    return { megabytes: await heap(), pictures: pictureCount(), nodes: stage.numChildren };
  };
  await battles(WARMING_UP);
  const before = await battles(FIRST);
  const after = await battles(FURTHER);
  return {
    megabytes: after.megabytes - before.megabytes,
    pictures: after.pictures - before.pictures,
    nodes: after.nodes - before.nodes,
  };
}

let left: ReturnType<typeof leftovers> | undefined;
const leftOnce = () => (left ??= leftovers());

export const memoryOfBattles = async () => (await leftOnce()).megabytes;
export const picturesOfBattles = async () => (await leftOnce()).pictures;
export const nodesOfBattles = async () => (await leftOnce()).nodes;
