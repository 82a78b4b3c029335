/**
 * Addresses of pictures, sounds, skeletons, data and maps by kind. Some functions are called only by stories and the
 * app around the page.
 */
import { GameDataManager } from '../../state/GameDataManager';
import { Common } from '../util/Common';

export { loadFace, loadItem } from '../../state/store/pictures';

/** Address of a path from the override table or, by default, under the common root. */
export const getValidResUrl = GameDataManager.resourceAddress;

/** Sets the resource folder of the chosen server. */
export function setPath(path: string): void {
  GameDataManager.setGameResourcePath(path);
}

type Builder = (name: string | number) => string;

const inFolder =
  (folder: string, ending: string): Builder =>
  (name) =>
    getValidResUrl(`${folder}/${name}${ending}`);

const audioIn =
  (folder: string): Builder =>
  (name) =>
    getValidResUrl(`audio/${folder}/${name}${GameDataManager.AUDIO_EXT}`);

/** Builder that also logs each file, since the game can't continue without it. */
const logged =
  (operation: string, address: Builder): Builder =>
  (name) => {
    Common.log(operation, name);
    return address(name);
  };

/** The village of the start screen. */
export const startPictures = {
  sky: 'image/NewUI_StartLayer.Dir/backGround2.png',
  ground: 'image/NewUI_StartLayer.Dir/backGround.png',
};

/** Path of a unit's sheet. Its name lacks the first "$" of the character's name. */
export function unitSheetPath(name: string): string {
  return `img/UnitS/${name.replace('$', '')}_mov.png`;
}

export const loadAnimation = inFolder('img/animations', '.png');
export const loadBattleBack = inFolder('img/battlebacks1', '.png');
export const loadBattleBack2 = inFolder('img/battlebacks2', '.png');
export const loadEnemy = inFolder('img/enemies', '.png');
export const loadActor = inFolder('img/sv_actors', '.png');
export const loadSActor: Builder = (name) => getValidResUrl(unitSheetPath(String(name)));
export const loadCharacter = inFolder('img/characters', '.png');
export const loadSoldierface = (name: string | number = 'none_1') => getValidResUrl(`img/soldierface/${name}.png`);
export const loadTechnology = (name: string | number = 'none_1') => getValidResUrl(`img/technology/${name}.png`);
export const loadBackground = inFolder('img/background', '.png');
export const loadParallax = inFolder('img/parallaxes', '.png');
export const loadParallaxJpg = inFolder('img/parallaxes', '.jpg');
export const loadParallaxJpgFromHM = inFolder('img/HM', '.jpg');
/** The light of a time of day, which is drawn over a map. */
export const loadMapLight = inFolder('img/lights', '.jpg');
export const loadPicture = inFolder('img/pictures', '.png');
export const loadSystem = (name: string, _callback?: unknown, ext = 'png') =>
  getValidResUrl(`img/system/${name}.${ext}`);
export const loadState = inFolder('img/states', '.png');
export const loadStatesIcon = loadState;
export const loadTileset = inFolder('img/tilesets', '.png');
export const loadTitle1 = inFolder('img/titles1', '.png');
export const loadPlotguide = inFolder('img/plotguide', '.png');
export const loadSkillIcon = inFolder('img/Skill', '.png');
export const loadPassiveSkillIcon = inFolder('img/Seid', '.png');
export const loadEffectArea = inFolder('img/EffectArea', '.png');
export const loadHitArea = inFolder('img/HitArea', '.png');
export const loadWeather = inFolder('img/weather', '.png');
export const loadSkillEffect = inFolder('img/skill_effect', '0.atlas');
export const loadBeforeEffect = inFolder('img/Skill_act', '0.atlas');
export const loadBuffEffect = inFolder('img/skill_status', '0.atlas');
export const loadglobalres = (name: string | number, ext = 'png') =>
  getValidResUrl(`img/globalres/Mark/${name}.${ext}`);
export const loadSpc = inFolder('img/UnitS', '_1_spc.png');
export const loadBuffBmp = () => getValidResUrl('img/Skill_min/1.bmp');
export const loadSpine = inFolder('spine', '.json');
export const loadFont = inFolder('fonts', '.ttf');
export const loadBGM = inFolder('audio/bgm', '.mp3');
export const loadBGS = audioIn('bgs');
export const loadME = audioIn('me');
export const loadSE = audioIn('se');
export const loadSkillAudio = audioIn('skills');
export const loadUIAudio = audioIn('ui');
export const loadActorLine = inFolder('audio/actor', '.mp3');
export const loadEffectSound = inFolder('audio/effect', '.wav');
export const loadMusic = inFolder('audio/music', '.mp3');
export const loadSBattleAudio: Builder = (name) => getValidResUrl(`audio/bgm/${name}-AudioTrack ${name}.mp3`);
export const loadGameData = logged('loadGameData', inFolder('data', '.json'));
export const loadWarHeroesData = logged('loadWarHeroesData', inFolder('warheroes', '.json'));
export const loadMapData = logged('loadMapData', (id) => getValidResUrl(`data/Map${String(id).padStart(3, '0')}.json`));

/** Address under the root of the chosen server, ignoring the override table. */
export const getServerDataUrl: Builder = (name) => `${GameDataManager.getGameResourcePath()}/data/${name}.json`;
export const getlanguagePath: Builder = (name) => `res/language/${name}.json`;
export const getShieldPath: Builder = (name) => `res/shield/shield_${name}.json`;

/** Names of music and sounds that the code plays. */
export const SoundConst = {
  XIYUANBGM: 'xiyuanbgm',
  XIYUANBATTLELOSE: 'xiyuanbattlelose',
  XIYUANBATTLEWIN: 'xiyuanbattlewin',
  CLICK: 'click',
  XIYUANACTORBATTLE: 'xiyuanactorbattle',
  XIYUANLEGIONBATTLE: 'xiyuanlegionbattle',
} as const;
