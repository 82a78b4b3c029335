/**
 * Soldiers of the drill: five arms in four ranks, each with a skill. Research opens the
 * first four arms and makes them stronger. The fifth, the lord's own retainers, needs no
 * research: they come with the training grounds, and cost more men and less food.
 */
import type { SoldierRow, SoldierSkillRow, Table } from '../../../../src/state/rows';
import { type AnimationName, animationId } from '../../battle/animations';
import { itemCounts, numbered } from '../../build';
import { heroId } from '../../heroes/roster';
import { itemIds } from '../../items/ids';

export type Arm = SoldierRow['typeId'];
export type Rank = SoldierRow['quality'];

export const RANKS: readonly Rank[] = [1, 2, 3, 4];

/** Effect of a skill in a fight, as shares of the usual damage. */
export interface Edge {
  /** Extra damage in the first round; below it, in each round. */
  opening?: number;
  steady?: number;
  /** Part of the damage in the first round that it keeps off. */
  shield?: number;
  /** Extra damage that grows as the soldiers become fewer, up to this share. */
  last?: number;
  /** Extra damage against one arm. */
  against?: readonly [arm: Arm, more: number];
}

interface ArmPlan {
  name: string;
  picture: string;
  /** Arms against which it is stronger. */
  beats: readonly Arm[];
  /** One soldier for each rank, with its skill. The skill's icon is that of an animation. */
  soldiers: readonly (readonly [name: string, skill: string, text: string, edge: Edge, icon: AnimationName])[];
  force: number;
  morale: number;
  organizing: number;
  discipline: number;
  /** Costs of a soldier of the first rank. With the rank, the men grow evenly and the food by the square. */
  cost: { men: number; food: number };
}

const FED = { men: 2, food: 20 };

export const arms: Record<Arm, ArmPlan> = {
  1: {
    name: '弓兵',
    picture: 'ARC',
    beats: [2],
    soldiers: [
      ['乡勇弓手', '初习', '首轮射击略增准头。', { opening: 0.1 }, 'arrow'],
      ['角弓手', '抛射', '首轮额外射出一阵箭雨。', { opening: 0.6 }, 'arrows'],
      ['强弩手', '贯甲', '箭透重甲，每轮伤害提高。', { steady: 0.15 }, 'lower'],
      ['元戎弩士', '连弩', '一弩十矢，每轮伤害提高两成半。', { steady: 0.25 }, 'arrows'],
    ],
    force: 12,
    morale: 30,
    organizing: 8,
    discipline: 0.1,
    cost: FED,
  },
  2: {
    name: '步兵',
    picture: 'INF',
    beats: [3],
    soldiers: [
      ['乡勇', '同乡', '同袍在侧，首轮少受伤害。', { shield: 0.2 }, 'shield'],
      ['刀盾手', '举盾', '所受首轮伤害减半。', { shield: 0.5 }, 'shield'],
      ['长枪手', '拒马', '对骑兵伤害提高。', { against: [3, 0.3] }, 'thrust'],
      ['陷阵士', '陷阵', '兵力越少，勇武越高。', { last: 0.6 }, 'raise'],
    ],
    force: 9,
    morale: 45,
    organizing: 10,
    discipline: 0.15,
    cost: FED,
  },
  3: {
    name: '骑兵',
    picture: 'CAV',
    beats: [1, 4],
    soldiers: [
      ['轻骑', '游击', '首轮抢先一击。', { opening: 0.2 }, 'charge'],
      ['突骑', '冲锋', '首轮伤害提高三成。', { opening: 0.3 }, 'charge'],
      ['铁骑', '踏阵', '对弓兵伤害提高。', { against: [1, 0.3] }, 'charge'],
      ['虎豹骑', '天下骁锐', '每轮伤害提高两成。', { steady: 0.2 }, 'charge'],
    ],
    force: 13,
    morale: 34,
    organizing: 6,
    discipline: 0.12,
    cost: FED,
  },
  4: {
    name: '器械',
    picture: 'APP',
    beats: [2],
    soldiers: [
      ['冲车', '撞击', '首轮破敌前阵。', { opening: 0.4 }, 'lower'],
      ['井阑', '居高', '居高临下，对步兵伤害提高。', { against: [2, 0.3] }, 'arrows'],
      ['霹雳车', '飞石', '飞石如雨，每轮伤害提高。', { steady: 0.15 }, 'rocks'],
      ['木牛流马', '转运', '粮械不断，越战越勇。', { last: 0.5 }, 'rally'],
    ],
    force: 16,
    morale: 36,
    organizing: 4,
    discipline: 0.05,
    cost: FED,
  },
  5: {
    name: '部曲',
    picture: 'SOL',
    beats: [],
    soldiers: [
      ['佃客', '守土', '家园在后，首轮少受伤害。', { shield: 0.1 }, 'shield'],
      ['家兵', '护院', '彼此熟识，首轮伤害提高三成。', { opening: 0.3 }, 'slash'],
      ['义从', '死战', '兵力越少，勇武越高。', { last: 0.2 }, 'raise'],
      ['亲卫', '护主', '寸步不离，每轮伤害提高。', { steady: 0.15 }, 'sweep'],
    ],
    force: 10,
    morale: 35,
    organizing: 7,
    discipline: 0.3,
    cost: { men: 3, food: 8 },
  },
};

