import { expect, it, vi } from 'vitest';
import type { Game_Battler } from '../../../src/party/battlers/Game_Battler';
import type { Game_Troop } from '../../../src/party/enemies/Game_Troop';
import type { Game_Actor } from '../../../src/party/heroes/Game_Actor';
import { formation, heroRecord, newGame, ownHeroes } from '../../../src/party/testing';
import { showRankedHero } from '../../../src/screens/menu/rankings/rankedHero';
import { services } from '../../../src/services';
import { ObjectManager } from '../../../src/state/ObjectManager';
import type { EquipInstance, EquipRow, HeroRecord, Table, Trait } from '../../../src/state/rows';
import { STATISTICS } from '../../../src/state/statistics';
import { tablesOf } from '../../../world/index';
import type { Player } from '../../Realm';
import { newPiece } from '../goods/gear';
import { loosePlayer } from '../testing';
import { statistics, traitsOf } from './strength';

const tables = tablesOf('map');
const exclusive = tables.$fixeffect.find((effect) => effect?.traits.some(({ user }) => user))!;

/** A piece with an additional share of attack, and with a trait that serves only one hero. */
const piece = (type: 'weapon' | 'armor', itemID: number, lv: number): EquipInstance => {
  const row = tables[type === 'weapon' ? '$dataWeapons' : '$dataArmors'][itemID]!;
  const traits = [{ code: 21, dataId: 2, value: 0.1 }];
  const [{ code, dataId }] = exclusive.traits as [Trait];
  return {
    selfID: itemID * 10 + lv,
    itemID,
    type,
    lv,
    baseAttribute: [...row.params],
    specialEffectID: 0,
    fixEffect: [
      { seid: 1, traits },
      { seid: exclusive.seid, traits: [{ code, dataId, value: 0.2 }] },
    ],
    randomEffects: [],
  };
};

const inSuit = (rows: Table<EquipRow>) => rows.find((row) => row?.suitid)!.id;
const suitPieces = [piece('weapon', inSuit(tables.$dataWeapons), 2), piece('armor', inSuit(tables.$dataArmors), 2)];
for (const worn of suitPieces) worn.suitEffect = 1;

/** A skin of the leader that has an effect. */
const OWN_SKIN = 1001;

const shownOf = ({ hp, mp, atk, def, ints, intsdef, burst, fortune }: Game_Battler) => ({
  hp,
  mp,
  atk,
  def,
  ints,
  intsdef,
  burst,
  fortune,
});

/** The values that another player sees when he opens the hero from a ranking. */
function seenByOthers(player: Player, record: HeroRecord) {
  const showActorInfo = vi.fn<(hero: Game_Actor) => void>();
  const reply = { state: 0, data: record, allTrailts: traitsOf(player, record) };
  Object.assign(services, {
    HttpManager: { playeractordetail: (_uid: number, _id: number, answer: (sent: object) => void) => answer(reply) },
    HeroInfoController: { getInstance: () => ({ showActorInfo }) },
  });
  showRankedHero(2, record.actorID);
  return shownOf(showActorInfo.mock.lastCall![0]);
}

/** The values of each hero when he fights alone against another player. */
const asRivals = (records: readonly HeroRecord[]) =>
  records.map((record) => {
    const troop = ObjectManager.$gameTroop as Game_Troop;
    const lineup = { heroformationtype: 1, heroformation: [[record.actorID]], civilianPostId: 0, militaryPostId: 0 };
    troop.setupUseServerData({ ...lineup, enemies: [record] });
    const [rival] = troop.members();
    rival!.recoverAll();
    return shownOf(rival!);
  });

it.each(['map', 'tactics'] as const)('a hero of the %s realms is as strong to others as on his own page', (mode) => {
  newGame({}, mode);
  ownHeroes();
  const player = { uid: 1, realm: { mode, tables: tablesOf(mode) } } as unknown as Player;
  const records = [1, 17, 24, 61].map((id, index) =>
    heroRecord(id, {
      lv: 1 + index * 12,
      isHealthy: true,
      plusAttribute: [0, 0, index, 0, 0, 0, 0, 0],
      plusAttributeStandard: [index, 0, 2, 0, 0, 1],
      plusAttributeGrade: [3, 3, 0, index, 0, 0, 1, 0],
      dressedSkin: index ? 0 : OWN_SKIN,
      grailAddAttr: {
        growAttr: [3, 1, 0.5, 0.5, 0, 0, 0, 0],
        fixAddAttr: [0, 2, 0, 0, 0, 0],
        baseAttrAdd: [12, 0, 7, 0, 0, 0],
        skillAdd: [],
      },
      equips:
        index === 3 ? suitPieces : [piece('weapon', 30 + index, 1 + index * 3), piece('armor', 20 + index, 5), null],
    }),
  );
  ObjectManager.$gameActors.addActors(records);
  const shown = records.map(({ actorID }) => {
    const hero = ObjectManager.$gameActors.actor(actorID);
    hero.recoverAll();
    return shownOf(hero);
  });
  expect(records.map((record) => statistics(player, record))).toEqual(shown);
  expect(records.map((record) => seenByOthers(player, record))).toEqual(shown);
  expect(asRivals(records)).toEqual(shown);
  // In a line-up, the bonus of the formation is added.
  const heroes = ObjectManager.$gameActors;
  Object.assign(formation, { formationType: 7, formation: [[records[1]!.actorID, 0, records[2]!.actorID]] });
  ObjectManager.$gameParty.updatePartyFormationBuff();
  const inLine = records.map(({ actorID }) => shownOf(heroes.actor(actorID)));
  expect(records.map((record) => statistics(player, record, formation))).toEqual(inLine);
});

it.each(['map', 'tactics'] as const)('begins a piece of a %s realm with the values that the shop shows', (mode) => {
  const player = loosePlayer(mode);
  const row = player.realm.tables.$dataArmors[1]!;
  expect(newPiece(player, 'armor', row.id).baseAttribute).toEqual(STATISTICS.map((name) => row[name]));
});
