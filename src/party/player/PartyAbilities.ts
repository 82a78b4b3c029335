/** Effects of single heroes' traits for the whole party. */
import type { Game_Party } from './Game_Party';

const ABILITY_ENCOUNTER_HALF = 0;
const ABILITY_ENCOUNTER_NONE = 1;
const ABILITY_CANCEL_SURPRISE = 2;
const ABILITY_RAISE_PREEMPTIVE = 3;
const ABILITY_GOLD_DOUBLE = 4;
const ABILITY_DROP_ITEM_DOUBLE = 5;

const PREEMPTIVE = { faster: 0.05, slower: 0.03, raised: 4 };
const SURPRISE = { faster: 0.03, slower: 0.05 };

export const PartyAbilities = {
  partyAbility(abilityId: number): boolean {
    return this.battleMembers().some((hero) => hero.partyAbility(abilityId));
  },
  hasEncounterHalf(): boolean {
    return this.partyAbility(ABILITY_ENCOUNTER_HALF);
  },
  hasEncounterNone(): boolean {
    return this.partyAbility(ABILITY_ENCOUNTER_NONE);
  },
  hasCancelSurprise(): boolean {
    return this.partyAbility(ABILITY_CANCEL_SURPRISE);
  },
  hasRaisePreemptive(): boolean {
    return this.partyAbility(ABILITY_RAISE_PREEMPTIVE);
  },
  hasGoldDouble(): boolean {
    return this.partyAbility(ABILITY_GOLD_DOUBLE);
  },
  hasDropItemDouble(): boolean {
    return this.partyAbility(ABILITY_DROP_ITEM_DOUBLE);
  },
  /** Factor for the number of steps between random encounters; null for the normal number. */
  partyEncounterTrait(): number | null {
    return (
      this.battleMembers()
        .map((hero) => hero.EncounterTrait())
        .find(Boolean) ?? null
    );
  },

  /** Chance that the party attacks first. */
  ratePreemptive(troopAgi: number): number {
    const rate = isFasterThan(this, troopAgi) ? PREEMPTIVE.faster : PREEMPTIVE.slower;
    return this.hasRaisePreemptive() ? rate * PREEMPTIVE.raised : rate;
  },
  /** Chance that the enemies attack first. */
  rateSurprise(troopAgi: number): number {
    if (this.hasCancelSurprise()) return 0;
    return isFasterThan(this, troopAgi) ? SURPRISE.faster : SURPRISE.slower;
  },
} satisfies ThisType<Game_Party>;

function isFasterThan(party: Game_Party, troopAgi: number): boolean {
  return party.agility(true) >= troopAgi;
}
