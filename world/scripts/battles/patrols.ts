/**
 * Small wars of two or three rounds, in which players grow stronger before a great one. They are fought
 * against patrols, on parts of the great battlefields. By chance one soldier joins late and one runs away.
 */
import { startHeroes } from '../../offers/newPlayer';
import { chineseNumber, goods } from '../../tables/build';
import { heroIds } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { soldierIds } from '../../tables/tactics/soldiers';
import type { Unit, WarName, WarPlan } from '../battle';
import { appears, type DirectionName, isByChance, isFromRound, isIn, leaves, says, type Tile } from '../steps';

const [mingYue] = heroIds('明月');
const ROUNDS = 8;
/**
 * Extra health of a whole patrol, in percent. Each soldier then falls
 * after two or three blows, and all of them in as many rounds.
 */
const TOUGH = 300;
/** Chances in percent: that a soldier joins late, and that one runs away. */
const COMES_LATE = 40;
const GOES_HOME = 50;

const ANYWHERE = [0, 0, 99, 99] as const;

type Five = readonly [Tile, Tile, Tile, Tile, Tile];

/** A part of a battlefield, with places so near to each other that both sides meet in the first round. */
interface Ground extends Pick<WarPlan, 'field'> {
  own: Five;
  looks: DirectionName;
  foes: Five;
}

const grounds = {
  ring: {
    field: '阵前单挑',
    own: [
      [6, 4],
      [6, 3],
      [6, 5],
      [5, 4],
      [5, 5],
    ],
    looks: 'east',
    foes: [
      [10, 4],
      [10, 3],
      [10, 5],
      [12, 3],
      [12, 5],
    ],
  },
  kitchen: {
    field: '乌巢送柴',
    own: [
      [5, 4],
      [5, 3],
      [5, 5],
      [4, 4],
      [3, 4],
    ],
    looks: 'east',
    foes: [
      [9, 4],
      [9, 3],
      [9, 5],
      [11, 3],
      [11, 5],
    ],
  },
  walls: {
    field: '决战广宗',
    own: [
      [10, 8],
      [9, 8],
      [11, 8],
      [8, 8],
      [12, 8],
    ],
    looks: 'north',
    foes: [
      [10, 5],
      [9, 5],
      [11, 5],
      [7, 5],
      [13, 5],
    ],
  },
  altar: {
    field: '决战广宗',
    own: [
      [6, 2],
      [6, 1],
      [6, 3],
      [5, 2],
      [5, 1],
    ],
    looks: 'east',
    foes: [
      [10, 2],
      [10, 1],
      [10, 3],
      [12, 1],
      [12, 3],
    ],
  },
  pass: {
    field: '虎牢关前',
    own: [
      [9, 10],
      [8, 10],
      [10, 10],
      [8, 11],
      [10, 11],
    ],
    looks: 'north',
    foes: [
      [9, 6],
      [8, 6],
      [10, 6],
      [7, 5],
      [11, 5],
    ],
  },
  valley: {
    field: '火烧博望',
    own: [
      [8, 5],
      [8, 6],
      [8, 4],
      [7, 5],
      [7, 6],
    ],
    looks: 'east',
    foes: [
      [12, 5],
      [12, 6],
      [12, 4],
      [14, 4],
      [14, 7],
    ],
  },
  road: {
    field: '长坂救主',
    own: [
      [9, 5],
      [9, 4],
      [9, 6],
      [8, 5],
      [8, 4],
    ],
    looks: 'east',
    foes: [
      [14, 5],
      [13, 4],
      [13, 6],
      [15, 4],
      [15, 6],
    ],
  },
  bridge: {
    field: '断喝当阳',
    own: [
      [9, 4],
      [9, 3],
      [9, 5],
      [10, 2],
      [10, 6],
    ],
    looks: 'east',
    foes: [
      [13, 4],
      [13, 3],
      [13, 5],
      [14, 3],
      [14, 5],
    ],
  },
  shore: {
    field: '火烧赤壁',
    own: [
      [8, 2],
      [7, 2],
      [9, 3],
      [7, 1],
      [6, 2],
    ],
    looks: 'east',
    foes: [
      [12, 2],
      [11, 1],
      [13, 3],
      [14, 2],
      [13, 1],
    ],
  },
} satisfies Readonly<Record<string, Ground>>;

