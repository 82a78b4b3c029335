/**
 * The table of skills: some for everybody, five for each kind of soldier, and those of famous heroes and great
 * opponents. The tactics battles read the same rows, and have their own columns for areas and effects.
 */
import { NO_EFFECT } from '../../../src/state/ids';
import type { SkillRow, Table, UsableEffect } from '../../../src/state/rows';
import { numbered } from '../build';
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

/** Steps before and after each blow. Nobody dies before it hits, and everybody returns to his place after it. */
const COURSE: Pick<SkillRow, 'setupActions' | 'finishActions'> = {
  setupActions: [['IMMORTAL', ['TARGETS', 'TRUE']], ['WAIT FOR MOVEMENT'], ['CAST ANIMATION'], ['WAIT FOR ANIMATION']],
  finishActions: [['IMMORTAL', ['TARGETS', 'FALSE']], ['PERFORM FINISH'], ['WAIT FOR MOVEMENT'], ['WAIT FOR EFFECT']],
};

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
    : brought.map(([, , chance], place) => `${percent(chance)}几率使敌${names[place]}`);
  const words = [
    power && !heals && power !== PLAIN ? `威力${percent(power / PLAIN)}` : '',
    takes ? `夺去${percent(takes)}生命` : '',
    ...effects,
    cures.length ? `解除${cures.map(nameOf).join('、')}` : '',
  ].filter(Boolean);
  return words.length ? `${words.join('，')}。` : '';
}

function skill(draft: SkillDraft): Omit<SkillRow, 'id'> {
  const { name, text, scope, power = 0, takes = 0, trick = false, heals = false, cost = 0, look, cures = [] } = draft;
  const strikes = power > 0 || takes > 0;
  const friendly = FRIENDLY.has(scope);
  const { area = friendly ? '自身' : '近身', reach = '单体', effect = '伤害', element } = draft;
  const kind = heals ? '治疗' : friendly ? '辅助' : strikes ? '攻击' : '妨害';
  const brings = (draft.states ?? []).map(([state, grade, chance]): UsableEffect => {
    const dataId = typeof state === 'number' ? state : gradedState(state, grade);
    return { code: 21, dataId, value1: chance, value2: 0 };
  });
  const frees = cures.map((dataId): UsableEffect => ({ code: 22, dataId, value1: 1, value2: 0 }));
  const further = (draft.states ?? [])
    .flatMap(([state]) => TACTICS_STATES[state] ?? [])
    .filter((one) => one !== effect);
  return {
    name,
    note: text,
    description: text + facts(draft),
    eff_txt: `${kind}${element === undefined ? '' : `（${ELEMENTS[element]}）`}`,
    message1: '施展了',
    iconIndex: animationId(look),
    imgid: animationId(look),
    scope: SCOPES[scope],
    occasion: 1,
    speed: 0,
    successRate: 100,
    repeats: 1,
    hitType: friendly ? 0 : trick ? 2 : 1,
    tpGain: 0,
    damage: {
      type: strikes ? (heals ? 3 : 1) : 0,
      elementId: 1,
      formula: formula(draft),
      variance: takes ? 30 : 10,
      critical: !heals && !takes,
    },
    effects: [...frees, ...brings],
    animationId: animationId(look),
    effect: '',
    // The animation already has a sound.
    mp3: 0,
    stypeId: trick ? TRICKS : WEAPONS,
    mpCost: Math.max(4, cost),
    mpCostPercent: cost,
    tpCost: 0,
    requiredWtypeId1: 0,
    requiredWtypeId2: 0,
    atkid: areaId(area),
    mpid: effectAreaId(reach),
    type: element ?? WORKS_EVERYWHERE,
    object: friendly ? 1 : 0,
    skill_type: heals ? HEALING : element === undefined ? 0 : FIRST_ELEMENT + element,
    seid: NO_EFFECT + TACTICS_EFFECTS[effect],
    hurt_num: forceOf(draft),
    mark_num: friendly ? -1 : 0,
    seid_mark_num: draft.states ? Math.round(draft.states[0]![2] * 100) : 100,
    skill_limit: 0,
    skill_act: 0,
    skill_meff: 0,
    cooldown: '',
    ex_seid: further.map((one) => TACTICS_EFFECTS[one]).join('&'),
    enemy_strict: 0,
    animal: '',
    skill_mod_enable: 0,
    ...COURSE,
  };
}

const basics: readonly Omit<SkillRow, 'id'>[] = [
  {
    ...skill({ name: '攻击', text: '以手中兵器攻击敌人。', scope: '敌人', power: 2, look: 'slash' }),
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
const thrown = thrownSkills.map((draft): Omit<SkillRow, 'id'> => ({ ...skill(draft), mpCost: 0, hitType: 0 }));

export const skills: Table<SkillRow> = numbered([...basics, ...drafts.map(skill), ...thrown]);

const idOf = (draft: SkillDraft) => basics.length + drafts.indexOf(draft) + 1;

export function skillId(name: string): number {
  const found = skills.find((row) => row?.name === name);
  if (!found) throw new Error(`There is no skill named ${name}`);
  return found.id;
}

/** The five skills of a kind of soldier, from the first star to the fifth. */
export const skillsOf = (kind: HeroKind): number[] => soldierSkills[kind].map(idOf);

/** Heroes with a skill of their own, and its id. */
export const ownSkills = new Map(Object.entries(heroSkills).map(([hero, draft]) => [hero, idOf(draft)]));
