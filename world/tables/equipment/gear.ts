/**
 * The tables of weapons and of all other gear: plain old pieces,
 * twelve grades of each kind, red pieces and famous ones.
 */
import type { Eight, EquipRow, Quality, Table } from '../../../src/state/rows';
import { LEAST_RESTORED } from '../../../src/state/sharedRules';
import { perStatistic, STATISTICS } from '../../../src/state/statistics';
import { type AnimationName, animationId } from '../battle/animations';
import { numbered, rounded } from '../build';
import {
  type ArmorType,
  armorTypeId,
  armorTypes,
  goodsKindId,
  slotOf,
  type WeaponType,
  weaponTypeId,
  weaponTypes,
} from '../kinds';
import { DEAREST_GEAR } from '../prices';
import { type FixedEffect, fixedEffectId, POOL } from './effects';

type Kind = WeaponType | ArmorType;
const isWeapon = (kind: Kind): kind is WeaponType => (weaponTypes as readonly string[]).includes(kind);

export const GRADES = 12;
const GRADE_WORDS = ['粗制', '青铜', '精铁', '百炼', '玄铁', '寒铁', '赤炎', '紫电', '龙纹', '天罡', '星陨', '太古'];
/**
 * Names of mounts, books, boots and trinkets by grade. They aren't made of metal, so `GRADE_WORDS` doesn't fit them.
 */
const MOUNTS = ['驽马', '黄骠', '青骢', '乌骓', '白义', '渠黄', '盗骊', '骅骝', '绿耳', '山子', '超影', '腾雾'];
const BOOKS = [
  '诗经',
  '尚书',
  '春秋',
  '礼记',
  '周易',
  '论语',
  '孟子',
  '道德经',
  '吴子',
  '尉缭子',
  '司马法',
  '黄石公书',
];
const HELPERS = ['草鞋', '布靴', '皮靴', '铁靴', '云履', '鹿靴', '虎靴', '踏雪', '追风', '登云', '步月', '凌霄'];
const TRINKETS = ['木珠', '铜环', '银佩', '玉坠', '琥珀', '玛瑙', '青玉', '金锁', '明珠', '翡翠', '龙珏', '凤佩'];

const names: Record<Kind, readonly string[]> = {
  ...(Object.fromEntries(weaponTypes.map((kind) => [kind, GRADE_WORDS.map((word) => `${word}${kind}`)])) as Record<
    WeaponType,
    string[]
  >),
  重铠: GRADE_WORDS.map((word) => `${word}重铠`),
  轻甲: GRADE_WORDS.map((word) => `${word}轻甲`),
  道袍: ['粗布', '葛布', '青衿', '鹤氅', '云纹', '八卦', '紫绶', '星宿', '太乙', '天师', '九霄', '无极'].map(
    (word) => `${word}道袍`,
  ),
  坐骑: MOUNTS,
  书籍: BOOKS,
  辅助: HELPERS,
  饰品: TRINKETS,
};

const ICONS: Record<Kind, string> = {
  剑: 'sword',
  刀: 'blade',
  枪: 'spear',
  弓: 'bow',
  扇: 'fan',
  杖: 'staff',
  重铠: 'plate',
  轻甲: 'mail',
  道袍: 'robe',
  坐骑: 'horse',
  书籍: 'book',
  辅助: 'boots',
  饰品: 'pendant',
};

/** What is seen and heard of a plain attack. */
const ATTACKS: Record<WeaponType, AnimationName> = {
  剑: 'slash',
  刀: 'cleave',
  枪: 'thrust',
  弓: 'arrow',
  扇: 'wind',
  杖: 'fist',
};

/** Statistics that a piece of the first grade gives. */
const GIVES: Record<Kind, Partial<Eight>> = {
  剑: { atk: 12, burst: 3, fortune: 2 },
  刀: { atk: 14, def: 2 },
  枪: { atk: 14, burst: 2 },
  弓: { atk: 15 },
  扇: { ints: 14, mp: 12 },
  杖: { ints: 11, intsdef: 5, mp: 16 },
  重铠: { def: 13, hp: 110 },
  轻甲: { def: 9, hp: 80, burst: 4 },
  道袍: { intsdef: 11, def: 4, hp: 70, mp: 14 },
  坐骑: { burst: 9, hp: 40 },
  书籍: { ints: 6, intsdef: 6, mp: 16 },
  辅助: { burst: 5, def: 5 },
  饰品: { fortune: 10, hp: 40 },
};

/**
 * Growth of famous pieces. A new one gives only a part of what others of its grade give, and each level adds more than
 * usual, so that it catches up half-way. A famous piece bought on the first evening then decides no fight by itself.
 */
