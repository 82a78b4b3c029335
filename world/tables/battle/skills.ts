/**
 * The table of skills: some for everybody, five for each kind of soldier, and those of famous heroes and great
 * opponents. The tactics battles read the same rows, and have their own columns for areas and effects.
 */
import { DamageType, EffectCode, HitKind } from '../../../src/state/effectCodes';
import { NO_EFFECT } from '../../../src/state/ids';
import type { SkillRow, Table, UsableEffect } from '../../../src/state/rows';
import { each, numbered } from '../build';
import type { HeroKind } from '../heroes/people';
import { areaId, effectAreaId } from '../tactics/areas';
import { forceOf } from '../tactics/skills';
import { animationId } from './animations';
import { heroSkills } from './heroSkills';
import { opponentSkills } from './opponentSkills';
import { FRIENDLY, SCOPES, type SkillDraft, TACTICS_EFFECTS, TACTICS_STATES } from './SkillDraft';
import { soldierSkills } from './soldierSkills';
import { gradedState, type StateFamily, states } from './states';
import { thrownSkills } from './thrownSkills';

/** Numbers of the two types of skills, by weapons and by tricks. */
const WEAPONS = 1;
const TRICKS = 2;
const WORKS_EVERYWHERE = 4;
/** Number of fire, the first kind of magic. Weather and effects name the kinds by these numbers. */
const FIRST_ELEMENT = 900;
const HEALING = 910;
const ELEMENTS = ['火', '水', '土', '风'];

/** Columns that are the same for every skill. */
const USUAL = {
  message1: '施展了',
  occasion: 1,
  speed: 0,
  successRate: 100,
  repeats: 1,
  tpGain: 0,
  effect: '',
  // The animation already has a sound.
  mp3: 0,
  tpCost: 0,
  requiredWtypeId1: 0,
  requiredWtypeId2: 0,
  skill_limit: 0,
  skill_act: 0,
  skill_meff: 0,
  cooldown: '',
  enemy_strict: 0,
  animal: '',
  skill_mod_enable: 0,
  // Steps before and after each blow. Nobody dies before it hits, and everybody returns to his place after it.
  setupActions: [['IMMORTAL', ['TARGETS', 'TRUE']], ['WAIT FOR MOVEMENT'], ['CAST ANIMATION'], ['WAIT FOR ANIMATION']],
  finishActions: [['IMMORTAL', ['TARGETS', 'FALSE']], ['PERFORM FINISH'], ['WAIT FOR MOVEMENT'], ['WAIT FOR EFFECT']],
} satisfies Partial<SkillRow>;

const powerOf = ({ power = 0, inFormation = power }: SkillDraft): number => inFormation;

function formula(draft: SkillDraft): string {
  const { trick, heals, takes } = draft;
  if (takes) return `b.mhp * ${takes}`;
  const power = powerOf(draft);
  if (!power) return '';
  if (heals) return `a.ints * ${power} + 100`;
  const [own, other] = trick ? ['ints', 'intsdef'] : ['atk', 'def'];
  return `a.${own} * a.${own} / (a.${own} + b.${other}) * ${power}`;
}

/** Strength of a plain attack. */
const PLAIN = 2;
const percent = (share: number) => `${Math.round(share * 100)}%`;

/** Describes a skill in numbers: its strength beside a plain attack, and its effects, as in "威力165%，60%几率使敌破甲。" */
function facts(draft: SkillDraft): string {
  const { scope, heals, takes, states: brought = [], cures = [] } = draft;
  const power = powerOf(draft);
  const nameOf = (state: StateFamily | number) => (typeof state === 'number' ? (states[state]?.name ?? '') : state);
  const names = brought.map(([state]) => nameOf(state));
  const effects = FRIENDLY.has(scope)
    ? [names.length ? `得${names.join('、')}` : '']
    : brought.map(([, , chance], index) => `${percent(chance)}几率使敌${names[index]}`);
  const words = [
    power && !heals && power !== PLAIN ? `威力${percent(power / PLAIN)}` : '',
    takes ? `夺去${percent(takes)}生命` : '',
    ...effects,
    cures.length ? `解除${cures.map(nameOf).join('、')}` : '',
  ].filter(Boolean);
  return words.length ? `${words.join('，')}。` : '';
}

function effectsOf({ states: brought = [], cures = [] }: SkillDraft): UsableEffect[] {
  return [
    ...cures.map((dataId) => ({ code: EffectCode.REMOVE_STATE, dataId, value1: 1, value2: 0 })),
    ...brought.map(([state, grade, chance]) => {
      const dataId = typeof state === 'number' ? state : gradedState(state, grade);
      return { code: EffectCode.ADD_STATE, dataId, value1: chance, value2: 0 };
    }),
  ];
}

