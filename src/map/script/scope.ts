/** The names that scripts in map documents can use. Scripts have access only to the objects behind these names. */
import type { AnyClass } from '../../engine/base/registry';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { exposeAll, exposeStatics, type NamedValues } from '../../engine/expr';
import { type Services, type SingletonName, services, singletonOf } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import * as loginValues from '../../state/store/loginValues';

type Names = Readonly<Record<string, () => unknown>>;

const openedClasses = new WeakSet<object>();

function open<T extends object>(target: T | undefined, expose: (target: T) => void): T | undefined {
  if (target && !openedClasses.has(target)) {
    expose(target);
    openedClasses.add(target);
  }
  return target;
}

/** Gives access to the static operations of a class. */
const classNamed = (name: keyof Services) => () =>
  open(services[name] as AnyClass | undefined, (target) => exposeStatics(target));

/** Gives access to the only instance of a class, except for the operations that a page inherits from `DisplayNode`. */
const singletonNamed = (name: SingletonName) => () => {
  open(services[name] as AnyClass | undefined, (target) => exposeAll(target, DisplayNode));
  return singletonOf(name);
};

/** Members that scripts can't use: the log-in, its tokens, and the addresses of the servers. */
const CLOSED = [...Object.keys(loginValues), 'setGameResourcePath', 'forgetPlayersValues'];

const EVERYWHERE: Names = {
  GameDataManager: () => open(GameDataManager, (target) => exposeStatics(target, CLOSED)),
  ObjectManager: () => open(ObjectManager, exposeStatics),
  PlotGuide: classNamed('PlotGuide'),
  GameSwitch: classNamed('GameSwitch'),
  MainMenuController: classNamed('MainMenuController'),
  outfitter: singletonNamed('Outfitter'),
};

const CONDITIONS: Names = {
  ...EVERYWHERE,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.$gameFarms,
  $playerInfo: () => GameDataManager.$playerInfo,
  manorController: singletonNamed('ManorController'),
  Command: () => services.Command,
  ScreenManager: classNamed('ScreenManager'),
};

const LINES: Names = {
  ...EVERYWHERE,
  $gameMap: () => ObjectManager.$gameMap,
  $gameParty: () => ObjectManager.$gameParty,
  $gameFarms: () => GameDataManager.$gameFarms,
  $pveController: singletonNamed('PveController'),
  BattleManager: classNamed('BattleManager'),
  Command: () => services.Command,
  ScreenManager: classNamed('ScreenManager'),
  maskLayer: singletonNamed('MaskLayer'),
  manorController: singletonNamed('ManorController'),
  fastPlantController: singletonNamed('FastPlantController'),
  saplingController: singletonNamed('SaplingController'),
  mineController: singletonNamed('MineController'),
  traincontroller: singletonNamed('trainController'),
  $dataItems: () => GameDataManager.$dataItems,
  $dataArmors: () => GameDataManager.$dataArmors,
  $dataWeapons: () => GameDataManager.$dataWeapons,
  detectingController: singletonNamed('DetectController'),
  shopController: singletonNamed('ShopController'),
  heroSkinController: singletonNamed('HeroSkinController'),
  manZuRuQinActorSelectController: singletonNamed('ManZuRuQinActorSelectController'),
  gameManager: singletonNamed('GameManagerController'),
};

/** Creates the scope of a script. An object is looked up only when the script uses its name. */
function scopeOf(names: Names): NamedValues {
  const scope = {};
  for (const [name, get] of Object.entries(names)) Object.defineProperty(scope, name, { get, enumerable: true });
  return scope;
}

export const everywhere = scopeOf(EVERYWHERE);
export const inConditions = scopeOf(CONDITIONS);
export const inLines = scopeOf(LINES);
