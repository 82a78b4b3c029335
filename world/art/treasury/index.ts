/** Recipes for the screens of purchases: packs of ingots, cards, the counter, and the garden of rewards. */
import type { Pen } from '../canvas';
import { type Pictures, painted } from '../painted';
import type { Recipe } from '../Recipe';
import {
  type BranchName,
  branch,
  branchNames,
  branchSize,
  GARDEN,
  garden,
  type OfferName,
  offerNames,
  PETAL,
  petal,
} from './garden';
import {
  ABACUS,
  abacus,
  CARD,
  type CardName,
  CLOTH,
  card,
  cardNames,
  cloth,
  GIFT,
  gift,
  HALL,
  hall,
  INGOTS,
  ingots,
  NICHE,
  niche,
} from './shop';

const PACKS = [0, 1, 2, 3, 4, 5];

const pictures: Pictures = {
  ...Object.fromEntries(
    PACKS.map((place) => [
      `UI_Public_PList.Dir/Public_recharge_icon0${place + 1}`,
      { size: NICHE, draw: (pen: Pen) => niche(pen, place) },
    ]),
  ),
  ...Object.fromEntries(
    cardNames.map((name: CardName) => [`pay/${name}`, { size: CARD, draw: (pen: Pen) => card(pen, name) }]),
  ),
  ...Object.fromEntries(
    offerNames.map((name: OfferName) => [`pay/${name}`, { size: GARDEN, draw: (pen: Pen) => garden(pen, name) }]),
  ),
  ...Object.fromEntries(
    branchNames.map((name: BranchName) => [
      `pay/branch_${name}`,
      { size: branchSize(name), draw: (pen: Pen) => branch(pen, name) },
    ]),
  ),
  'pay/gift': { size: GIFT, draw: gift },
  'pay/hall': { size: HALL, draw: hall },
  'pay/cloth': { size: CLOTH, draw: cloth },
  'pay/abacus': { size: ABACUS, draw: abacus },
  'pay/ingots': { size: INGOTS, draw: ingots },
  'pay/petal': { size: PETAL, draw: petal },
};

export const recipes: Recipe[] = [painted('pictures of purchases', 'image/*.png', pictures)];
