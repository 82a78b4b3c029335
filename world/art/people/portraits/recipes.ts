/** Recipes of heads, cards and busts. */
import { soldiers } from '../../../tables/features/drill/soldiers';
import { heroNames } from '../../../tables/heroes/roster';
import { skins } from '../../../tables/heroes/skins';
import { wanderers } from '../../../tables/heroes/wanderers';
import { tacticsFaces } from '../../../tables/tactics/faces';
import { soldierFigures } from '../../../tables/tactics/soldiers';
import type { Pen } from '../../canvas';
import { toPng } from '../../encode';
import { folder } from '../../places/folder';
import type { Recipe } from '../../Recipe';
import { enemyNumbers, looksOf, WOLF } from '../battlers/cast';
import { paintFigure } from '../battlers/drawing';
import { wolfFigure } from '../battlers/wolf';
import { completeLooks } from '../looks/complete';
import type { Looks } from '../looks/Looks';
import { soldierLooks } from '../looks/soldiers';
import { looksOfWanderer } from '../looks/wanderers';
import { folkNames, looksOfFolk } from '../townsfolk';
import { machines } from './machines';
import { BUST_SCALE, bustPicture, cardPicture, facePicture, headPicture, PORTRAIT_SCALE } from './pictures';

/** Number added to a hero's id for the hero's sheet. Faces bear the plain id. */
const FIRST_HERO_SHEET = 1000;

/** The usual number of a hero or soldier. The tactics battles know the same picture by further numbers. */
function ownNumber(name: string): string {
  const number = Number(name);
  return !number || looksOfWanderer(number) ? name : String(tacticsFaces.heroOf(number) ?? number);
}

function looksOfFace(name: string): Looks {
  const number = Number(name);
  if (!number) return looksOfFolk(name) ?? completeLooks(`face ${name}`);
  const wanderer = looksOfWanderer(number);
  if (wanderer) return wanderer;
  const hero = tacticsFaces.heroOf(number) ?? number;
  return looksOf(hero < FIRST_HERO_SHEET ? hero + FIRST_HERO_SHEET : hero);
}

const wolfHead = (pen: Pen) => {
  pen.translate(95, 244);
  pen.scale(1.7, 1.7);
  paintFigure(pen, wolfFigure('guard', 'front'), 1.6);
};

const wolfCard = (pen: Pen) => {
  pen.translate(150, 396);
  pen.scale(2.8, 2.8);
  paintFigure(pen, wolfFigure('guard', 'front'), 1.2);
};

/** Face of an empty place. */
const NOBODY = '-1';

function face(name: string): Uint8Array {
  if (name === NOBODY) return toPng(headPicture({ camp: '蜀' }, nobody), PORTRAIT_SCALE);
  const looks = looksOfFace(name);
  const picture = looks.id === WOLF ? headPicture(looks, wolfHead) : facePicture(looks);
  return toPng(picture, PORTRAIT_SCALE);
}

/** A pale soldier, for a place that nobody has taken yet. */
const nobody = (pen: Pen) => {
  pen.globalAlpha = 0.4;
  pen.drawImage(facePicture({ ...soldierLooks('INF', 2), camp: '隐' }), 0, 0, 190, 190);
};

function soldierFace(name: string): Uint8Array {
  const [arm = '', rank = ''] = name.split('_');
  const number = Number(rank) || 1;
  const machine = arm === 'APP' ? machines[Math.min(number, machines.length) - 1] : undefined;
  const drawn = machine ?? (arm === 'none' ? nobody : undefined);
  const picture = drawn ? headPicture({ camp: '蜀' }, drawn) : facePicture(soldierLooks(arm, number));
  return toPng(picture, PORTRAIT_SCALE);
}

function card(name: string): Uint8Array {
  const looks = looksOfFace(name);
  return toPng(looks.id === WOLF ? cardPicture(looks, wolfCard) : cardPicture(looks), PORTRAIT_SCALE);
}

const heroes = heroNames.map((_, index) => index + 1);
const heroesAtWar = heroes.map(tacticsFaces.first);
const ownSkins = skins.flatMap((row) => row?.personelSkin.map(({ face }) => face).filter(Boolean) ?? []);
const faces = folder('img/faces', 'png');
const smallFaces = folder('img/Face_s', 'png');
const cards = folder('img/cards', 'png');
const busts = folder('img/busts', 'png');
const soldierFaces = folder('img/soldierface', 'png');
const heads = /^(?:GameResource\/)?img\/userIcon\/(.+)\.png$/;

export const portraitRecipes: Recipe[] = [
  {
    kind: 'faces',
    source: import.meta.url,
    matches: faces.matches,
    addresses: () =>
      [
        NOBODY,
        ...heroes,
        ...enemyNumbers,
        ...ownSkins,
        ...folkNames,
        ...[...heroes, ...soldierFigures].flatMap(tacticsFaces.of),
      ].map(faces.address),
    sameAs: (address) => faces.address(ownNumber(faces.name(address))),
    make: (address) => face(faces.name(address)),
  },
  {
    kind: 'small faces',
    source: import.meta.url,
    matches: smallFaces.matches,
    // Only a setting that is off makes the client ask for small faces, so none is painted ahead.
    addresses: () => [],
    make: (address) => face(smallFaces.name(address)),
  },
  {
    kind: 'heads that players choose',
    source: import.meta.url,
    matches: heads,
    addresses: () => [...heroes, ...wanderers].map((id) => `img/userIcon/${id}.png`),
    make: (address) => face(heads.exec(address)![1]!),
  },
  {
    kind: 'cards of heroes and enemies',
    source: import.meta.url,
    matches: cards.matches,
    addresses: () =>
      [...heroes, ...enemyNumbers, ...ownSkins, ...heroesAtWar, ...soldierFigures.map(tacticsFaces.first)].map(
        cards.address,
      ),
    sameAs: (address) => cards.address(ownNumber(cards.name(address))),
    make: (address) => card(cards.name(address)),
  },
  {
    kind: 'heroes from the chest up',
    source: import.meta.url,
    matches: busts.matches,
    addresses: () => [...heroes, ...heroesAtWar, ...wanderers].map(busts.address),
    sameAs: (address) => busts.address(ownNumber(busts.name(address))),
    make: (address) => toPng(bustPicture(looksOfFace(busts.name(address))), BUST_SCALE),
  },
  {
    kind: 'soldiers and machines',
    source: import.meta.url,
    matches: soldierFaces.matches,
    addresses: () => ['none_1', 'SOL_1', ...soldiers.flatMap((row) => row?.faceName ?? [])].map(soldierFaces.address),
    make: (address) => soldierFace(soldierFaces.name(address)),
  },
];
