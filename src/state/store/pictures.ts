/** Addresses of the pictures that rules and lists name: heroes' faces, items, and parts of the interface. */
import { resourceAddress } from './values';

const pictureIn = (folder: string) => (name: string | number) => resourceAddress(`img/${folder}/${name}.png`);

export const loadFace = pictureIn('faces');
export const loadItem = pictureIn('items');
/** Large pictures, for the few things and heroes that a popup is about. */
export const loadLargeItem = pictureIn('largeItems');
export const loadBust = pictureIn('busts');
const systemPicture = pictureIn('system');

/** Frame around a picture, in the colour of a quality. */
export const qualityFrame = (quality: number | string) => systemPicture(`head_quality_border0${quality}`);
/** The sign on shards of a hero. */
export const shardSign = (grade: number) => systemPicture(`icon_hero_debris0${grade}`);
/** The sign on a face that has gained experience. */
export const experienceSign = 'image/UI_Public_PList.Dir/UI_ExpIcon.png';
