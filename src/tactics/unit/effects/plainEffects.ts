/** Effects that only write their first value, either to a field of the unit or to a slot of `good_effects`. */
import type { Seid } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import { CERTAIN, EffectSlot } from '../codes';
import type { HistoryActor } from '../HistoryActor';
import type { UnitEffects } from './UnitEffects';

/** True if the rules add up effects of the same type. */
export const addsUp = () => SRPGApp.modConst.TYPE_CAN_SUPERPOSITION === 1;

type Named = { [Name in keyof UnitEffects]: UnitEffects[Name] extends number ? Name : never }[keyof UnitEffects];
/** A field of the unit, or a slot of `good_effects`. */
type Target = Named | number;
/**
 * What is written. `add` adds the effect's first value. `stack` adds it only if the rules add up effects, and otherwise
 * replaces the old value. `set` always replaces it. Without the value: `certain` writes 100, `on` writes 1, and `id`
 * writes the effect's id.
 */
type How = 'add' | 'stack' | 'set' | 'certain' | 'on' | 'id';

/** Types of effects, the target for their first value, and how it is written. */
const plainEffects: readonly (readonly [types: readonly number[], Target, How])[] = [
  // Start of each round.
  [[1, 240], 'good_recover_hp_round', 'add'],
  [[2, 241], 'good_recover_mp_round', 'add'],
  [[3, 242], 'good_recover_state', 'certain'],
  [[4, 243], 'good_get_exp_round', 'add'],
  [[5, 244], 'good_get_weapon_exp_round', 'add'],
  [[6, 245], 'good_get_coat_exp_round', 'add'],
  [[46], EffectSlot.HEALS_ALL, 'on'],
  [[246], 'good_add_power_round', 'certain'],
  [[247], 'good_add_intellegence_round', 'certain'],
  [[248], 'good_add_defence_round', 'certain'],
  [[249], 'good_add_explosion_round', 'certain'],
  [[250], 'good_add_fortune_round', 'certain'],
  [[251], 'good_add_speed_round', 'certain'],
  [[361], EffectSlot.MANA_EACH_ROUND, 'add'],

  // Movement.
  [[16, 271], 'good_shock_move', 'on'],
  [[17, 272], 'good_rough_move', 'on'],
  [[379], 'good_passtrough_move', 'on'],
  [[320, 363], EffectSlot.AT_HOME, 'id'],
  [[363], EffectSlot.UNREAD_BY_GROUND, 'on'],
  [[321], EffectSlot.EASIER_GROUND, 'id'],

  // Ailments and lowered abilities caused by attacks.
  [[18], 'good_puzzle_hit', 'certain'],
  [[19], 'good_poison_hit', 'certain'],
  [[20], 'good_palsy_hit', 'certain'],
  [[21], 'good_stun_hit', 'certain'],
  [[151], 'good_puzzle_hit', 'stack'],
  [[152], 'good_poison_hit', 'stack'],
  [[153], 'good_palsy_hit', 'stack'],
  [[154], 'good_stun_hit', 'stack'],
  [[150], EffectSlot.BLINDS, 'stack'],
  [[155], EffectSlot.OBFUSCATES, 'stack'],
  [[156], 'good_randbuff_hit', 'stack'],
  [[157], EffectSlot.LOWERS, 'stack'],
  [[158], EffectSlot.LOWERS + 1, 'stack'],
  [[159], EffectSlot.LOWERS + 2, 'stack'],
  [[160], EffectSlot.LOWERS + 3, 'stack'],
  [[161], EffectSlot.LOWERS + 4, 'stack'],
  [[162], EffectSlot.LOWERS + 5, 'stack'],
  [[163], EffectSlot.LOWERS_AT_RANDOM, 'stack'],
  [[375], 'good_weak_attack', 'set'],
  [[395], EffectSlot.LEAVES_ONE, 'on'],

  // Chance and range of attacks.
  [[22, 219], 'good_hit_probability', 'add'],
  [[24, 106], 'good_deadliness_hit', 'certain'],
  [[25, 118], 'good_hit_distance', 'set'],
  [[26, 119], 'good_hit_area', 'set'],
  [[374], 'good_attack_must', 'set'],
  [[397], EffectSlot.NOTMOVE_ATTACK, 'stack'],
  [[417], EffectSlot.ANNIHILATION_PENETRATE, 'on'],

  // Additional attacks, and counterattacks.
  [[23, 101], 'good_hit_back_back', 'certain'],
  [[27, 102], 'good_hit_no_back', 'certain'],
  [[29, 108], 'good_induct_hit', 'add'],
  [[47, 105], 'good_hit_twice', 'certain'],
  [[48, 53, 107], 'good_xianshou', 'certain'],
  [[103], 'good_back_attack_twice', 'certain'],
  [[110], 'good_intensify_back_hit', 'stack'],
  [[114], 'good_pursuit_attack', 'id'],
  [[116], EffectSlot.PUSHES, 'id'],
  [[389, 415], EffectSlot.SWEEPS, 'on'],
  [[415], 'good_brave_fight_num', 'set'],
  [[398], EffectSlot.MOVE_ADDTWICE, 'stack'],
  [[416], EffectSlot.SELF_SKILL_PURSUIT, 'set'],

  // Damage of attacks, and its consequences.
  [[28], 'good_refute_occu', 'add'],
  [[111], 'good_intensify_deadlyattack', 'stack'],
  [[112], 'good_vampire_attack', 'stack'],
  [[386], 'good_suck_mp_attack', 'stack'],
  [[113], 'good_hit_fixharm', 'set'],
  [[115], 'good_mp_attack', 'add'],
  [[117], EffectSlot.EARNS, 'set'],
  [[301], EffectSlot.BEATS_KIND, 'id'],
  [[360], EffectSlot.FIGHTS_BY_SPIRIT, 'set'],
  [[367], EffectSlot.BEATS_JOBS, 'id'],
  [[368], EffectSlot.KILLS, 'on'],
  [[372], 'good_double_hurt', 'stack'],
  [[373], 'good_killed_hurt', 'set'],
  [[383], EffectSlot.HATES, 'id'],
  [[387], EffectSlot.WEARS_OUT, 'id'],
  [[396], EffectSlot.LIFE_RIGHTEOUSNESS, 'id'],
  [[399], EffectSlot.SPEED_ATTACK, 'stack'],
  [[400], EffectSlot.FIGHT_ATTACK, 'stack'],
  [[401], EffectSlot.LGNORE_ABILITY, 'stack'],
  [[403], EffectSlot.REDUCE_LAND, 'set'],
  [[408], EffectSlot.REAL_HURT_NUM, 'stack'],
  [[409], EffectSlot.REAL_HURT_PRO, 'stack'],
  [[411], EffectSlot.STRONG_ATK, 'stack'],
  [[418], EffectSlot.BACK_THRUST, 'stack'],
  [[422], EffectSlot.REAL_HURT_PER_CUR, 'stack'],
  [[426], EffectSlot.DISABLE_FORCE_ARMOR, 'set'],

  // Defence.
  [[36, 221], 'good_hit_defence', 'add'],
  [[37], 'good_skill_defence', 'add'],
  [[38, 223], 'good_total_defence', 'add'],
  [[39, 180], 'good_hold_far_hit', 'certain'],
  [[40, 181], 'good_hold_deadliness_hit', 'certain'],
  [[41, 182], 'good_hold_twice_hit', 'certain'],
  [[42], 'good_reduce_skill_hurt', 'add'],
  [[43], 'good_mp_hold_hurt', 'on'],
  [[44], 'good_reduce_far_hit', 'add'],
  [[183], 'good_hurt_back', 'id'],
  [[184], 'good_money_defense', 'set'],
  [[185], EffectSlot.MANA_SHIELD, 'set'],
  [[186], EffectSlot.KEEPS_ABILITIES, 'set'],
  [[187], EffectSlot.KEEPS_HEALTHY, 'set'],
  [[302], EffectSlot.RESISTS_KIND, 'id'],
  [[376], 'good_battle_relive', 'set'],
  [[378], 'good_invisible', 'on'],
  [[380], EffectSlot.BOUNCES, 'set'],
  [[388], EffectSlot.WEARS_BACK, 'id'],
  [[410], EffectSlot.FORCE_ARMOR, 'set'],
  [[412], EffectSlot.MP_ATK, 'set'],

  // Goods that are used automatically.
  [[45], 'good_auto_use_good', 'set'],
  [[274], 'good_auto_use_good_loss', 'set'],
  [[390], EffectSlot.FILLS_UP, 'set'],
  [[425], EffectSlot.GOOD_HIT_AREA, 'set'],

  // Skills.
  [[30], 'good_assist_fire', 'add'],
  [[31], 'good_assist_wind', 'add'],
  [[32, 135], 'good_retrench_MP', 'set'],
  [[33], 'good_call_myth', 'on'],
  [[34, 273], 'good_skill_mod', 'on'],
  [[35], 'good_skill_probability', 'add'],
  [[131], 'good_magic_no_air', 'on'],
  [[132], 'good_magic_no_land', 'on'],
  [[133], 'good_magic_twice', 'set'],
  [[134], 'good_magic_deadly', 'set'],
  [[303], EffectSlot.STRENGTHENS_SKILLS, 'id'],
  [[304], EffectSlot.WEAKENS_SKILLS, 'id'],
  [[306], EffectSlot.LENDS_SKILLS, 'on'],
  [[307], EffectSlot.FOLLOWS, 'id'],
  [[308], 'good_magic_back', 'id'],
  [[311], EffectSlot.SKILLS_HIT, 'id'],
  [[312], EffectSlot.EVADES_SKILLS, 'id'],
  [[362], EffectSlot.SKILLS_NEVER_MISS, 'on'],
  [[371], EffectSlot.KEEPS_OFF_SKILLS, 'on'],

  // Number of actions.
  [[270], 'good_twice_action', 'on'],
  [[369], EffectSlot.NEVER_DONE, 'on'],
  [[382], EffectSlot.MORE_AFTER_KILLS, 'set'],
  [[404], EffectSlot.ATTACK_AFTER_MOVE, 'on'],
  [[407], EffectSlot.CHANGE_WEATHER, 'set'],

  // Abilities that change during the battle.
  [[275], EffectSlot.GROWTH, 'set'],
  [[309], EffectSlot.APART, 'id'],
  [[310], EffectSlot.WOUNDED, 'id'],
  [[357], 'good_init_ability', 'certain'],
  [[419], EffectSlot.REALABILITY_POWER, 'id'],
  [[420], EffectSlot.REALABILITY_INTELLIGENCE, 'id'],
  [[421], EffectSlot.REALABILITY_EXPLOSION, 'id'],

  // Written, but not used by any rule.
  [[384], EffectSlot.UNREAD_CERTAINTY, 'certain'],
  [[391], EffectSlot.UNREAD_VALUE, 'set'],
  [[394], EffectSlot.CHANGE_OCCO_ATTRIBUTE, 'set'],
];

/** The rows of `plainEffects` by type. A type can have several rows. */
const rulesByType = new Map<number, (readonly [Target, How])[]>();
for (const [types, target, how] of plainEffects)
  for (const type of types) rulesByType.set(type, [...(rulesByType.get(type) ?? []), [target, how]]);

const howToWrite: Readonly<Record<How, (current: number, value: number, seid: number) => number>> = {
  add: (current, value) => current + value,
  stack: (current, value) => (addsUp() ? current + value : value),
  set: (_, value) => value,
  certain: () => CERTAIN,
  on: () => 1,
  id: (_current, _value, seid) => seid,
};

/** Writes the first value of an effect to the place where the rules read it. */
export function writePlainEffect(unit: HistoryActor, { type, seid, special_effe }: Seid): void {
  const value = special_effe[0] ?? 0;
  for (const [target, how] of rulesByType.get(type) ?? []) {
    if (typeof target === 'number')
      unit.good_effects[target] = howToWrite[how](unit.good_effects[target]!, value, seid);
    else unit[target] = howToWrite[how](unit[target], value, seid);
  }
}
