/** Configuration values. The tactics servers differ in a few of them. */
import { STAMINA_PRICE_ROW } from '../../src/state/ids';
import type { ConfigRow, Table } from '../../src/state/rows';
import { gradeSteps } from '../offers/shopGoods';
import { table } from './build';
import { itemIds } from './items/ids';
import { FRUIT_TEACHES } from './items/materials';

/** Coins for one point of stamina. */
const STAMINA_PRICE = 100;

const values: Record<string, string | number> = {
  UIshiyongbanben: 1,
  skinkaiqi: 1,
  liuweiguochiyigejiadeshuxing: 2,
  xiaohaoliuweiguodedengjixianzhi: 20,
  dangeguozishangxian: 999,
  zhujuechijingyanguoxianzhi: 1,
  jingyanguozengjiadeshuzhi: FRUIT_TEACHES.map,
  wujiangdengjishifouchaoguozhujue: 0,
  jingjichangmianfeicishu: 5,
  jingjichangfufeicishu: 2,
  shouhunzhuanpansuoxudaojuID: itemIds.wheelTicket,
  shouhunzhuanpansuoxudaojushuliang: 1,
  gettabattlereport: 0,
  gettactorimgclear: 0,
  getchangenameopen: 1,
  shifoushiyonggugedonghua: 1,
  shifoushiyonggaoqingfenbianlv: 0,
  daojukaiqi: 1,
  redpointkaiqi: 1,
  quanfuboss: 1,
  publicTreeSocket: 1,
  BigMap: 0,
  jibankaifangdengji: 5,
  shifouguanbiyindaogongneng: 0,
  shifoubangdingshoujihao: 1,
  xingxiazhangyikaiqi: 1,
  imageCharacterScale: 1,
  imageBattleCharacterScale: 1,
  shifouyoujifenbaoxiang: 1,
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
