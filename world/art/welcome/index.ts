/** Recipes for the pages before the map: the choice of a realm, the announcements, and the player's own page. */
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { gatePictures } from './gate';
import { noticePictures } from './notices';
import { playerParts, playerPictures } from './player';
import { realmPictures, visitorPictures } from './realms';

export const recipes: Recipe[] = [
  painted('gates of the realms', 'image/welcome/*.jpg', realmPictures, 1.25),
  painted('people before the gates', 'image/welcome/*.png', visitorPictures, 1.25),
  painted('the gate around the log-in', 'image/welcome/*.png', gatePictures, 1.25),
  painted('the board of announcements', 'image/welcome/*.jpg', noticePictures),
  painted("pictures of the player's page", 'image/welcome/*.jpg', playerPictures, 1.25),
  painted("people and signs on the player's page", 'image/welcome/*.png', playerParts, 1.25),
];
