/** Loads the pictures that a scene needs before it shows, tells when they have come, and drops them afterwards. */
import { loader } from '../../engine/loader/loader';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { getValidResUrl, unitSheetPath } from './addresses';

/** Paths of this round, each asked for once, and those whose load has failed for good. */
const requested = new Set<string>();
const failed = new Set<string>();

const roots = () => [GameDataManager.getGameResourcePath(), GameDataManager.getCommonResourcePath()];

export function requestRes(path: string): void {
  if (requested.has(path)) return;
  requested.add(path);
  if (imageReady(path)) return;
  const address = getValidResUrl(path);
  const missing = () => failed.add(path);
  loader.load(address, (content) => {
    if (content) return;
    loader.cancel(address);
    const second = secondAddress(address);
    if (second) loader.load(second, (found) => found || missing());
    else missing();
  });
}

export function imageReady(path: string): boolean {
  return roots().some((root) => !!loader.getRes(`${root}/${path}`));
}

/** A picture that cannot be had stays empty and keeps no scene waiting. */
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
/** Loader for kinds that no scene shows: it does nothing. */
const nothing: Preloader = () => {};

export const requestAnimation = pictureIn('img/animations');
export const requestBattleback1 = pictureIn('img/battlebacks1');
export const requestBattleback2 = nothing;
export const requestEnemy = pictureIn('img/enemies');
export const requestFace = pictureIn('img/faces');
export const requestPicture = pictureIn('img/pictures');
export const requestSvActor = pictureIn('img/sv_actors');
export const requestSvEnemy = nothing;
export const requestSystem = pictureIn('img/system');
export const requestTileset = pictureIn('img/tilesets');
export const requestMapLight = pictureIn('img/lights', '.jpg');
export const requestTitle1 = pictureIn('img/titles1');
export const requestTitle2 = nothing;
export const requestSpine = pictureIn('spine', '.json');

/** Under the tactics rules a name with "_" inside stands for a unit sheet. */
export const requestCharacter: Preloader = (name) => {
  if (!name) return;
  const onMap = Functions.isRPG() || name.indexOf('_') <= 0;
  requestRes(onMap ? `img/characters/${name}.png` : unitSheetPath(name));
};

export const requestParallax: Preloader = (name) => {
  if (name) requestRes(Functions.isRPG() ? `img/parallaxes/${name}.png` : `img/HM/${name}.jpg`);
};

/** The other place where a file may lie: the common root has most files that the chosen server's own root lacks. */
function secondAddress(address: unknown): string | null {
  const [own, common] = roots();
  if (typeof address !== 'string' || own === common || !address.startsWith(`${own}/`)) return null;
  return common + address.slice(own!.length);
}

/** Asks the common root, once, for a file that could not be loaded. */
export function reRequestRes(address: unknown): void {
  const second = secondAddress(address);
  if (second) loader.load(second);
}

const FREED_AFTER_BATTLE = ['faces', 'items', 'battlebacks'];
const FREED_AFTER_SCENE = ['items', 'characters'];
const KEPT_PICTURES = ['avatar', 'battlebacks', 'faces', 'UI_', 'parallaxes', 'atlas', 'system', 'bin/image'];

const holdsAny = (address: string, words: readonly string[]) => words.some((word) => address.includes(word));

export function clearBattleBack(): void {
  for (const address of loader.addresses()) if (holdsAny(address, FREED_AFTER_BATTLE)) loader.clearRes(address);
}

/** Runs after every scene start; the configuration says how much goes. */
export function actorImgClear(): void {
  const mode = Functions.getActorImgClear();
  if (mode === 0) return;
  for (const address of loader.addresses()) {
    const loosePicture =
      mode !== 1 &&
      address.includes('.png') &&
      !holdsAny(address, KEPT_PICTURES) &&
      !loader.getRes(address.replace('.png', '.atlas'));
    if (holdsAny(address, FREED_AFTER_SCENE) || loosePicture) loader.clearRes(address);
  }
}

/** Folders of pictures that are dropped after a war: units and fields are large, and the next battle has others. */
const FREED_AFTER_WAR = ['UnitS', 'HM', 'globalres', 'Gate', 'skill_effect', 'Skill_act', 'skill_status'];

export function freeTacticsPictures(): void {
  const folders = FREED_AFTER_WAR.map((folder) => `img/${folder}/`);
  for (const address of loader.addresses()) if (holdsAny(address, folders)) loader.clearRes(address);
}
