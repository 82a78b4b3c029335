/**
 * Advice that people in the maps' story give to a player who listens: the way to beat each great opponent. The key is
 * the name of the fight in `mapStory.ts`. The first wish that is possible is carried out; without one the player
 * decides himself.
 *
 *     张宝: {
 *       takes: { 猪血: 1 },
 *       wishes: ({ round, isIn }) => [
 *         { use: '猪血' },
 *         ...(isIn('张宝', '聚气') ? [{ use: '坚壁' }] : []),
 *         { at: '黄巾术士' },
 *       ],
 *     },
 */
import type { Game_Battler } from '../../src/party/battlers/Game_Battler';
import { switches } from '../../world/maps/events/variables';

/** An order: the name of a skill or thing (any blow without one), and the first part of the target's name. */
export interface Wish {
  use?: string;
  at?: string;
  /** Lets the heroes run away, in fights that are won by it. */
  flees?: true;
}

export interface Moment {
  /** Number of the round, from 1. */
  round: number;
  hero: Game_Battler;
  /** Tells whether a battler is in a state. Both names may be shortened at the end. */
  isIn: (name: string, state: string) => boolean;
  /** Share of a battler's health that is left; 0 when he has fallen. */
  lifeOf: (name: string) => number;
}

export interface Advice {
  /** Name of the formation for this fight. */
  formation?: string;
  /** Things that the player has received on the way, by name. */
  takes?: Readonly<Record<string, number>>;
  /** Game switches that are on, because of the player's answers before the fight. */
  has?: readonly number[];
  wishes?: (moment: Moment) => readonly Wish[];
  /** True for a player who does nothing else, and otherwise lets the heroes strike as they do on automatic. */
  isAll?: true;
}

export const adviceFor: Readonly<Record<string, Advice>> = {
  // Somebody has lent him the sabre, and waits for it.
  张梁: { has: [switches.askedForSabre] },
  张宝: {
    takes: { 猪血: 2 },
    wishes: ({ isIn }) => (isIn('张宝', '血污') ? [] : [{ use: '猪血' }]),
  },
  // The lightning strikes iron.
  张角: {
    takes: { 破铁锅: 2 },
    wishes: ({ isIn }) => (isIn('张角', '看天') && !isIn('张角', '顶锅') ? [{ use: '破铁锅' }] : []),
  },
  // The five horses can't pass through half a door.
  西凉先锋: { has: [switches.halfOpenDoor], wishes: ({ lifeOf }) => (lifeOf('西凉先锋') ? [{ at: '西凉先锋' }] : []) },
  // He opens his armour to drink a cup of warm wine.
  华雄: { has: [switches.broughtWine], wishes: ({ isIn }) => (isIn('华雄', '贪杯') ? [{ at: '华雄' }] : []) },
  吕布: {
    takes: { 骂阵稿: 4 },
    wishes: ({ isIn }) => (isIn('吕布', '抡戟') && !isIn('吕布', '暴怒') ? [{ use: '骂阵稿' }] : []),
  },
  // His mouth is open while he names his titles.
  颜良: {
    takes: { 青梅: 3 },
    wishes: ({ isIn }) => (isIn('颜良', '末句') ? [{ use: '青梅' }] : []),
  },
  // In pain he follows fleeing heroes into the dry reeds.
  夏侯惇: { wishes: ({ isIn }) => (isIn('夏侯惇', '红眼') ? [{ flees: true }] : []) },
  // There is a pit in the middle cell.
  张郃: { formation: '八卦阵' },
  // His soldiers are out of breath in the first rounds.
  夏侯渊: { wishes: ({ round }) => (round < 3 ? [{ at: '夏侯渊' }] : []) },
  // The ships are chained together, so all of them burn.
  曹操: {
    takes: { 火油罐: 2 },
    wishes: ({ isIn }) => (isIn('曹操', '连环') && !isIn('', '灼烧') ? [{ use: '火油罐' }] : []),
  },
};
