/** Collects the texts that describe a thing. Items, equipment and heroes have different facts, but one form. */
import { ITEM_TYPES, UtilsFunction } from '../../app/util/UtilsFunction';
import { roundToHundredths } from '../../engine/base/num';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { ClassesCfg } from '../../state/readers/ClassesCfg';
import type { ActorRow, EquipStats, ItemRow } from '../../state/rows';
import { STATISTICS } from '../../state/statistics';
import { valueName } from '../../state/valueNames';
import { gradeText } from '../../things/gradeText';
import { idsOf } from '../../things/idsOf';
import { isHero, ownedOf } from '../../things/thing';
import { EquipKit } from './EquipKit';

const TEXTS = 66;
const GROWS_BY_LEVEL = 0;

const text = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

interface Section {
  heading: string;
  text: string;
}

export interface Description {
  name: string;
  kind: string;
  quality: number;
  grade?: string;
  owned?: string;
  /** The first values of equipment, each with its name. */
  values?: readonly (readonly [name: string, value: number])[];
  sections: readonly Section[];
}

// ---------------------------------------------------------------- items

/** Values of an item, three to a line. The ones after the sixth are written with a colon. */
function itemValues(item: ItemRow): string {
  const values = STATISTICS.flatMap((field) => {
    const value = item[field] ?? 0;
    return value > 0 ? [{ name: valueName('item', field), value }] : [];
  });
  if (!values.length) return text(40, '无');
  const gains = values.map(({ name, value }, index) => (index < 6 ? `${name}+${value}  ` : `${name}:${value} `));
  return [gains.slice(0, 3), gains.slice(3, 6), gains.slice(6)].map((line) => line.join('')).join('\n');
}

const describeItem = (item: ItemRow): Description => ({
  name: item.name,
  kind: `(${text(33 + item.itypeId, ITEM_TYPES[item.itypeId - 1] ?? '')})`,
  quality: item.quality,
  grade: grade(item),
  sections: [
    { heading: text(19, '属性'), text: itemValues(item) },
    { heading: text(20, '简介'), text: item.description + (item.id === itemIds.houseDeed ? '\n' : '') },
  ],
});

const grade = ({ basiclevel, quality }: { basiclevel: number; quality: number }) =>
  basiclevel && quality ? gradeText(TEXTS, basiclevel, quality) : '';

// ---------------------------------------------------------------- equipment

/** Joins lines. Some of them have a line break at their end already. */
const lines = (texts: readonly string[]) => texts.map((line) => line.trimEnd()).join('\n');

/** Value of a piece; for one that somebody owns, the value at its level. */
function valueOfPiece(piece: EquipStats, index: number): number {
  const field = STATISTICS[index]!;
  const base = piece.baseAttribute?.[index] ?? 0;
  const level = piece.lv ?? 1;
  if (base <= 0) return piece[field];
  const value = piece.newequip === GROWS_BY_LEVEL ? base * level : base + piece[`${field}up`] * (level - 1);
  return roundToHundredths(value);
}

/** Names of the classes that may wear a piece, in three columns. */
function wearers(piece: EquipStats): string {
  const names = ClassesCfg.getInstance().getUseEquipClassesNames(piece);
  return names.map((name, index) => name + (index % 3 === 2 ? '\n' : '   ')).join('');
}

function describePiece(piece: EquipStats, kind: 'weapon' | 'armor', isFragment: boolean): Description {
  const weapon = kind === 'weapon';
  const { id, name } = piece;
  const ownPiece = { ...piece, itemtype: kind };
  // For parts, the number that makes a whole piece is shown, too.
  const count = isFragment
    ? `${ownedOf({ itemID: id, type: `${kind}piece` })}/${piece.piece}`
    : (ObjectManager.$gameParty.numItemsUseType(id, kind) ?? 0);
  return {
    name: isFragment ? name + text(49, '碎片') : name,
    kind: UtilsFunction.getEquipType(ownPiece),
    quality: piece.quality,
    grade: grade(piece),
    owned: `${text(weapon ? 50 : 63, '(已拥有:')}${count})`,
    values: STATISTICS.flatMap((field, index) =>
      piece[field] > 0 ? [[valueName(kind, field), valueOfPiece(piece, index)] as const] : [],
    ).slice(0, 2),
    sections: [
      { heading: text(21, '特性'), text: lines(EquipKit.getDesData(ownPiece)) || text(40, '无') },
      { heading: text(22, '职业'), text: wearers(ownPiece) },
    ],
  };
}

// ---------------------------------------------------------------- heroes

/** Under the tactics rules heroes have skills of their own instead of spell defence. */
function heroValues(hero: ActorRow): string {
  const shown = STATISTICS.flatMap((field) =>
    Functions.isRPG() || field !== 'intsdef' ? [`${valueName('hero', field)}:${hero[field]} `] : [],
  );
  const values = [shown.slice(0, 2), shown.slice(2, 7)].map((line) => line.join(''));
  if (Functions.isRPG()) return [...values, shown[7]].join('\n');
  const effects = services.SRPGApp?.trData?.Init_seid ?? [];
  const skills = idsOf(hero.seid).flatMap((id) => (effects[id] ? [`\n${effects[id].sename}:${effects[id].info}`] : []));
  return [...values, skills.length ? `特技:${skills.join('')}` : ''].join('\n');
}

const describeHero = (hero: ActorRow, type: string): Description => ({
  name: type === 'soul' ? hero.name + text(74, '碎片') : hero.name,
  kind: `(${GameDataManager.getClassesData(hero.classId)?.name ?? ''})`,
  quality: hero.quality,
  sections: [
    { heading: text(23, '属性'), text: heroValues(hero) },
    { heading: text(25, '简介'), text: hero.profile },
    { heading: text(24, '获取'), text: Functions.findSoulMapInfo(hero.id) },
  ],
});

/** Describes a thing; null when no table knows it. `ownPiece` is a piece that somebody owns. */
export function describe(
  id: number,
  type: string,
  isFragment: boolean,
  ownPiece?: EquipStats | null,
): Description | null {
  if (type === 'weapon' || type === 'armor') {
    const row =
      ownPiece ?? (type === 'weapon' ? GameDataManager.getWeaponsData(id) : GameDataManager.getArmorsData(id));
    return row ? describePiece(row, type, isFragment) : null;
  }
  if (isHero(type)) {
    const hero = GameDataManager.getActorsData(id);
    return hero ? describeHero(hero, type) : null;
  }
  const item = type === 'item' ? GameDataManager.getItemData(id) : null;
  return item ? describeItem(item) : null;
}