const FAMOUS = { first: 0.25, each: 0.05 };
/** Share of its first values that a level adds to any other piece. */
const LEVEL = 0.03;

interface Piece {
  name: string;
  kind: Kind;
  quality: Quality;
  grade: number;
  text: string;
  /** Whether it is one of the old pieces, which follow other rules. */
  old?: boolean;
  isFamous?: boolean;
  effects?: readonly FixedEffect[];
  suit?: number;
  /** Key of the exchange for a better piece. */
  exchange?: number;
  price: number;
}

function gear(piece: Piece, index: number): Omit<EquipRow, 'id'> {
  const { name, kind, quality, grade, text, old, isFamous, effects = [], suit, exchange = 0, price } = piece;
  const weapon = isWeapon(kind);
  const gives = GIVES[kind];
  const power = old ? 0.6 : grade * (0.8 + quality * 0.1);
  const [first, more] = isFamous ? [FAMOUS.first, FAMOUS.each] : [1, LEVEL];
  const values = perStatistic('', (statistic) => Math.round((gives[statistic] ?? 0) * power * first));
  // Each level of an old piece adds its whole first values.
  const growth = perStatistic('up', (statistic) =>
    old ? values[statistic] : Math.round((gives[statistic] ?? 0) * power * more * 10) / 10,
  );
  return {
    ...values,
    ...growth,
    name,
    storelevel: '',
    imageid: `${ICONS[kind]}_${index + 1}`,
    description: text,
    info: text,
    quality,
    basiclevel: old ? 0 : grade,
    star: Math.min(5, quality),
    etypeId: weapon ? 1 : slotOf[kind],
    ...(weapon ? { wtypeId: weaponTypeId(kind) } : { atypeId: armorTypeId(kind) }),
    newequip: old ? 0 : 1,
    params: STATISTICS.map((statistic) => values[statistic]),
    traits: [],
    seid: '0',
    animationId: isWeapon(kind) ? animationId(ATTACKS[kind]) : 0,
    fixeffect: effects.map(fixedEffectId),
    randomeffect: old || quality < 3 ? [] : [POOL.statistics, weapon ? POOL.fighting : POOL.protection],
    randomEffectCount: old ? 0 : Math.max(0, quality - 2),
    suitid: suit ? `${suit}&` : '',
    material: [100],
    resourceid: [61, 62],
    price,
    tradable: quality > 2 ? 1 : 0,
    piece: quality * 10,
    changetype: exchange,
    Itemtype: weapon ? 1 : 2,
    itid: goodsKindId(kind),
    up_val: 2,
    up_level: 3,
    up_2level: '',
    fitlv: old ? 1 : 1 + (grade - 1) * 5,
    mid_seid: '',
    super_seid: '',
    super1_seid: '',
    super2_seid: '',
    cid: '',
    hid: '',
  };
}

const KIND_TEXTS: Record<Kind, string> = {
  剑: '君子佩剑，文武相宜。',
  刀: '刀背厚重，利于劈斫。',
  枪: '百兵之王，一寸长一寸强。',
  弓: '弓开如满月，矢去似流星。',
  扇: '羽扇轻摇，计在其中。',
  杖: '杖头悬葫芦，行医亦行道。',
  重铠: '甲叶层层，刀枪难入。',
  轻甲: '轻便坚韧，利于驰骋。',
  道袍: '宽袍广袖，可纳清风。',
  坐骑: '良驹难得，伴君千里。',
  书籍: '开卷有益，临阵不惑。',
  辅助: '足下生风，进退自如。',
  饰品: '佩之于身，逢凶化吉。',
};

/** Quality of a grade. The three highest grades have quality 5 and can be smelted. */
const qualityOf = (grade: number): Quality => (grade > 9 ? 5 : (Math.ceil(grade / 2.25) as Quality));
const priceOf = (grade: number) => Math.min(DEAREST_GEAR, rounded(2 * grade ** 4 + 100 * grade ** 2));

/** Key of the exchange that turns a kind's highest grade into its red piece. */
export const exchangeKey = (kind: Kind) => (isWeapon(kind) ? 100 + weaponTypeId(kind) : 200 + armorTypeId(kind));

/** The way to a red piece. The smith refuses strengthened pieces, and only much strengthened ones can be restored. */
const WAY_ON = `未强化时可进阶；已强化的，须强化至+${LEAST_RESTORED - 1}，还原后再进阶。`;

const graded = (kind: Kind): Piece[] =>
  names[kind].map((name, index) => {
    const grade = index + 1;
    const quality = qualityOf(grade);
    const isHighest = grade === GRADES;
    return {
      name,
      kind,
      grade,
      quality,
      text: KIND_TEXTS[kind] + (isHighest ? WAY_ON : ''),
      price: priceOf(grade),
      exchange: isHighest ? exchangeKey(kind) : 0,
    };
  });

