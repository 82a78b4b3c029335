import { beforeEach, describe, expect, it, vi } from 'vitest';
import { stageSize } from '../../engine/display/stageSize';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { formation, heroRecord, newGame, ownHeroes, equipRecord as weapon } from '../testing';
import { Game_Party } from './Game_Party';

const party = () => ObjectManager.$gameParty;
const item = (id: number) => GameDataManager.$dataItems[id];

beforeEach(() => newGame());

describe('items', () => {
  const owned = () =>
    party()
      .items()
      .map(({ id }) => [id, party().GetItemNumberById(id)]);

  it("have the numbers of the server, including those in the player's record", () => {
    Object.assign(GameDataManager.$playerInfo, { wood: 40, stone: 0 });
    party().restoreUserItemsFromServer([{ itemID: 109, count: 500 }, { itemID: 12, count: 3 }, { count: 9 }]);
    expect(owned()).toEqual([
      [12, 3],
      [124, 40],
    ]);
  });

  it('are removed from the list at exactly 0, and can be negative', () => {
    party().resetOneItem(12, 3);
    party().gainUserItem(item(12), -5);
    expect(owned()).toEqual([[12, -2]]);
    party().gainUserItem(item(12), 2);
    expect(owned()).toEqual([]);
  });
});

it("shards and fragments are stored in the player's record, even if there are none left", () => {
  const { $playerInfo: player, $dataWeapons } = GameDataManager;
  Object.assign(player, { soulitems: undefined, equipfragmentitems: undefined });
  party().gainSoul({ itemID: 7 }, 5);
  expect(player.soulitems).toEqual([{ actorid: 7, count: 5 }]);
  party().gainSoul({ id: 7 }, -5);
  expect(player.soulitems).toEqual([]);
  party().resetSoul({ actorid: 7, count: 0 });
  expect([player.soulitems, party().getSoulNum(8), party().soulCount(8)]).toEqual([
    [{ actorid: 7, count: 0 }],
    undefined,
    0,
  ]);

  for (const amount of [4, -4]) party().gainEquipFragment($dataWeapons[12]!, amount);
  expect(player.equipfragmentitems).toEqual([{ itemid: '12', itemtype: 'weapon', count: 0 }]);
  party().gainEquipFragment($dataWeapons[12]!, 3);
  party().reduceEquipFragment({ itemid: 12, itemtype: 'weapon', count: 3 });
  expect(player.equipfragmentitems).toEqual([]);
});

it('include one deed per house', () => {
  const deed = { mapID: 472, eventID: 9 };
  for (const amount of [1, 1, 0]) party().gainHouseItem(472, 9, amount, deed);
  expect(party()._houseItems).toEqual([deed]);
  party().gainHouseItem(472, 9, -1);
  expect(party()._houseItems).toEqual([]);
});

describe('equipment', () => {
  it('is counted with equipped pieces, unless the bag has none of this id', () => {
    const [hero] = ownHeroes(1);
    const row = GameDataManager.$dataWeapons[1];
    hero!.resetEquips([weapon(1)]);
    expect(party().numItems(row)).toBe(0);
    party().addEquipsFromServer([weapon(2), null, weapon(3)]);
    expect([party().numItems(row), party().numItems(party().weapons()[0])]).toEqual([3, 2]);
    party().loseItem(row, 1, weapon(2));
    expect(
      party()
        .weapons()
        .map(({ selfID }) => selfID),
    ).toEqual([3]);
  });

  it('is found by its number', () => {
    party().addEquipsFromServer([weapon(5, { type: 'armor' }), weapon(5)]);
    expect(party().getEquipBySelfId(5)?.itemtype).toBe('weapon');
    expect(party().getEquipData(5, 'armor')?.itemtype).toBe('armor');
    expect([party().deleteItemBySelfId(5)?.itemtype, party().equipItems()]).toEqual(['armor', []]);
  });

  it('gets the conditions of its effects, and never changes its table row', () => {
    const row = GameDataManager.$dataWeapons[1];
    const before = structuredClone(row);
    const trait = { code: 21, dataId: 2, value: 0.1 };
    GameDataManager.$dataFixEffectMap.set(800, { seid: 800, traits: [{ ...trait, user: 12, friend: '' }] } as never);
    party().addEquipsFromServer([weapon(1, { fixEffect: [{ seid: 800, traits: [{ ...trait }] }] })]);
    expect(party().weapons()[0]!.traits.at(-1)).toEqual({ ...trait, user: 12 });
    expect(row).toEqual(before);
  });
});

