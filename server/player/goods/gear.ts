/** Equipment: the pieces in the bag, and how a new one comes out of its row. */
import { random, randomBelow } from '../../../src/engine/base/random';
import type { EffectRow, EquipInstance, InstEffect, Table } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { owned, type Player } from '../../Realm';
import { refuse } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { type GearKind, gearRow } from '../tables';

interface Pieces {
  /** Numbers go up and are never given again. */
  last: number;
  /** What nobody wears, by its number. */
  bag: Record<number, EquipInstance>;
}

export const gear = owned<Pieces>('gear', ({ realm }) => {
  const bag: Pieces['bag'] = {};
  offers.startGear.forEach((piece, index) => {
    // Only values of its own grow when a piece is strengthened.
    const baseAttribute = [...(gearRow(realm, piece.type, piece.itemID)?.params ?? [])];
    bag[index + 1] = { ...piece, baseAttribute, selfID: index + 1 };
  });
  return { last: offers.startGear.length, bag };
});

/** What smelting has brought, and a ten-fold recast that is paid for and waits for its choice. */
export const workshop = owned('workshop', () => ({ smeltNum: 0, redUpNum: 0, tenRolls: 0 }));

/** The drawn values of an effect. */
export function drawn({ seid, randomType, traits }: EffectRow): InstEffect {
  const values = traits.map(({ code, dataId, value, valuemin, valuemax }) => {
    const [from, to] = [valuemin ?? Number(value), valuemax ?? Number(value)];
    return { code, dataId, value: Math.round((from + (to - from) * random()) * 1000) / 1000 };
  });
  return { seid, ...(randomType && { randomType }), traits: values };
}

function drawSome(table: Table<EffectRow>, pools: readonly number[], count: number): InstEffect[] {
  const left = table.filter((row): row is EffectRow => !!row && pools.includes(row.randomType!));
  const chosen: InstEffect[] = [];
  while (chosen.length < count && left.length) chosen.push(drawn(left.splice(randomBelow(left.length), 1)[0]!));
  return chosen;
}

/** A new piece for the player, with the effects that its row allows. */
export function newPiece(player: Player, kind: GearKind, id: number): EquipInstance {
  const row = gearRow(player.realm, kind, id) ?? refuse('没有这件装备');
  const { $fixeffect, $randomeffect } = player.realm.tables;
  const fixed = $fixeffect.filter((effect): effect is EffectRow => !!effect && row.fixeffect.includes(effect.seid));
  return keepPiece(player, {
    selfID: 0,
    itemID: id,
    type: kind,
    lv: 1,
    baseAttribute: [...row.params],
    specialEffectID: 0,
    fixEffect: fixed.map(drawn),
    randomEffects: drawSome($randomeffect, row.randomeffect, row.randomEffectCount),
  });
}

/** Puts a piece into the bag under a number of its own, also one that comes from another player. */
export function keepPiece(player: Player, piece: EquipInstance): EquipInstance {
  const pieces = gear(player);
  pieces.last += 1;
  const kept = { ...piece, selfID: pieces.last };
  pieces.bag[kept.selfID] = kept;
  return kept;
}

/** Takes a piece out of the bag. */
export function takePiece(player: Player, selfID: number): EquipInstance {
  const { bag } = gear(player);
  const piece = bag[selfID] ?? refuse('背包中没有这件装备');
  delete bag[selfID];
  return piece;
}

/** A piece in the bag, or one that a hero wears. */
export function ownPiece(player: Player, selfID: number): EquipInstance {
  const worn = Object.values(heroes(player)).flatMap(({ equips }) => equips);
  const piece = gear(player).bag[selfID] ?? worn.find((own) => own?.selfID === selfID);
  return piece ?? refuse('你没有这件装备');
}
