/** Traits that count only for certain heroes: the battler himself, friends on his side, or opponents. */
import { currentGrid } from '../../state/functions/heroes';
import { GameDataManager } from '../../state/GameDataManager';
import type { SpecialEffectRow, Trait } from '../../state/rows';
import { battle } from '../battle';
import type { Game_Battler } from './Game_Battler';

/** Heroes that a trait names: all of them are required, or one of them. */
interface Named {
  ids: readonly string[];
  all: boolean;
}

function namesOf(list: string): Named {
  const all = list.includes('&');
  return { ids: list.split(all ? '&' : '|').filter(Boolean), all };
}

/** Id of a hero, or of the hero that an enemy represents. */
const heroIdOf = (battler: Game_Battler) => (battler.isEnemy() ? battler.enemy()!.actorid : battler._actorId);

const isAmong = (heroes: readonly number[]) => (id: string) => heroes.includes(Number(id));

/** 1 if the condition is met by these heroes, else 0. */
function timesMet({ ids, all }: Named, heroes: readonly number[]): number {
  return Number(all ? ids.every(isAmong(heroes)) : ids.some(isAmong(heroes)));
}

export interface BondMembers {
  isSatisfy: boolean;
  /** Ids of the missing heroes, in the order of the list. `sm` are those who are present. */
  effect: string[];
  sm?: string[];
}

export interface BondState {
  unLock: boolean;
  traitLack: { trait: Trait; lackS: string[] }[];
  satisfy: { satisifyMan?: string[]; satisfyTrait?: Trait }[];
}

/** Active special effects that a text lists, in its order. */
export function effectsIn(seid: string | undefined): SpecialEffectRow[] {
  return String(seid ?? '')
    .split('&')
    .flatMap((piece) => {
      const effect = GameDataManager.$dataSpecialMap?.get(Number.parseInt(piece, 10));
      return effect?.realize === 1 ? [effect] : [];
    });
}

/** The special effects among them that screens show. */
export const shownEffectsOf = (seid: string | undefined) => effectsIn(seid).filter(({ img }) => img);

/** True for an effect that depends on heroes on one of the sides. */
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

  /** 1 if the required friends are on the battler's side, fallen ones included. */
  friendSkillEffect({ friend = '' }: Trait): number {
    return timesMet(namesOf(friend), this.friendsUnit().fighters().map(heroIdOf));
  },

  /** 1 if all required opponents are present. If one of them is enough, the number of those present. */
  enemySkillEffect({ enemy = '' }: Trait): number {
    const named = namesOf(enemy);
    const heroes = this.opponentsUnit().fighters().map(heroIdOf);
    return named.all ? timesMet(named, heroes) : named.ids.filter(isAmong(heroes)).length;
  },

  /** The same for friends outside of battle. The hero and his friends must be in the current formation. */
  friendSkillEffectByFormation({ friend = '' }: Trait, ownId: number): number {
    const heroes = currentGrid().flat().filter(Boolean);
    return heroes.includes(ownId) ? timesMet(namesOf(friend), heroes) : 0;
  },

  // ---------------------------------------------------------------- for screens

  /** Which of the named heroes are present. Conditions for the other side count as met. */
  isTraitMemberIsSatisfy({ friend, enemy }: Trait): BondMembers {
    if (enemy || !friend) return { isSatisfy: !!enemy, effect: [] };
    const { ids, all } = namesOf(friend);
    const isPresent = isAmong(this.friendsUnit().members().map(heroIdOf));
    const effect = ids.filter((id) => !isPresent(id));
    const sm = ids.filter(isPresent);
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