interface Patrol extends Pick<WarPlan, 'place' | 'level'> {
  name: WarName;
  /** The kind of enemy on the map with whom this war begins. */
  role: 'wanderers' | 'patrol';
  on: keyof typeof grounds;
  /** Number of soldiers of each kind, those in front first. */
  soldiers: Readonly<Record<string, number>>;
  /**
   * The kind of soldier who speaks, and the words: before the first
   * round, of a late one, of one who runs away, and at the end.
   */
  speaker: string;
  words: readonly [greets: string, late: string, leaves: string, ends: string];
  /** Whether the player chooses his heroes. In the first wars he has no others yet. */
  isFree?: true;
}

export const patrols = (
  [
    {
      name: '营门换岗',
      place: placeIds.turbanCamp,
      role: 'wanderers',
      on: 'ring',
      level: 5,
      soldiers: { 黄巾力士: 3 },
      speaker: '黄巾力士',
      words: [
        '换岗的来了？……换岗的没这么精神！',
        '等等我！鞋跑丢了！',
        '我娘喊我回家了！……你们没听见？',
        '这岗，送你们站了！',
      ],
    },
    {
      name: '灶房夜哨',
      place: placeIds.turbanCamp,
      role: 'patrol',
      on: 'kitchen',
      level: 6,
      soldiers: { 黄巾力士: 2, 黄巾弓手: 2 },
      speaker: '黄巾弓手',
      words: [
        '嘘！粥快好了。谁也别……你们是谁？',
        '粥好了没？……怎么打起来了！',
        '我先去占个碗！',
        '锅翻了……谁也别吃了！',
      ],
    },
    {
      name: '城下巡卒',
      place: placeIds.guangzong,
      role: 'wanderers',
      on: 'walls',
      level: 8,
      soldiers: { 黄巾力士: 4 },
      speaker: '黄巾力士',
      words: [
        '城里没饭，城外有你们。……你们带饭了么？',
        '听说有人带饭来了？',
        '没带饭？那我不打了，省点力气。',
        '真没带啊……白打了。',
      ],
      isFree: true,
    },
    {
      name: '坛下术士',
      place: placeIds.guangzong,
      role: 'patrol',
      on: 'altar',
      level: 9,
      soldiers: { 黄巾力士: 3, 黄巾术士: 2 },
      speaker: '黄巾术士',
      words: ['我早算过：今日不宜出门。', '我算准了，现在来正好！', '再算一卦……告辞！', '算得真准。怎么就没信呢！'],
      isFree: true,
    },
    {
      name: '西凉游骑',
      place: placeIds.hulaoPass,
      role: 'wanderers',
      on: 'pass',
      level: 11,
      soldiers: { 西凉铁骑: 3 },
      speaker: '西凉铁骑',
      words: [
        '温侯在午睡。要打，小声点打！',
        '（小声）我也来了！',
        '马要喝水！……它自己说的！',
        '轻点！吵醒了他，先打我们！',
      ],
      isFree: true,
    },
    {
      name: '关下弓手',
      place: placeIds.hulaoPass,
      role: 'patrol',
      on: 'pass',
      level: 12,
      soldiers: { 西凉铁骑: 2, 西凉弓手: 2 },
      speaker: '西凉弓手',
      words: ['站着别动！我数一下步数！', '九十八、九十九……让让！', '箭射完了，我回去捡！', '九十九步。就差一步！'],
      isFree: true,
    },
    {
      name: '草里斥候',
      place: placeIds.bowang,
      role: 'wanderers',
      on: 'valley',
      level: 16,
      soldiers: { 曹军步卒: 3, 虎豹骑: 1 },
      speaker: '曹军步卒',
      words: [
        '报！前方有敌！……我就在前方？！',
        '报！后方有我！',
        '我这就回去报信！你们慢慢打！',
        '回去怎么说？……就说路滑。',
      ],
      isFree: true,
    },
    {
      name: '林中轻骑',
      place: placeIds.bowang,
      role: 'patrol',
      on: 'valley',
      level: 17,
      soldiers: { 虎豹骑: 3, 曹军弓手: 2 },
      speaker: '虎豹骑',
      words: [
        '天下骁锐，百里挑一！\n……剩下九十九个，没挑上。',
        '我也挑上了！……刚补的！',
        '马怕草里有蛇！是马怕！',
        '早知道，该叫那九十九个来。',
      ],
      isFree: true,
    },
    {
      name: '落单追骑',
      place: placeIds.changban,
      role: 'wanderers',
      on: 'road',
      level: 18,
      soldiers: { 虎豹骑: 4 },
      speaker: '虎豹骑',
      words: [
        '追上了！……咱们追的是谁来着？',
        '你们跑太快了！',
        '丞相喊收兵！……好像是喊我的！',
        '这回换你们追我们了……别追！',
      ],
      isFree: true,
    },
    {
      name: '桥头断后',
      place: placeIds.changban,
      role: 'patrol',
      on: 'bridge',
      level: 19,
      soldiers: { 曹军步卒: 3, 曹军弓手: 2 },
      speaker: '曹军步卒',
      words: [
        '桥上那位不在罢？……不在？那就打！',
        '他真不在？那我也来！',
        '我好像听见他清嗓子了！',
        '还是桥上那位好。他只喊，不打。',
      ],
      isFree: true,
    },
    {
      name: '水寨巡卒',
      place: placeIds.redCliffs,
      role: 'wanderers',
      on: 'shore',
      level: 21,
      soldiers: { 水寨兵: 4 },
      speaker: '水寨兵',
      words: ['可算站在岸上了！……怎么还晃？', '扶我一把！我还没下船！', '我去吐一下，就来！', '别打了，让我躺会儿。'],
      isFree: true,
    },
    {
      name: '岸上黑影',
      place: placeIds.redCliffs,
      role: 'patrol',
      on: 'shore',
      level: 22,
      soldiers: { 水寨兵: 3, 曹军弓手: 1, 方士: 1 },
      speaker: '水寨兵',
      words: ['你没看见我们。……他看见了！', '黑灯瞎火的，是这儿么？', '我是路过的！真的！', '下回穿得再黑些。'],
      isFree: true,
    },
  ] as const satisfies readonly Patrol[]
).map((patrol: Patrol) => ({ ...planOf(patrol), role: patrol.role }));

