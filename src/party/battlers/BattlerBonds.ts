/** Traits that depend on heroes: on the bearer himself, on his friends beside him, or on his opponents. */
import { currentGrid } from '../../state/functions/heroes';
import { GameDataManager } from '../../state/GameDataManager';
import type { SpecialEffectRow, Trait } from '../../state/rows';
import { battle } from '../battle';
import type { Game_Battler } from './Game_Battler';

/** Heroes that a trait names: all of them must be there, or any of them. */
interface Named {
  ids: readonly string[];
  all: boolean;
}

function namesOf(list: string): Named {
  const all = list.includes('&');
  return { ids: list.split(all ? '&' : '|').filter(Boolean), all };
}

/** Id of a hero, or of the hero that an enemy portrays. */
const heroIdOf = (battler: Game_Battler) => (battler.isEnemy() ? battler.enemy()!.actorid : battler._actorId);

const isAmong = (heroes: readonly number[]) => (id: string) => heroes.includes(Number(id));

/** Counts how often a condition is met by these heroes; 0 when it is not. */
function met({ ids, all }: Named, heroes: readonly number[]): number {
  return Number(all ? ids.every(isAmong(heroes)) : ids.some(isAmong(heroes)));
}

export interface BondMembers {
  isSatisfy: boolean;
  /** Ids of the named heroes who are missing, in the order of the list; then those who are there. */
  effect: string[];
  sm?: string[];
}

export interface BondState {
  unLock: boolean;
  traitLack: { trait: Trait; lackS: string[] }[];
  satisfy: { satisifyMan?: string[]; satisfyTrait?: Trait }[];
}

/** Special effects that a text names, in its order, as far as they are in force. */
export function effectsOf(seid: string | undefined): SpecialEffectRow[] {
  return String(seid ?? '')
    .split('&')
    .flatMap((piece) => {
      const effect = GameDataManager.$dataSpecialMap?.get(Number.parseInt(piece, 10));
      return effect?.realize === 1 ? [effect] : [];
    });
}

/** Special effects of a text that screens show. */
export const shownEffectsOf = (seid: string | undefined) => effectsOf(seid).filter(({ img }) => img);

/** True for an effect that names heroes on one of the sides. */
export const isBond = ({ traits }: SpecialEffectRow) => traits.some(({ friend, enemy }) => friend || enemy);

export const BattlerBonds = {
  isExclusiveSkill({ user }: Trait): number {
    return user || 0;
  },
  isFriendSkill({ friend }: Trait): string | 0 {
    return friend || 0;
  },
  isEnemySkill({ enemy }: Trait): string | 0 {
    return enemy || 0;
  },

  isSkillOwner(trait: Trait): number {
    const { user, friend, enemy } = trait;
    if (user && user !== ownHeroId(this)) return 0;
    if (!friend && !enemy) return 1;
    if (battle().getIsInBattle()) return friend ? this.friendSkillEffect(trait) : this.enemySkillEffect(trait);
    return friend ? this.friendSkillEffectByFormation(trait, ownHeroId(this)) : 0;
  },

  /** Counts the friends that a trait asks for. Fallen ones count as well. */
  friendSkillEffect({ friend = '' }: Trait): number {
    return met(namesOf(friend), this.friendsUnit().fighters().map(heroIdOf));
  },

  /** Counts the opponents that a trait asks for. Where any of them will do, each one counts. */
  enemySkillEffect({ enemy = '' }: Trait): number {
    const named = namesOf(enemy);
    const heroes = this.opponentsUnit().fighters().map(heroIdOf);
    return named.all ? met(named, heroes) : named.ids.filter(isAmong(heroes)).length;
  },

  /** Counts the friends outside of battle. The hero and his friends have to stand in the current formation. */
  friendSkillEffectByFormation({ friend = '' }: Trait, ownId: number): number {
    const heroes = currentGrid().flat().filter(Boolean);
    return heroes.includes(ownId) ? met(namesOf(friend), heroes) : 0;
  },

  // ---------------------------------------------------------------- for screens

  /** Tells which named heroes are there. Conditions on the other side count as met here. */
  isTraitMemberIsSatisfy({ friend, enemy }: Trait): BondMembers {
    if (enemy || !friend) return { isSatisfy: !!enemy, effect: [] };
    const { ids, all } = namesOf(friend);
    const isThere = isAmong(this.friendsUnit().members().map(heroIdOf));
    const effect = ids.filter((id) => !isThere(id));
    const sm = ids.filter(isThere);
    return { isSatisfy: all ? effect.length === 0 : sm.length > 0, effect, sm };
  },

  isSkillMemberIsSatisfy({ traits }: Pick<SpecialEffectRow, 'traits'>): BondState {
    const answers = traits.map((trait) => ({ trait, ...this.isTraitMemberIsSatisfy(trait) }));
    return {
      unLock: answers.some(({ isSatisfy }) => isSatisfy),
      traitLack: answers.map(({ trait, effect }) => ({ trait, lackS: effect })),
      satisfy: answers.map(({ trait, isSatisfy, sm }) => ({
        satisifyMan: sm,
        ...(isSatisfy && { satisfyTrait: trait }),
      })),
    };
  },
} satisfies ThisType<Game_Battler>;

function ownHeroId(battler: Game_Battler): number {
  return battler.isEnemy() ? battler.enemy()?.actorid || battler.enemyId() : battler.actorId();
}
