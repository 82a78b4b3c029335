/** Configuration values, by the names that the client gives them. Realms of wars differ in a few. */
import { STAMINA_PRICE_ROW } from '../../src/state/ids';
import type { ConfigRow, Table } from '../../src/state/rows';
import { gradeSteps } from '../offers/shopGoods';
import { table } from './build';
import { itemIds } from './items/ids';
import { FRUIT_TEACHES } from './items/materials';

/** Coins for one point of stamina. */
const STAMINA_PRICE = 100;

/** Switches are on with 1 and off with 0. */
const values: Record<string, string | number> = {
  // The mode of the realm: 1 for maps, 2 for wars.
  UIshiyongbanben: 1,
  // Skins change the figure and the statistics of whoever wears them.
  skinkaiqi: 1,
  // Fruits for statistics: what each adds, how many a hero may eat for each of his levels, and, on realms of wars, how
  // many of one kind.
  liuweiguochiyigejiadeshuxing: 2,
  xiaohaoliuweiguodedengjixianzhi: 20,
  dangeguozishangxian: 999,
  // Fruits of experience: whether the leader may eat them, and what each teaches.
  zhujuechijingyanguoxianzhi: 1,
  jingyanguozengjiadeshuzhi: FRUIT_TEACHES.map,
  // Other heroes may pass the leader's level.
  wujiangdengjishifouchaoguozhujue: 0,
  // Fights in the arena each day: free ones, and paid ones for each VIP level.
  jingjichangmianfeicishu: 5,
  jingjichangfufeicishu: 2,
  // What a turn of the wheel of fortune costs: the item, and how many.
  shouhunzhuanpansuoxudaojuID: itemIds.wheelTicket,
  shouhunzhuanpansuoxudaojushuliang: 1,
  // All battles are reported to the statistics.
  gettabattlereport: 0,
  // Pictures are freed after every scene: with 1 those of things and figures, with 2 most others, too.
  gettactorimgclear: 0,
  // The player can change his name.
  getchangenameopen: 1,
  // Figures with skeletons move by these, not by single pictures.
  shifoushiyonggugedonghua: 1,
  // Pictures in high resolution.
  shifoushiyonggaoqingfenbianlv: 0,
  // Items can be used in wars.
  daojukaiqi: 1,
  // Red dots.
  redpointkaiqi: 1,
  // The world bosses, whose health is the same for all players.
  quanfuboss: 1,
  // The server tells of public fruit trees.
  publicTreeSocket: 1,
  // Maps with tiles of 144 pixels instead of 96.
  BigMap: 0,
  // Level of the leader from which on bonds open.
  jibankaifangdengji: 5,
  // Guided steps are left out.
  shifouguanbiyindaogongneng: 0,
  // Guests can bind a phone number.
  shifoubangdingshoujihao: 1,
  // Errands of the day, with their page in the book.
  xingxiazhangyikaiqi: 1,
  imageCharacterScale: 1,
  imageBattleCharacterScale: 1,
  // The pawnshop has boxes for points.
  shifouyoujifenbaoxiang: 1,
  // The menu has a button for packs.
  displayTeHuiLiBao: 1,
  stepsForGradesOfGear: gradeSteps.join('&'),
};

const tacticsValues: typeof values = {
  ...values,
  UIshiyongbanben: 2,
  jingyanguozengjiadeshuzhi: FRUIT_TEACHES.tactics,
};

export function configuration(tactics: boolean): Table<ConfigRow> {
  const rows = Object.entries(tactics ? tacticsValues : values).map(([key, value]) => ({ key, value }));
  const spare = Array.from({ length: STAMINA_PRICE_ROW - 1 - rows.length }, (_, index) => ({
    key: `beiyong${index + 1}`,
    value: 0,
  }));
  return table([...rows, ...spare, { key: 'tilijiage', value: STAMINA_PRICE }]);
}