/** Names of the red pieces, one for each kind. Together they are the suit of the four spirits. */
const RED: Record<Kind, string> = {
  剑: '四象·青锋',
  刀: '四象·白虎牙',
  枪: '四象·苍龙角',
  弓: '四象·朱雀翎',
  扇: '四象·凤羽',
  杖: '四象·龟卜',
  重铠: '四象·玄武甲',
  轻甲: '四象·白虎皮',
  道袍: '四象·星河衣',
  坐骑: '四象·龙驹',
  书籍: '四象·河图',
  辅助: '四象·踏云',
  饰品: '四象·灵珠',
};

export const SPIRIT_SUIT = 1;

const red = (kind: Kind): Piece => ({
  name: RED[kind],
  kind,
  grade: GRADES,
  quality: 6,
  text: '四象之灵所化，以育灵石开启，同佩则彼此呼应：二件物攻与法攻提高6%，四件生命提高12%，六件全军物攻与法攻提高8%。',
  suit: SPIRIT_SUIT,
  price: DEAREST_GEAR,
});

const famous = (name: string, kind: Kind, effect: FixedEffect, text: string): Piece => ({
  name,
  kind,
  grade: GRADES,
  quality: 6,
  text,
  isFamous: true,
  effects: [effect],
  price: DEAREST_GEAR,
});

const FAMOUS_WEAPONS = [
  famous('青龙偃月刀', '刀', '青龙', '重八十二斤，又名冷艳锯。'),
  famous('丈八蛇矛', '枪', '蛇矛', '矛头如蛇，寒光逼人。'),
  famous('龙胆亮银枪', '枪', '龙胆', '银枪白马，一身是胆。'),
  famous('雌雄双股剑', '剑', '雌雄', '双剑合璧，仁者佩之。'),
  famous('方天画戟', '枪', '画戟', '辕门一射，天下无双。'),
  famous('倚天剑', '剑', '倚天', '砍铁如泥，锋利无比。'),
  famous('古锭刀', '刀', '古锭', '江东猛虎随身之刃。'),
  famous('鹤羽扇', '扇', '鹤羽', '轻摇一扇，谈笑退敌。'),
  famous('落日神弓', '弓', '落日', '二石之弓，百步穿杨。'),
  famous('月华剑', '剑', '月华', '月下出鞘，清辉满地。'),
];

const FAMOUS_ARMORS = [
  famous('赤兔', '坐骑', '赤兔', '人中吕布，马中赤兔。'),
  famous('的卢', '坐骑', '的卢', '檀溪一跃，三丈而过。'),
  famous('绝影', '坐骑', '绝影', '其速之疾，影不能及。'),
  famous('孟德新书', '书籍', '兵法', '曹公自注兵法十三篇。'),
  famous('太平要术', '书籍', '太平', '南华老仙所授三卷。'),
  famous('传国玉玺', '饰品', '玉玺', '受命于天，既寿永昌。'),
];

const old = (kind: Kind, name: string): Piece => ({
  name,
  kind,
  grade: 1,
  quality: 1,
  old: true,
  text: '用了多年的旧物，聊胜于无。',
  price: 20,
});

const gearTable = (pieces: readonly Piece[]): Table<EquipRow> => numbered(pieces.map(gear));

const weaponPieces = [
  old('剑', '旧铁剑'),
  old('枪', '旧长枪'),
  ...weaponTypes.flatMap(graded),
  ...weaponTypes.map(red),
  ...FAMOUS_WEAPONS,
];
const armorPieces = [
  old('轻甲', '旧皮甲'),
  old('坐骑', '老马'),
  old('书籍', '旧竹简'),
  old('辅助', '旧草鞋'),
  old('饰品', '旧木牌'),
  ...armorTypes.flatMap(graded),
  ...armorTypes.map(red),
  ...FAMOUS_ARMORS,
];

export const weapons = gearTable(weaponPieces);
export const armors = gearTable(armorPieces);

/** Id of the piece with this kind and grade. Red pieces have quality 6. */
export function gearId(kind: Kind, grade: number, quality = qualityOf(grade)): number {
  const pieces = isWeapon(kind) ? weaponPieces : armorPieces;
  return (
    pieces.findIndex(
      (piece) => piece.kind === kind && piece.grade === grade && piece.quality === quality && !piece.old,
    ) + 1
  );
}

export function gearIdByName(name: string): number {
  const id =
    Math.max(...[weaponPieces, armorPieces].map((pieces) => pieces.findIndex((piece) => piece.name === name))) + 1;
  if (!id) throw new Error(`There is no piece of equipment named ${name}`);
  return id;
}
