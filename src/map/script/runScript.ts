/** Texts in map documents that call the game: which names they see, and what a mistake in one of them does. */
import { run } from '../../engine/expr';
import { service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

type Names = Readonly<Record<string, () => unknown>>;

const owner = (name: string) => () => service(name);
const singleton = (name: string) => () => service(name)?.getInstance();
const table = (name: '$dataItems' | '$dataArmors' | '$dataWeapons') => () => GameDataManager[name];

const EVERYWHERE: Names = {
  GameDataManager: () => GameDataManager,
  ObjectManager: () => ObjectManager,
  PlotGuide: owner('PlotGuide'),
};

const CONDITIONS: Names = {
  ...EVERYWHERE,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.getGameFarms(),
  $playerInfo: () => GameDataManager.$playerInfo,
  manorController: singleton('ManorController'),
  Command: owner('Command'),
  ScreenManager: owner('ScreenManager'),
};

const LINES: Names = {
  ...EVERYWHERE,
  $gameMap: () => ObjectManager.$gameMap,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.getGameFarms(),
  $pveController: singleton('PveController'),
  BattleManager: owner('BattleManager'),
  Command: owner('Command'),
  ScreenManager: owner('ScreenManager'),
  maskLayer: singleton('MaskLayer'),
  manorController: singleton('ManorController'),
  fastPlantController: singleton('FastPlantController'),
  saplingController: singleton('SaplingController'),
  mineController: singleton('MineController'),
  traincontroller: singleton('trainController'),
  $dataItems: table('$dataItems'),
  $dataArmors: table('$dataArmors'),
  $dataWeapons: table('$dataWeapons'),
  detectingController: singleton('DetectController'),
  shopController: singleton('ShopController'),
  heroSkinController: singleton('HeroSkinController'),
  manZuRuQinActorSelectController: singleton('ManZuRuQinActorSelectController'),
  gameManager: singleton('GameManagerController'),
};

/** A name is looked up only when a text uses it. */
function scopeOf(names: Names): Readonly<Record<string, unknown>> {
  const scope = {};
  for (const [name, get] of Object.entries(names)) Object.defineProperty(scope, name, { get, enumerable: true });
  return scope;
}
const everywhere = scopeOf(EVERYWHERE);
const conditions = scopeOf(CONDITIONS);
const lines = scopeOf(LINES);

/** A bad line in a map's document costs that line, not the game. */
function attempt(text: unknown, scope: Readonly<Record<string, unknown>>, self: unknown): unknown {
  try {
    return run(String(text), scope, self);
  } catch (error) {
    console.error(`A script of this map failed: ${String(text).trim()}`, error);
    return undefined;
  }
}

export function runScriptLines(text: string, self: unknown): void {
  attempt(text, lines, self);
}

export function scriptHolds(text: unknown, self: unknown): boolean {
  try {
    return !!run(String(text), conditions, self);
  } catch {
    return false;
  }
}

/** 0 when the text can't be worked out. */
export function scriptValue(text: unknown, self: unknown): unknown {
  return attempt(text, everywhere, self) ?? 0;
}

export function runRouteScript(text: unknown, self: unknown): void {
  try {
    run(String(text), everywhere, self);
  } catch {
    // A route goes on as after any other command.
  }
}
