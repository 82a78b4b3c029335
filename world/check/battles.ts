/**
 * Checks the battles of the tactics mode: where fighters stand, whether speakers are present, and how long their lines
 * are.
 */
import { battlefieldRows, battlefieldTerrain } from '../art/places/battlefields/plans';
import type { Tables } from '../index';
import { isBlock, type ScriptCommand, type Step } from '../scripts/assemble';
import { fieldOf, type WarPlan, warOf } from '../scripts/battle';
import { wars } from '../scripts/battles/index';
import { heroNames } from '../tables/heroes/roster';
import { commonSoldiers } from '../tables/tactics/soldiers';
import type { Problem } from './Problem';

const nameOf = (id: number): string =>
  heroNames[id - 1] ?? commonSoldiers.find((soldier) => soldier.id === id)?.name ?? `unit ${id}`;

const NO_WAY = 255;
const TALK = 20;
const MOST_LINES = 3;
const LONGEST_LINE = 28;

const commandsIn = (steps: readonly Step[]): ScriptCommand[] =>
  steps.flatMap((step) => (isBlock(step) ? commandsIn(step) : [step]));

/** Tells whether all kinds of units can cross a tile. */
function groundOf(field: number, { $dic_jobWalk }: Tables): (x: number, y: number) => boolean {
  const { map_value } = battlefieldTerrain(field);
  return (x, y) => {
    const ground = map_value[y]?.[x];
    return ground !== undefined && $dic_jobWalk.every((job) => job?.[`${ground + 1}`] !== NO_WAY);
  };
}

function standing(plan: WarPlan, tables: Tables): string[] {
  const isOpen = groundOf(fieldOf(plan), tables);
  const units = plan.fighters.map(({ id, at, isHidden }) => ({ who: nameOf(id), at, isHidden }));
  const standing = [
    ...units,
    ...plan.places.map((at, index) => ({ who: `own place ${index + 1}`, at, isHidden: false })),
  ];
  const takenTiles = new Set<string>();
  return standing.flatMap(({ who, at, isHidden }) => {
    // A fighter who comes later takes the next free tile.
    const isTaken = !isHidden && takenTiles.has(`${at}`);
    if (!isHidden) takenTiles.add(`${at}`);
    return [
      ...(isOpen(...at) ? [] : [`${who} stands at ${at}, where nobody can`]),
      ...(isTaken ? [`${who} stands at ${at}, where somebody is already`] : []),
    ];
  });
}

/** Finds tiles that slow down a friend on his march. The player could lose the battle because of them. */
function roads(plan: WarPlan, { $dic_jobWalk }: Tables): string[] {
  const { map_value } = battlefieldTerrain(fieldOf(plan));
  const holdsUp = (x: number, y: number) => $dic_jobWalk.some((job) => job && job[`${map_value[y]![x]! + 1}`]! > 1);
  return plan.fighters.flatMap(({ id, at: [from, y], isFriend, aim }) => {
    if (!isFriend || typeof aim !== 'object' || !('marchesTo' in aim)) return [];
    const [to] = aim.marchesTo;
    const columns = Array.from({ length: Math.abs(to - from) }, (_, step) => from + Math.sign(to - from) * (step + 1));
    return columns.filter((x) => holdsUp(x, y)).map((x) => `${nameOf(id)} is held up on his way at ${x}, ${y}`);
  });
}

function talks(plan: WarPlan): string[] {
  const { opening = [], happenings = [], wonWhen = [], won = [], lost = [], mustCome = [], army = [] } = plan;
  const steps = [...opening, ...happenings.flatMap(({ happens }) => happens), ...wonWhen.flat(), ...won, ...lost];
  const present = [...plan.fighters.map(({ id }) => id), ...mustCome, ...army].map(nameOf);
  const said = commandsIn(steps).flatMap(({ code, fields }) => {
    const info = typeof fields['info'] === 'string' ? fields['info'] : '';
    if (code !== TALK) return [{ lines: info.split('\n') }];
    return info
      .split('&')
      .slice(1)
      .map((page) => ({ speaker: page.split('\n')[0], lines: page.split('\n').slice(1) }));
  });
  return said.flatMap(({ speaker, lines }: { speaker?: string; lines: string[] }) => [
    ...(speaker && !present.includes(speaker) ? [`${speaker} speaks, but is not there`] : []),
    ...(lines.length > MOST_LINES ? [`says too much at once: ${lines[0]}`] : []),
    ...lines.filter((line) => line.length > LONGEST_LINE).map((line) => `the line is too long: ${line}`),
  ]);
}

const doubles = ({ fighters }: WarPlan): string[] => {
  const ids = fighters.map(({ id }) => id);
  return ids.filter((id, index) => ids.indexOf(id) < index).map((id) => `unit ${id} is sent twice`);
};

export function checkBattles(tables: Tables): Problem[] {
  return wars.flatMap((plan, index) => {
    const texts = [
      ...standing(plan, tables),
      ...roads(plan, tables),
      ...talks(plan),
      ...doubles(plan),
      ...(warOf(plan) === index + 1 ? [] : ['does not stand at its number']),
      ...(plan.heroes > plan.places.length ? ['has no place for every hero'] : []),
      ...(battlefieldRows(fieldOf(plan)).every(({ length }, _, [first]) => length === first!.length)
        ? []
        : ['has rows of different lengths']),
    ];
    return texts.map((text) => ({ table: `battle ${plan.name}`, text }));
  });
}