/** Arms that have a tree of technologies. */
export const armIds = [1, 2, 3, 4] as const;
export type LearnedArm = (typeof armIds)[number];
const RETAINERS = 5;

const allArms: readonly Arm[] = [...armIds, RETAINERS];
const ranked = allArms.flatMap((arm) => RANKS.map((rank) => ({ arm, rank, plan: arms[arm] })));

export const soldierId = (arm: Arm, rank: Rank) => (arm - 1) * RANKS.length + rank;

/** Kinds of retainers that can be trained with this number of training grounds. */
export const retainers = (grounds: number): number[] =>
  RANKS.slice(0, grounds).map((rank) => soldierId(RETAINERS, rank));

/** Food that heals a soldier of the first rank. */
const HEALING = 8;

/** Effect of the skill that a kind of soldier has. */
export function edgeOf(kind: number): Edge {
  const { plan, rank } = ranked[kind - 1]!;
  return plan.soldiers[rank - 1]![3];
}

export const soldiers: Table<SoldierRow> = numbered(
  ranked.map(({ arm, rank, plan }) => ({
    typeId: arm,
    typeIdname: plan.name,
    name: plan.soldiers[rank - 1]![0],
    quality: rank,
    faceName: `${plan.picture}_${rank}`,
    force: plan.force * rank,
    morale: plan.morale * rank,
    organizing: plan.organizing * rank,
    discipline: plan.discipline + rank * 0.02,
    timecost: 6 * rank * rank,
    itemcost: itemCounts([itemIds.manpower, plan.cost.men * rank], [itemIds.food, plan.cost.food * rank * rank]),
    healitemcost: itemCounts([itemIds.food, HEALING * rank * rank]),
    healtimecost: 3 * rank,
    seid: soldierId(arm, rank),
  })),
);

export const soldierSkills: Table<SoldierSkillRow> = numbered(
  ranked.map(({ rank, plan }) => {
    const [, name, description, , icon] = plan.soldiers[rank - 1]!;
    return { name, iconIndex: animationId(icon), description };
  }),
);

/** Largest numbers of one kind: that a player can keep, and that can stand in legions without the help of a flag. */
export const soldierLimits = { kept: 200, inLegions: 100 };

/** Soldiers of a new player, and the number of them in his first legion. */
export const firstSoldiers = { kind: soldierId(1, 1), count: 20, inLegion: 10 };
export const firstLegion = { name: '乡勇营', hero: heroId('周仓') };
