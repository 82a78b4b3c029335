/** Pictures from the first page to the map: the realms to enter, the announcements, and the player's own page. */
import { drawing } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Pictures } from '../heroes/picture';
import type { Recipe } from '../Recipe';
import { noticePictures } from './notices';
import { playerParts, playerPictures } from './player';
import { realmPictures, visitorPictures } from './realms';

/** Pixels for one that is shown, of what is small. */
const SCALE = 1.25;

const recipe = (kind: string, pictures: Pictures, ending: 'jpg' | 'png'): Recipe => {
  const encode = ending === 'jpg' ? toJpeg : toPng;
  const matches = new RegExp(`^image/welcome/(${Object.keys(pictures).join('|')})\\.${ending}$`);
  return {
    kind,
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/welcome/${name}.${ending}`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      const scale = size[0] > 1000 ? 1 : SCALE;
      return encode(drawing(...size, draw, scale), scale);
    },
  };
};

export const recipes: Recipe[] = [
  recipe('gates of the realms', realmPictures, 'jpg'),
  recipe('people before the gates', visitorPictures, 'png'),
  recipe('the board of announcements', noticePictures, 'jpg'),
  recipe("pictures of the player's page", playerPictures, 'jpg'),
  recipe("people and signs on the player's page", playerParts, 'png'),
];
