import { beforeEach, expect, it } from 'vitest';
import { GameDataManager } from '../../state/GameDataManager';
import { LanguageManager } from '../util/LanguageManager';
import { ActorsCfg } from './ActorsCfg';
import { ArmorsCfg } from './EquipCfg';
import { ItemsCfg } from './ItemsCfg';

const special = (sename: string, look: object) => ({ sename, Info: `${sename}甲&乙&丙`, realize: 1, img: 1, ...look });
const fixed = (effectType: number, valuemax: number) => ({
  sename: '势',
  Info: '物攻',
  effectType,
  traits: [{ valuemax }],
});

/** The text with its colours. "↑" and "↓" represent the arrows. */
const said = (text: string) =>
  text
    .replace(/<img src="[^"]*\/(up|down)arrows[^>]*>/g, (_, way) => (way === 'up' ? '↑' : '↓'))
    .replace(/<span style="font-family:[\w-]+;color:(#\w+)">(.*?)<\/span>/g, '[$1 $2]')
    .replace(/<[^>]*>/g, '');

beforeEach(() => {
  Object.assign(GameDataManager, {
    $dataSpecialMap: new Map([
      [3, special('破军', {})],
      [7, special('隐', { img: 0 })],
      [8, special('未', { realize: 0 })],
    ]),
    $dataFixEffectMap: new Map([
      [1, fixed(2, 0.05)],
      [2, fixed(2, -0.1)],
      [4, fixed(3, 2.5)],
      [5, fixed(1, 9)],
    ]),
  });
});

it('describes equipment: special effects, fixed ones, then a line for each random one', () => {
  GameDataManager.$dataArmors = [
    null,
    { id: 1, seid: '3&7&8&x', fixeffect: [1, 2, 4, 5, 6], randomEffectCount: 2 },
  ] as never;
  expect(ArmorsCfg.getInstance().getArmorsTraitsById(1).map(said)).toEqual([
    '[#aa1d1d 【破军】]破军甲和乙&丙',
    '[#aa1d1d 【势】]物攻&nbsp;&nbsp;↑[#1D882F 5%]',
    '[#aa1d1d 【势】]物攻&nbsp;&nbsp;↓[#aa1d1d -10%]',
    '[#aa1d1d 【势】]物攻&nbsp;&nbsp;↑[#1D882F 3]',
    '',
    '随机特性一',
    '随机特性二',
  ]);
});

it('returns copies of the current rows', () => {
  const row = { id: 5, name: '丹' };
  GameDataManager.$dataItems = [null, row] as never;
  const reader = ItemsCfg.getInstance();
  reader.getItemById('5')!.name = '别的';
  expect(reader.getItemById(5)!.name).toBe('丹');
  row.name = '大还丹';
  expect([reader.getItemById(5)!.name, reader.getItemById(6)]).toEqual(['大还丹', undefined]);
});

it('names the attributes of a hero', () => {
  LanguageManager.setData({ 'common_rich-hp': '血量:{1}', 'common_rich-ints': '法攻:{1}' });
  GameDataManager.$dataActors = [null, { id: 1, hp: 500, atk: 0, ints: 20, burst: 0 }] as never;
  expect(ActorsCfg.getInstance().getActorAttribute1(1)).toEqual(['血量:500', '法攻:20']);
});