/** The columns that only the tactics battles read. */
function tacticsColumns(draft: SkillDraft) {
  const { scope, heals, element, effect = '伤害', states: brought = [] } = draft;
  const isFriendly = FRIENDLY.has(scope);
  const force = forceOf(draft);
  // A skill whose effect fails does no damage there. So only skills that are mainly meant to confuse or silence can fail.
  const isSure = !!force && effect === '伤害';
  const further = brought
    .flatMap(([state]) => TACTICS_STATES[state] ?? [])
    // Weakness lowers every ability by itself.
    .filter((one) => one !== effect && effect !== '虚弱');
  return {
    atkid: areaId(draft.area ?? (isFriendly ? '自身' : '近身')),
    mpid: effectAreaId(draft.reach ?? '单体'),
    type: element ?? WORKS_EVERYWHERE,
    object: isFriendly ? 1 : 0,
    skill_type: heals ? HEALING : element === undefined ? 0 : FIRST_ELEMENT + element,
    seid: NO_EFFECT + TACTICS_EFFECTS[effect],
    hurt_num: force,
    mark_num: isFriendly ? -1 : 0,
    seid_mark_num: isSure ? 100 : Math.round((brought[0]?.[2] ?? 1) * 100),
    ex_seid: further.map((one) => TACTICS_EFFECTS[one]).join('&'),
  };
}

function skill(draft: SkillDraft): Omit<SkillRow, 'id'> {
  const { name, text, scope, power, takes, trick, heals, cost = 0, look, element } = draft;
  const isFriendly = FRIENDLY.has(scope);
  const strikes = !!power || !!takes;
  const kind = heals ? '治疗' : isFriendly ? '辅助' : strikes ? '攻击' : '妨害';
  return {
    ...USUAL,
    ...tacticsColumns(draft),
    name,
    note: text,
    description: text + facts(draft),
    eff_txt: element === undefined ? kind : `${kind}（${ELEMENTS[element]}）`,
    iconIndex: animationId(look),
    imgid: animationId(look),
    animationId: animationId(look),
    scope: SCOPES[scope],
    hitType: isFriendly ? HitKind.CERTAIN : trick ? HitKind.MAGICAL : HitKind.PHYSICAL,
    damage: {
      type: strikes ? (heals ? DamageType.HEALS : DamageType.HEALTH) : DamageType.NONE,
      elementId: 1,
      formula: formula(draft),
      variance: takes ? 30 : 10,
      critical: !heals && !takes,
    },
    effects: effectsOf(draft),
    stypeId: trick ? TRICKS : WEAPONS,
    mpCost: Math.max(4, cost),
    mpCostPercent: cost,
  };
}

const basics: readonly Omit<SkillRow, 'id'>[] = [
  {
    ...skill({ name: '攻击', text: '以手中兵器攻击敌人。', scope: '敌人', power: 2, look: 'slash' }),
    // Whoever can't use his skills can still strike.
    stypeId: 0,
    mpCost: 0,
    animationId: -1,
  },
  {
    ...skill({ name: '防御', text: '严阵以待，所受伤害减半。', scope: '自己', look: 'shield', states: [[2, 0, 1]] }),
    description: '严阵以待，所受伤害减半。',
    message1: '',
    mpCost: 0,
  },
  {
    ...skill({ name: '追击', text: '趁势再攻，力道稍逊。', scope: '敌人', power: 2, look: 'slash' }),
    message1: '',
    mpCost: 0,
    animationId: -1,
  },
];

const drafts = [...Object.values(soldierSkills).flat(), ...Object.values(heroSkills), ...opponentSkills];

/** The thing is the price of such a skill, and it never misses. */
const thrown = thrownSkills.map(
  (draft): Omit<SkillRow, 'id'> => ({ ...skill(draft), mpCost: 0, hitType: HitKind.CERTAIN }),
);

/** Number before the icons of skills. Those of animations lie below it. */
const ICONS = 100;
export const skills: Table<SkillRow> = each(numbered([...basics, ...drafts.map(skill), ...thrown]), (row) => ({
  ...row,
  imgid: ICONS + row.id,
}));

const idOf = (draft: SkillDraft) => basics.length + drafts.indexOf(draft) + 1;

export function skillId(name: string): number {
  const found = skills.find((row) => row?.name === name);
  if (!found) throw new Error(`There is no skill named ${name}`);
  return found.id;
}

/** The five skills of a kind of soldier, from the first star to the fifth. */
export const skillsOfKind = (kind: HeroKind): number[] => soldierSkills[kind].map(idOf);

/** Heroes with a skill of their own, and its id. */
export const ownSkills = new Map(Object.entries(heroSkills).map(([hero, draft]) => [hero, idOf(draft)]));
