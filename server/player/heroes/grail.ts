/**
 * The player's two magic weapons: the levels of their skills, and the bonuses that the leader gets from the one in use.
 */
import { withoutRoundingError } from '../../../src/engine/base/num';
import type { WeaponState } from '../../../src/net/routes/heroes';
import { LEADER } from '../../../src/state/ids';
import type { GrailRow, HeroRecord } from '../../../src/state/rows';
import { rowsOf } from '../../../world/tables/build';
import { type Player, perPlayer, type Realm } from '../../Realm';
import { heroOf } from './heroes';

export type WeaponKind = WeaponState['grailID'];
const KINDS: readonly WeaponKind[] = [1, 2];

interface Skill {
  stage: number;
  /** The level in each stage. */
  levels: number[];
}

interface Weapon {
  energy: number;
  level: number;
  breaks: number;
  /** By the number of the skill. Skills that have not been learned are missing. */
  skills: Record<number, Skill>;
}

const fresh = (): Weapon => ({ energy: 0, level: 0, breaks: 0, skills: {} });

export const magicWeapons = perPlayer('magicWeapons', () => ({
  used: 1 as WeaponKind,
  weapons: { 1: fresh(), 2: fresh() } as Record<WeaponKind, Weapon>,
}));

export const weaponSkills = (realm: Realm, kind: WeaponKind): GrailRow[] =>
  rowsOf(realm.tables.$grail).filter(({ grailtype }) => grailtype === kind);

const unlearned: Skill = { stage: 1, levels: [0] };

export const skillOf = ({ skills }: Weapon, id: number): Skill => skills[id] ?? unlearned;
export const levelOf = ({ stage, levels }: Skill): number => levels[stage - 1] ?? 0;
export const highestLevel = (row: GrailRow, stage: number): number => row.stage[stage - 1]?.levelmax ?? 0;

/** A skill can be learned after all skills that it needs. */
export const isUnlocked = (weapon: Weapon, row: GrailRow): boolean =>
  (row.unlock?.grailid ?? []).every((id) => skillOf(weapon, id).levels[0]! > 0);

/**
 * A skill can enter its next stage when it has all levels of this one, and the skills that it needs are in the next
 * stage.
 */
export function canBreak(weapon: Weapon, row: GrailRow): boolean {
  const skill = skillOf(weapon, row.id);
  const next = skill.stage + 1;
  return (
    levelOf(skill) === highestLevel(row, skill.stage) &&
    highestLevel(row, next) > 0 &&
    (row.unlock?.grailid ?? []).every((id) => skillOf(weapon, id).stage === next)
  );
}

export function weaponStates(player: Player): WeaponState[] {
  const { used, weapons } = magicWeapons(player);
  return KINDS.map((kind) => {
    const weapon = weapons[kind];
    return {
      grailID: kind,
      grailState: weaponSkills(player.realm, kind).map((row) => {
        const { stage, levels } = skillOf(weapon, row.id);
        const stages = row.stage.flatMap(({ levelmax }, index) => [
          [`level${index + 1}`, levels[index] ?? 0],
          [`levelMax${index + 1}`, levelmax],
        ]);
        return { id: row.id, stageNow: stage, canLevelUp: isUnlocked(weapon, row), ...Object.fromEntries(stages) };
      }),
      powerNumNow: weapon.energy,
      allLevel: weapon.level,
      breakNum: weapon.breaks,
      isUsed: kind === used,
    };
  });
}

type Bonus = NonNullable<HeroRecord['grailAddAttr']>;

/** Each effect from 1 to 20 adds to one number in one of these lists. */
const PLACES = [
  ['growAttr', 1, 8],
  ['baseAttrAdd', 9, 14],
  ['fixAddAttr', 15, 20],
] as const;

function add(bonus: Bonus, effect: number, amount: number): void {
  const list = PLACES.find(([, first, last]) => effect >= first && effect <= last);
  if (list) bonus[list[0]][effect - list[1]] = withoutRoundingError(bonus[list[0]][effect - list[1]]! + amount);
  else bonus.skillAdd.push(amount);
}

/** Writes the bonuses of the weapon in use into the leader's record, and returns the record. */
export function strengthenLeader(player: Player): HeroRecord {
  const { used, weapons } = magicWeapons(player);
  const { $grailbreakthroughcost } = player.realm.tables;
  const weapon = weapons[used];
  const zeros = (count: number) => Array<number>(count).fill(0);
  const bonus: Bonus = { growAttr: zeros(8), fixAddAttr: zeros(6), baseAttrAdd: zeros(6), skillAdd: [] };
  for (const row of weaponSkills(player.realm, used)) {
    const { levels } = skillOf(weapon, row.id);
    for (const { stageid, effectid, effectnumber } of row.leveleffect) {
      const amounts = String(effectnumber)
        .split('&')
        .slice(0, levels[stageid - 1] ?? 0);
      for (const amount of amounts.map(Number).filter(Boolean)) add(bonus, effectid, amount);
    }
  }
  for (const { level, breakthrougheffect } of rowsOf($grailbreakthroughcost)) {
    if (level > weapon.breaks) continue;
    for (const { effectid, effectnumber } of breakthrougheffect) add(bonus, effectid, effectnumber);
  }
  return Object.assign(heroOf(player, LEADER), { grailAddAttr: bonus });
}
