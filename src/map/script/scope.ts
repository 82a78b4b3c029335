/** The names that scripts in map documents can use. Scripts have access only to the objects behind these names. */
import type { AnyClass } from '../../engine/base/registry';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { exposeAll, exposeStatics, type Scope } from '../../engine/expr';
import { oneOf, type Services, type Single, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import * as loginValues from '../../state/store/loginValues';

type Names = Readonly<Record<string, () => unknown>>;

const opened = new WeakSet<object>();

function open<T extends object>(target: T | undefined, expose: (target: T) => void): T | undefined {
  if (target && !opened.has(target)) {
    expose(target);
    opened.add(target);
  }
  return target;
}

/** Gives access to the static operations of a class. */
const owner = (name: keyof Services) => () =>
  open(services[name] as AnyClass | undefined, (target) => exposeStatics(target));

/** Gives access to the only instance of a class, except for the operations that a page inherits from `DisplayNode`. */
const singleton = (name: Single) => () => {
  open(services[name] as AnyClass | undefined, (target) => exposeAll(target, DisplayNode));
  return oneOf(name);
};

/** Members that scripts can't use: the log-in, its tokens, and the addresses of the servers. */
const CLOSED = [...Object.keys(loginValues), 'setGameResourcePath', 'forgetPlayersValues'];

const EVERYWHERE: Names = {
  GameDataManager: () => open(GameDataManager, (target) => exposeStatics(target, CLOSED)),
  ObjectManager: () => open(ObjectManager, exposeStatics),
  PlotGuide: owner('PlotGuide'),
  GameSwitch: owner('GameSwitch'),
  MainMenuController: owner('MainMenuController'),
  outfitter: singleton('Outfitter'),
};

const CONDITIONS: Names = {
  ...EVERYWHERE,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.getGameFarms(),
  $playerInfo: () => GameDataManager.$playerInfo,
  manorController: singleton('ManorController'),
  Command: () => services.Command,
  ScreenManager: owner('ScreenManager'),
};

const LINES: Names = {
  ...EVERYWHERE,
  $gameMap: () => ObjectManager.$gameMap,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.getGameFarms(),
  $pveController: singleton('PveController'),
  BattleManager: owner('BattleManager'),
  Command: () => services.Command,
  ScreenManager: owner('ScreenManager'),
  maskLayer: singleton('MaskLayer'),
  manorController: singleton('ManorController'),
  fastPlantController: singleton('FastPlantController'),
  saplingController: singleton('SaplingController'),
  mineController: singleton('MineController'),
  traincontroller: singleton('trainController'),
  $dataItems: () => GameDataManager.$dataItems,
  $dataArmors: () => GameDataManager.$dataArmors,
  $dataWeapons: () => GameDataManager.$dataWeapons,
  detectingController: singleton('DetectController'),
  shopController: singleton('ShopController'),
  heroSkinController: singleton('HeroSkinController'),
  manZuRuQinActorSelectController: singleton('ManZuRuQinActorSelectController'),
  gameManager: singleton('GameManagerController'),
};

/** Creates the scope of a script. An object is looked up only when the script uses its name. */
function scopeOf(names: Names): Scope {
  const scope = {};
  for (const [name, get] of Object.entries(names)) Object.defineProperty(scope, name, { get, enumerable: true });
  return scope;
}

export const everywhere = scopeOf(EVERYWHERE);
export const inConditions = scopeOf(CONDITIONS);
export const inLines = scopeOf(LINES);
