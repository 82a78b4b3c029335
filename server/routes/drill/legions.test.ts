import { beforeEach, expect, it } from 'vitest';
import { formatReceive } from '../../../src/net/formatReceive';
import type { Legion } from '../../../src/net/routes/drill';
import { newGame } from '../../../src/party/testing';
import { ManoeuvreDataBranchManage } from '../../../src/screens/drill/data/ManoeuvreDataBranchManage';
import '../../../src/screens/drill/data/ManoeuvreDataManage';
import { soldierId } from '../../../world/tables/features/drill/soldiers';
import { heroId } from '../../../world/tables/heroes/roster';
import { soldierStatesOf } from '../../player/drill/records';
import { research } from '../../player/drill/research';
import { army, countSoldiers } from '../../player/drill/soldiers/army';
import { addHero } from '../../player/heroes/heroes';
import { loosePlayer } from '../../player/testing';
import type { Player } from '../../Realm';
import { answers } from './legions';

const ARCHERS = soldierId(1, 1);
const INFANTRY = soldierId(2, 1);
const CAVALRY = soldierId(3, 1);
const HERO = heroId('赵云');
const LEGIONS = 41;
const FLAG = 70;
const BETTER_FLAG = 80;
let player: Player;

/** The legions in a reply, as the client stores them. */
const ask = (route: keyof typeof answers, fields: object = {}): Legion[] => {
  const answer = answers[route] as unknown as (who: Player, fields: object) => { soliderLegionData: Legion[] };
  const reply = answer(player, fields);
  formatReceive({ state: 0, data: {}, ...reply });
  return reply.soliderLegionData;
};
const members = (counts: object = { [ARCHERS]: 10 }, actorID = 0, flagID: number | null = null) => ({
  actorID,
  flagID,
  soliderID: Object.keys(counts).map(Number),
  soliderNum: Object.values(counts) as number[],
});
const found = (legionName: string, ...own: Parameters<typeof members>) =>
  ask('solider/createLegion', { legionName, ...members(...own) });

beforeEach(() => {
  newGame();
  player = loosePlayer('map');
  research(player).levels[5][LEGIONS] = 1;
  addHero(player, HERO);
  const ownArmy = army(player);
  Object.assign(ownArmy.soldiers, { [ARCHERS]: 150, [INFANTRY]: 30, [CAVALRY]: 5 });
  for (const [id, value] of [
    [FLAG, 5],
    [BETTER_FLAG, 8],
  ] as const) {
    ownArmy.flags.push({ id, row: 1, quality: 4, effects: [{ id: 2, traits: [{ code: 2, value, soldiertype: 5 }] }] });
  }
});

it('founds and changes legions within what the player has', () => {
  const [, legion] = found('龙骧营', { [ARCHERS]: 20, [INFANTRY]: 30 }, HERO, FLAG);
  expect(legion).toMatchObject({ legionName: '龙骧营', actorID: HERO, flagID: FLAG, soliderNumber: [20, 30] });
  const { legionID } = legion!;
  const changes = (...own: Parameters<typeof members>) => ask('solider/updateLegion', { legionID, ...members(...own) });
  expect(changes({ [CAVALRY]: 5 }, HERO, FLAG)[1]).toMatchObject({ soliderID: [CAVALRY], flagID: FLAG });
  expect([ARCHERS, INFANTRY].map((kind) => countSoldiers(player, kind).home)).toEqual([140, 30]);

  const other = { legionID: 1 };
  const refusals: [reason: string, press: () => unknown][] = [
    ['数量已达上限', () => found('虎贲营')],
    ['空闲人数不足', () => changes({ [CAVALRY]: 6 })],
    ['兵种数量', () => changes({ [ARCHERS]: 1, [INFANTRY]: 1, [CAVALRY]: 1 })],
    ['数量有误', () => changes({ [ARCHERS]: 0 })],
    ['请选择士兵', () => changes({})],
    ['没有这位武将', () => changes({ [ARCHERS]: 1 }, HERO + 1)],
    ['没有这面旗帜', () => changes({ [ARCHERS]: 1 }, 0, 9)],
    ['其他军团', () => ask('solider/updateLegion', { ...other, ...members({ [ARCHERS]: 1 }, HERO) })],
    ['其他军团', () => ask('solider/updateLegion', { ...other, ...members({ [ARCHERS]: 1 }, 0, FLAG) })],
  ];
  for (const [reason, press] of refusals) expect(press, reason).toThrow(reason);
  expect(army(player).legions[1]!.soldiers).toEqual([{ kind: CAVALRY, count: 5 }]);
  army(player).legions[1]!.defends = true;
  expect(() => changes()).toThrow('防守');
});

it.each([
  ['', '一至五个字'],
  ['天下第一营寨', '一至五个字'],
  ['<b>', '非法字符'],
  ['乡勇营', '同名'],
])('refuses to call a legion "%s"', (name, reason) => {
  expect(() => found(name)).toThrow(reason);
});

it.each<[why: string, all: number, own: number, flag: number | null, chosen: number | null, free: number]>([
  ['without a flag', 150, 40, null, null, 90],
  ['with its flag', 150, 95, FLAG, FLAG, 95],
  ['with a better flag', 150, 95, FLAG, BETTER_FLAG, 98],
  ['without the flag that it had', 150, 95, FLAG, null, 90],
  ['with another flag and nobody left at home', 50, 40, FLAG, BETTER_FLAG, 40],
])('offers as many soldiers as the server takes: %s', (_, all, own, flag, chosen, free) => {
  army(player).soldiers[ARCHERS] = all;
  const legion = found('龙骧营', { [ARCHERS]: own }, 0, flag)[1]!;
  formatReceive({ state: 0, data: {}, soliderTraningData: soldierStatesOf(player) });
  const offered = ManoeuvreDataBranchManage.getInstance().getLegionSoldierData([], legion, chosen, legion);
  expect(offered.find(({ id }) => id === ARCHERS)?.count).toBe(free);
  const takes = (count: number) =>
    ask('solider/updateLegion', { legionID: legion.legionID, ...members({ [ARCHERS]: count }, 0, chosen) });
  expect(() => takes(free + 1)).toThrow();
  takes(free);
});

it('a legion keeps whom a flag has brought when the flag is worn out, and takes nobody else', () => {
  const { legionID } = found('龙骧营', { [ARCHERS]: 95 }, 0, FLAG)[1]!;
  const ownArmy = army(player);
  ownArmy.flags = [];
  ownArmy.legions[1]!.flag = 0;
  const takes = (count: number) => ask('solider/updateLegion', { legionID, ...members({ [ARCHERS]: count }, HERO) });
  expect(takes(95)[1]).toMatchObject({ actorID: HERO, soliderNumber: [95] });
  expect(() => takes(96)).toThrow('上限');
  takes(91);
  expect(() => takes(95)).toThrow('上限');
});