describe('the line-up', () => {
  const fighters = () =>
    party()
      .battleMembers()
      .map((hero) => hero.actorId());

  it('has the order of the party, without heroes on farms', () => {
    ownHeroes(5, 1, 9, 4);
    formation.formation = [[9, 1], [4, 77], []];
    party().allMembers()[3]!._isFarmer = 2;
    party().setBattleMembers();
    expect([fighters(), party().leader()?.actorId(), party().size()]).toEqual([[1, 9], 1, 4]);
    party().onBattleStart();
    expect(party().size()).toBe(2);
  });

  it("consists only of a story's guests while there are any", () => {
    const { $gameActors, $gameMap } = ObjectManager;
    const [own] = ownHeroes(1);
    vi.spyOn($gameMap, 'getIsTempFormation').mockReturnValue(true);
    formation.formation = [[1, 6], [], []];
    party().addTempActors(1, own!);
    party().addTempActors(6, $gameActors.actor(6));
    party().setBattleMembers();
    expect([fighters(), party().allMembers().length]).toEqual([[1, 6], 3]);
    party().clearTempActors();
    expect([$gameActors._data[6], $gameActors._data[1]]).toEqual([undefined, own]);
    vi.restoreAllMocks();
  });

  it('has its heroes restored after a story has changed them for its battle, or with newer data of the server', () => {
    const heroes = ownHeroes(1, 2);
    const [own] = heroes.map((hero) => hero._equips);
    for (const hero of heroes) {
      const { _level, _equips } = hero;
      hero.setLevel(99);
      hero.initEnemyEquips();
      party().addChangedHero(hero, { _level, _equips });
      party().addTempActors(hero.actorId(), hero);
    }
    ObjectManager.$gameActors.refreshActors([heroRecord(2, { lv: 11 })]);
    party().clearTempActors();
    expect([heroes[0]!._equips, ...heroes.map(({ level }) => level)]).toEqual([own, 10, 11]);
  });

  it('contains each hero once, and none that the tables lack', () => {
    party().addActorsFromServer([heroRecord(1), heroRecord(1), { actorID: 99_999, classID: 1 }]);
    expect(party()._actors).toEqual([1]);
  });

  it('has the state of its formation in map mode', () => {
    const [hero] = ownHeroes(1);
    GameDataManager.$gameFormations[1]!.buff = [{ atk: 0.1 }];
    party().updatePartyFormationBuff();
    expect(hero!.formationBuff(2)).toBe(0.1);
    GameDataManager.$gameConfig = [{ key: 'UIshiyongbanben', value: 2 }] as never;
    party().updatePartyFormationBuff();
    expect(hero!.formationBuff(2)).toBe(0);
  });
});

it('speed and traits determine which side attacks first', () => {
  const [hero] = ownHeroes(1);
  let speed = 80;
  vi.spyOn(hero!, 'burst', 'get').mockImplementation(() => speed);
  const rates = () => [party().ratePreemptive(80), party().rateSurprise(80)];
  expect(rates()).toEqual([0.05, 0.03]);
  speed = 79;
  expect(rates()).toEqual([0.03, 0.05]);
  hero!.traitObjects = () => [{ traits: [2, 3].map((dataId) => ({ code: 64, dataId, value: 1 })) }];
  expect(rates()).toEqual([0.12, 0]);
});

function sidesOn(width: number): Game_Party {
  const { width: usual } = stageSize;
  stageSize.width = width;
  const party = new Game_Party();
  stageSize.width = usual;
  return party;
}

it.each([
  [1920, [300, 240, 213], [980, 1040]],
  [960, [150, 90, 106], [490, 550]],
])('on a stage %i wide, both sides are placed around the centre', (width, [first, last, size], enemies) => {
  const { _actorCoordinates: own, _enemyCoordinates: other } = sidesOn(width);
  expect([own[0]![0]!.x, own[0]![2]!.x, GameDataManager.ACTOR_SPRITE_WIDTH]).toEqual([first, last, size]);
  expect([other[0]![0]!.x, other[0]![2]!.x]).toEqual(enemies);
  expect(own[1]![1]!.y).toBe(540);
});

it('the lowest row of a battle is in view in the widest window, too', () => {
  const lowest = sidesOn(3000)._actorCoordinates[0]![2]!;
  expect(lowest.y + GameDataManager.ACTOR_SPRITE_HEIGHT).toBeLessThan(stageSize.height);
});
