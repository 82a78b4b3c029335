/** Weapons and armour: the pieces in the bag, and how new ones are made. */
import { random, randomBelow } from '../../../src/engine/base/random';
import type { EffectRow, EquipInstance, InstEffect, Table } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { type Player, perPlayer } from '../../Realm';
import { refuse } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { type GearKind, gearRow } from '../tables';

interface Pieces {
  /** The highest number of a piece so far. No number is used twice. */
  last: number;
  /** Pieces that no hero wears, by their numbers. */
  bag: Record<number, EquipInstance>;
}

export const gear = perPlayer<Pieces>('gear', ({ realm }) => {
  const bag: Pieces['bag'] = {};
  offers.startGear.forEach((piece, index) => {
    // Strengthening a piece changes these values, so they must not be those of the shared row.
    const baseAttribute = [...(gearRow(realm, piece.type, piece.itemID)?.params ?? [])];
    bag[index + 1] = { ...piece, baseAttribute, selfID: index + 1 };
  });
  return { last: offers.startGear.length, bag };
});

/** Points from smelting, and a ten-fold recast that is paid for while the player still chooses. */
export const workshop = perPlayer('workshop', () => ({ smeltNum: 0, redUpNum: 0, tenRolls: 0 }));

/** Draws the values of an effect. */
export function drawEffectValues({ seid, randomType, traits }: EffectRow): InstEffect {
  const values = traits.map(({ code, dataId, value, valuemin, valuemax }) => {
    const [from, to] = [valuemin ?? Number(value), valuemax ?? Number(value)];
    return { code, dataId, value: Math.round((from + (to - from) * random()) * 1000) / 1000 };
  });
  return { seid, ...(randomType && { randomType }), traits: values };
}

function drawSome(table: Table<EffectRow>, pools: readonly number[], count: number): InstEffect[] {
  const remaining = table.filter((row): row is EffectRow => !!row && pools.includes(row.randomType!));
  const chosen: InstEffect[] = [];
  while (chosen.length < count && remaining.length)
    chosen.push(drawEffectValues(remaining.splice(randomBelow(remaining.length), 1)[0]!));
  return chosen;
}

/** Makes a piece with effects that its row allows, and puts it into the bag. */
export function newPiece(player: Player, kind: GearKind, id: number): EquipInstance {
  const row = gearRow(player.realm, kind, id) ?? refuse('没有这件装备');
  const { $fixeffect, $randomeffect } = player.realm.tables;
  const fixed = $fixeffect.filter((effect): effect is EffectRow => !!effect && row.fixeffect.includes(effect.seid));
  return addPiece(player, {
    selfID: 0,
    itemID: id,
    type: kind,
    lv: 1,
    baseAttribute: [...row.params],
    specialEffectID: 0,
    fixEffect: fixed.map(drawEffectValues),
    randomEffects: drawSome($randomeffect, row.randomeffect, row.randomEffectCount),
  });
}

/** Puts a piece into the bag under a new number. A piece from another player needs one, too. */
export function addPiece(player: Player, piece: EquipInstance): EquipInstance {
  const pieces = gear(player);
  pieces.last += 1;
  const numbered = { ...piece, selfID: pieces.last };
  pieces.bag[numbered.selfID] = numbered;
  return numbered;
}

export function removePiece(player: Player, selfID: number): EquipInstance {
  const { bag } = gear(player);
  const piece = bag[selfID] ?? refuse('背包中没有这件装备');
  delete bag[selfID];
  return piece;
}

/** Finds a piece in the bag or on a hero. */
export function findPiece(player: Player, selfID: number): EquipInstance {
  const worn = Object.values(heroes(player)).flatMap(({ equips }) => equips);
  const piece = gear(player).bag[selfID] ?? worn.find((candidate) => candidate?.selfID === selfID);
  return piece ?? refuse('你没有这件装备');
}