function planOf({ name, place, on, level, soldiers, speaker, words, isFree }: Patrol): WarPlan {
  const { field, own, looks, foes }: Ground = grounds[on];
  const [greets, late, leaving, ends] = words;
  const ids = Object.entries(soldiers).flatMap(([kind, count]) => soldierIds(kind, count));
  const deserter = soldierIds(speaker, soldiers[speaker]!).at(-1)!;
  const [straggler] = soldierIds(speaker, 1, soldiers[speaker]) as [number];
  const tough = Math.round(TOUGH / ids.length);
  const from: DirectionName = looks === 'east' ? 'west' : 'south';
  return {
    name,
    field,
    place,
    victory: '击退敌兵',
    defeat: `我军全部败退，或超过${chineseNumber(ROUNDS)}回合`,
    rounds: ROUNDS,
    level,
    grows: { ahead: -1, until: level + 4 },
    reward: goods([itemIds.woundSalve, 3], [itemIds.strengthenStone, 5]),
    heroes: startHeroes.length,
    mustCome: isFree ? [mingYue!] : startHeroes,
    places: own,
    looks,
    fighters: [
      ...ids.map((id, index): Unit => ({ id, at: foes[index]!, looks: from, tough })),
      { id: straggler, at: foes.at(-1)!, looks: from, tough, isHidden: true },
    ],
    music: 'skirmish',
    opening: [says(speaker, greets)],
    happenings: [
      {
        when: [isFromRound(2)],
        happens: [
          [isByChance(COMES_LATE), appears(straggler), says(speaker, late)],
          [isByChance(GOES_HOME), isIn(deserter, ANYWHERE), says(speaker, leaving), leaves(deserter)],
        ],
      },
    ],
    won: [says(speaker, ends)],
  };
}
