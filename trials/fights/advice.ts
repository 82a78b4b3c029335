/**
 * What people on the way have told a player who listens: the answer to each great opponent of the maps' story, by the name of
 * the fight in `mapStory.ts`.
 *
 *     张宝: {
 *       takes: { 猪血: 1 },
 *       wishes: ({ round, isIn }) => [
 *         { use: '猪血', at: '张宝' }, // the first wish that can be done is done, else he goes on as he thinks best
 *         ...(isIn('张宝', '聚气') ? [{ use: '坚壁' }] : []),
 *         { at: '黄巾术士' },
 *       ],
 *     },
 */
import type { Game_Battler } from '../../src/party/battlers/Game_Battler';
import { switches } from '../../world/maps/events/variables';

/** A skill or thing by its name, any blow without one, and at whom, by the beginning of his name. */
export interface Wish {
  use?: string;
  at?: string;
  /** Runs away, where that is the way to win. */
  flees?: true;
}

export interface Moment {
  /** From 1. */
  round: number;
  hero: Game_Battler;
  /** Whether somebody who begins with that name stands there in a state that begins with that one. */
  isIn: (name: string, state: string) => boolean;
  /** Part of his life that he has left, 0 when he has fallen. */
  lifeOf: (name: string) => number;
}

export interface Advice {
  /** The formation that he picks for it, by name. */
  formation?: string;
  /** What he has got on the way, by name. */
  takes?: Readonly<Record<string, number>>;
  /** Game switches that he has turned on before the fight, by an answer that he gave. */
  has?: readonly number[];
  wishes?: (moment: Moment) => readonly Wish[];
}

export const advice: Readonly<Record<string, Advice>> = {
  // With the sword over his head a push is enough.
  张梁: { wishes: ({ isIn }) => (isIn('张梁', '举刀') ? [{ use: '盾击', at: '张梁' }] : []) },
  张宝: {
    takes: { 猪血: 2 },
    wishes: ({ isIn }) => (isIn('张宝', '血污') ? [] : [{ use: '猪血', at: '张宝' }]),
  },
  // The lightning goes for iron.
  张角: {
    takes: { 破铁锅: 2 },
    wishes: ({ isIn }) => (isIn('张角', '看天') && !isIn('张角', '顶锅') ? [{ use: '破铁锅', at: '张角' }] : []),
  },
  // Five horses don't fit through half a door.
  西凉先锋: { has: [switches.halfOpenDoor], wishes: ({ lifeOf }) => (lifeOf('西凉先锋') ? [{ at: '西凉先锋' }] : []) },
  // He opens his armour for a cup of warm wine.
  华雄: { has: [switches.broughtWine], wishes: ({ isIn }) => (isIn('华雄', '贪杯') ? [{ at: '华雄' }] : []) },
  吕布: {
    takes: { 骂阵稿: 3 },
    wishes: ({ isIn }) => (isIn('吕布', '抡戟') && !isIn('吕布', '暴怒') ? [{ use: '骂阵稿' }] : []),
  },
  // His mouth is open as long as he tells his titles.
  颜良: {
    takes: { 青梅: 3 },
    wishes: ({ isIn }) => (isIn('颜良', '末句') ? [{ use: '青梅', at: '颜良' }] : []),
  },
  // In pain he follows whoever runs, into the dry reeds.
  夏侯惇: { wishes: ({ isIn }) => (isIn('夏侯惇', '红眼') ? [{ flees: true }] : []) },
  // The pit is in the middle.
  张郃: { formation: '八卦阵' },
  // His men are still out of breath.
  夏侯渊: { wishes: ({ round }) => (round < 3 ? [{ at: '夏侯渊' }] : []) },
  // Chained ships burn together.
  曹操: {
    takes: { 火油罐: 2 },
    wishes: ({ isIn }) => (isIn('曹操', '连环') && !isIn('', '灼烧') ? [{ use: '火油罐' }] : []),
  },
};
