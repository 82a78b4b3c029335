/** The atlases of the screens. Code can also ask for each of their pictures as a file of its own. */
import { type AtlasPicture, makeAtlas } from '../atlas';
import { drawing } from '../canvas';
import { toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { battlePictures, choicePictures, duelPictures, tacticsPictures } from './battles';
import { arrows, publicPictures, publicPictures2 } from './common';
import * as features from './features';
import { equipmentPictures, heroPictures } from './heroes';

const atlases: Readonly<Record<string, () => AtlasPicture[]>> = {
  UI_Public_PList: publicPictures,
  UI_Public2_PList: publicPictures2,
  NewUI_Activity_GQ_PList: features.activityPictures,
  NewUI_FirstPay_Plist: features.offerPictures,
  NewUI_Mission_PList: features.titlePicture('任务'),
  NewUI_Public2_GQ_PList: features.sharedBars,
  NewUI_Public_GQ_PList: features.sharedPanels,
  NewUI_RenWu_GQ_PList: features.titlePicture('人物'),
  NewUI_ServerList_GQ_PList: features.serverPictures,
  NewUI_WuJiang_GQ_PList: heroPictures,
  NewUI_ZhuangBei_GQ_PList: equipmentPictures,
  UI_Battle_PList: battlePictures,
  UI_QiTianLe_Plist: features.titlePicture('七天乐'),
  UI_Shop_PList: features.shopPictures,
  UI_training_PList: features.titlePicture('训练'),
  NewUI_SBattle_PList: tacticsPictures,
  UI_Selection_PList: choicePictures,
  UI_BattleSceneAnim_PList: duelPictures,
};

/** Pixels drawn for each pixel shown. */
const SCALE = 2;

const packed = new RegExp(`^res/atlas/image/(${Object.keys(atlases).join('|')})\\.Dir\\.(?:atlas|png)$`);

function pack(address: string): Uint8Array {
  const pieces = atlases[packed.exec(address)![1]!]!();
  const widest = Math.max(...pieces.map(({ width }) => width));
  const area = pieces.reduce((sum, { width, height }) => sum + width * height, 0);
  return makeAtlas(address, pieces, { scale: SCALE, width: Math.ceil(Math.max(widest + 2, Math.sqrt(area) * 1.1)) });
}

/** Pictures of all atlases, by the address that screens use. */
const byAddress = new Map<string, AtlasPicture>(
  Object.entries(atlases).flatMap(([atlas, made]) =>
    made().map((piece) => [`image/${atlas}.Dir/${piece.name}`, piece] as const),
  ),
);
for (const arrow of arrows) byAddress.set(`res/UI/loadimg/common/${arrow.name}`, arrow);

export const isPacked = (address: string) => byAddress.has(address) && address.startsWith('image/');

export const screenRecipes: Recipe[] = [
  {
    kind: 'atlases of the screens',
    source: import.meta.url,
    matches: packed,
    addresses: () =>
      Object.keys(atlases).flatMap((name) => ['atlas', 'png'].map((ending) => `res/atlas/image/${name}.Dir.${ending}`)),
    make: pack,
  },
  {
    kind: 'single pictures of the screens',
    source: import.meta.url,
    matches: new RegExp(`^(${[...byAddress.keys()].join('|').replaceAll('.', '\\.')})$`),
    // Pictures of an atlas are made as single files only when somebody asks for one.
    addresses: () => [...byAddress.keys()].filter((address) => !isPacked(address)),
    make(address) {
      const { width, height, draw } = byAddress.get(address)!;
      return toPng(drawing(width, height, draw, SCALE), SCALE);
    },
  },
];
