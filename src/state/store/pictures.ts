/** Addresses of pictures that rules and lists use: portraits of heroes, items, and parts of the interface. */
import { resourceAddress } from './values';

const pictureIn = (folder: string) => (name: string | number) => resourceAddress(`img/${folder}/${name}.png`);

export const loadFace = pictureIn('faces');
export const loadItem = pictureIn('items');
/** Large pictures, for popups about a single item or hero. */
export const loadLargeItem = pictureIn('largeItems');
export const loadBust = pictureIn('busts');
const systemPicture = pictureIn('system');

/** Frame of a picture in the colour of a quality. */
export const qualityFrame = (quality: number | string) => systemPicture(`head_quality_border0${quality}`);
/** Icon on the shards of a hero. */
export const shardSign = (grade: number) => systemPicture(`icon_hero_debris0${grade}`);
/** Icon on a portrait for gained experience. */
export const experienceSign = 'image/UI_Public_PList.Dir/UI_ExpIcon.png';
