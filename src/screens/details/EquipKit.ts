/** Describes a piece of equipment in words: what it does, and who may wear it. */
import { CMath } from '../../app/util/CMath';
import { splitTaskEquip } from '../../map/requests/splitTaskEquip';
import { readEffects } from '../../party/equipment/readEffects';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ClassesCfg } from '../../state/readers/ClassesCfg';
import type { EffectRow, EquipStats, InstEffect, SpecialEffectRow, Trait } from '../../state/rows';
import { idsOf } from '../../things/idsOf';

type Value = (value: number, places: number) => string;
const percent = (share: number, places: number) => `${(Math.abs(share) * 100).toFixed(places)}%`;

/**
 * How an effect's value is written, by the kind of the effect: as the difference of a factor from 1, as a rate, or as a
 * plain number. Other kinds show no value.
 */
const VALUES: ReadonlyMap<unknown, Value> = new Map<unknown, Value>([
  [1, (value, places) => percent(1 - value, places)],
  [2, percent],
  [3, (value, places) => value.toFixed(places)],
]);

type Effect = EffectRow | SpecialEffectRow;

/** Text of an effect's value, or of the range from which it will be drawn. */
function valueText({ effectType, weishu }: Effect, ...values: unknown[]): string {
  const write = VALUES.get(effectType);
  const known = values.filter((value) => value !== undefined);
  const texts = write ? known.map((value) => write(Number(value), weishu || 0)) : [];
  return [...new Set(texts)].join('~');
}

const effectLines = (effect: Effect, value: string) => `【${effect.sename}】${effect.Info}${value}`.split('\n');

const innateEffects = (seid: EquipStats['seid']): string[] =>
  idsOf(seid).flatMap((id) => {
    const effect: SpecialEffectRow | undefined = GameDataManager.$dataSpecialMap?.get(id);
    return effect?.realize === 1 && effect.img !== 0
      ? effectLines(effect, valueText(effect, effect.traits?.[0]?.value))
      : [];
  });

/** Effects of a piece that somebody owns, with the piece's own values. */
const ownedEffects = (effects: EquipStats['fixEffect'], rows: ReadonlyMap<number, EffectRow> | null): string[] =>
  (effects ?? []).flatMap((effect: InstEffect | null) => {
    const row = effect?.seid ? rows?.get(Number(effect.seid)) : undefined;
    return row ? effectLines(row, valueText(row, effect!.traits?.[0]?.value)) : [];
  });

/** Effects of a piece that nobody owns yet: ranges of values, and a line for each random effect. */
function possibleEffects({ fixeffect, randomeffect, randomEffectCount }: EquipStats): string[] {
  const fixed = (fixeffect ?? []).flatMap((id) => {
    const row = id ? GameDataManager.$dataFixEffectMap?.get(Number(id)) : undefined;
    const { valuemin, valuemax }: Partial<Trait> = row?.traits[0] ?? {};
    return row ? effectLines(row, valueText(row, valuemin, valuemax)) : [];
  });
  const count = randomeffect?.length ? randomEffectCount || 0 : 0;
  const name = Functions.getMultilingualString(57, 1, '随机特性');
  const random = Array.from({ length: count }, (_, index) => `${name}${CMath.getInstance().toChinesNum(index + 1)}\n`);
  return [...fixed, ...random];
}

export const EquipKit = {
  readEffects,
  splitTaskEquip,

  /** Lines that describe all effects of a piece. */
  getDesData(piece: EquipStats): string[] {
    const { fixEffect, randomEffects } = piece;
    const ownEffects = [
      ...ownedEffects(fixEffect, GameDataManager.$dataFixEffectMap),
      ...ownedEffects(randomEffects, GameDataManager.$dataRandomEffectMap),
    ];
    return [...innateEffects(piece.seid), ...ownEffects, ...(fixEffect || randomEffects ? [] : possibleEffects(piece))];
  },

  /** Names of the classes that may wear a piece, three to a line. */
  getClassData(piece: EquipStats): string[] {
    const names = ClassesCfg.getInstance().getUseEquipClassesNames(piece);
    return Array.from({ length: Math.ceil(names.length / 3) }, (_, index) => {
      const line = names.slice(index * 3, index * 3 + 3);
      return line.join(' ') + (line.length === 3 ? '\n' : '');
    });
  },
};

declare module '../../services' {
  interface Services {
    EquipKit: typeof EquipKit;
  }
}
services.EquipKit = EquipKit;
