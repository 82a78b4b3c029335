/** Loads the pictures that a scene needs before it is shown, and frees them afterwards. */
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { getValidResUrl, unitSheetPath } from './addresses';

/** Paths requested since the last `clearImageUrls`. */
const requested = new Set<string>();
/** Paths that could not be loaded from either root. */
const failed = new Set<string>();

const roots = () => [GameDataManager.getGameResourcePath(), GameDataManager.getCommonResourcePath()];

export function requestRes(path: string): void {
  if (requested.has(path)) return;
  requested.add(path);
  if (imageReady(path)) return;
  const address = getValidResUrl(path);
  const markFailed = () => failed.add(path);
  loader.load(address, (content) => {
    if (content) return;
    loader.cancel(address);
    const otherAddress = secondAddress(address);
    if (otherAddress) loader.load(otherAddress, (found) => found || markFailed());
    else markFailed();
  });
}

export function imageReady(path: string): boolean {
  return roots().some((root) => !!loader.getRes(`${root}/${path}`));
}

/** True when every requested picture has loaded or failed. A missing picture must not block a scene. */
export function imagesReady(): boolean {
  return [...requested].every((path) => failed.has(path) || imageReady(path) || !!loader.getRes(getValidResUrl(path)));
}

export function clearImageUrls(): void {
  requested.clear();
  failed.clear();
}

type Preloader = (name?: string, hue?: number) => void;

const pictureIn =
  (folder: string, ending = '.png'): Preloader =>
  (name) => {
    if (name) requestRes(`${folder}/${name}${ending}`);
  };
/** For kinds of pictures that no scene shows. */
const loadNothing: Preloader = () => {};

export const requestAnimation = pictureIn('img/animations');
export const requestBattleback1 = pictureIn('img/battlebacks1');
export const requestBattleback2 = loadNothing;
export const requestEnemy = pictureIn('img/enemies');
export const requestFace = pictureIn('img/faces');
export const requestPicture = pictureIn('img/pictures');
export const requestSvActor = pictureIn('img/sv_actors');
export const requestSvEnemy = loadNothing;
export const requestSystem = pictureIn('img/system');
export const requestTileset = pictureIn('img/tilesets');
export const requestMapLight = pictureIn('img/lights', '.jpg');
export const requestTitle1 = pictureIn('img/titles1');
export const requestTitle2 = loadNothing;
export const requestSpine = pictureIn('spine', '.json');

/** In tactics mode, a name that contains "_" refers to the sheet of a unit. */
export const requestCharacter: Preloader = (name) => {
  if (!name) return;
  const isMapCharacter = Functions.isRPG() || name.indexOf('_') <= 0;
  requestRes(isMapCharacter ? `img/characters/${name}.png` : unitSheetPath(name));
};

/** The same picture as the one that the map shows. */
export const requestParallax: Preloader = (name) => {
  if (name) requestRes(services.Const?.ISBIGMAP ? `img/HM/${name}.jpg` : `img/parallaxes/${name}.png`);
};

/** Most files that are missing under the chosen server's own root exist under the common root. */
function secondAddress(address: unknown): string | null {
  const [serverRoot, commonRoot] = roots();
  if (typeof address !== 'string' || serverRoot === commonRoot || !address.startsWith(`${serverRoot}/`)) return null;
  return commonRoot + address.slice(serverRoot!.length);
}

/** Tries the common root for a file that could not be loaded. */
export function reRequestRes(address: unknown): void {
  const otherAddress = secondAddress(address);
  if (otherAddress) loader.load(otherAddress);
}

const FREED_AFTER_BATTLE = ['faces', 'items', 'battlebacks'];
const FREED_AFTER_SCENE = ['items', 'characters'];
const KEPT_PICTURES = ['avatar', 'battlebacks', 'faces', 'UI_', 'parallaxes', 'atlas', 'system', 'bin/image'];

const holdsAny = (address: string, words: readonly string[]) => words.some((word) => address.includes(word));

export function clearBattleBack(): void {
  for (const address of loader.addresses()) if (holdsAny(address, FREED_AFTER_BATTLE)) loader.clearRes(address);
}

/** Frees pictures after every scene start. The configuration determines how many. */
export function actorImgClear(): void {
  const mode = Functions.getActorImgClear();
  if (mode === 0) return;
  for (const address of loader.addresses()) {
    const isSinglePicture =
      mode !== 1 &&
      address.includes('.png') &&
      !holdsAny(address, KEPT_PICTURES) &&
      !loader.getRes(address.replace('.png', '.atlas'));
    if (holdsAny(address, FREED_AFTER_SCENE) || isSinglePicture) loader.clearRes(address);
  }
}

/** Folders whose pictures are freed after a war. They are large, and the next war needs others. */
const FREED_AFTER_WAR = ['UnitS', 'HM', 'globalres', 'Gate', 'skill_effect', 'Skill_act', 'skill_status'];

export function freeTacticsPictures(): void {
  const folders = FREED_AFTER_WAR.map((folder) => `img/${folder}/`);
  for (const address of loader.addresses()) if (holdsAny(address, folders)) loader.clearRes(address);
}
