/** Measures how long it takes to open a bag with two thousand pieces of gear, and to scroll in it. */
import { RegClassController } from '../src/app/screens/RegClassController';
import { LanguageManager } from '../src/app/util/LanguageManager';
import type { List } from '../src/engine/index';
import { viewRoot } from '../src/engine/index';
import { services } from '../src/services';
import { GameDataManager } from '../src/state/GameDataManager';
import { ObjectManager } from '../src/state/ObjectManager';
import type { EquipInstance } from '../src/state/rows';
import { median, timed } from './Measure';
import { drawStage, finishDrawing } from './stage';

const PIECES = 2000;
const BAG = 'BagNewView';

/** Starts a new game in the sample world, with all screens. */
export async function startGame(): Promise<void> {
  await import('../src/modules');
  const [{ tablesOf }, { language }] = await Promise.all([import('../world/index'), import('../world/texts/language')]);
  Object.assign(GameDataManager, structuredClone(tablesOf('map')), { $playerInfo: { nickname: '子龙', vip_lv: 0 } });
  GameDataManager.isDatabaseLoaded();
  services.DataController.postProcessDatabase();
  services.DataController.createGameObjects();
  LanguageManager.setData(language);
  RegClassController.getInstance().regClassFun();
}

async function ownMuch(): Promise<void> {
  await startGame();
  const rows = GameDataManager.$dataWeapons.filter((row) => !!row);
  const piece = (_: unknown, index: number): EquipInstance => ({
    selfID: index + 1,
    itemID: rows[index % rows.length]!.id,
    type: 'weapon',
    lv: 1 + (index % 9),
    baseAttribute: [],
    specialEffectID: 0,
    fixEffect: [],
    randomEffects: [],
  });
  ObjectManager.$gameParty.addEquipsFromServer(Array.from({ length: PIECES }, piece));
}

/** Milliseconds until the bag is drawn. */
async function open(): Promise<number> {
  const views = services.ViewController.getInstance();
  const start = performance.now();
  views.openView(BAG);
  while (!views.viewList.get(BAG)!.isShow()) {
    drawStage();
    await new Promise((done) => setTimeout(done));
  }
  drawStage();
  finishDrawing();
  return performance.now() - start;
}

export async function costOfBag(): Promise<number> {
  await ownMuch();
  const costs: number[] = [];
  for (let time = 0; time < 5; time++) {
    costs.push(await open());
    services.ViewController.getInstance().closeView(BAG);
  }
  return median(costs);
}

export async function costOfScrolling(): Promise<number> {
  await ownMuch();
  await open();
  const goods = viewRoot.getChildByName<List>('bag_list')!;
  const cost = timed(() => {
    goods.scrollTo((goods.scrollValue + 60) % goods.maxScroll);
    drawStage();
  });
  services.ViewController.getInstance().closeView(BAG);
  return cost;
}
