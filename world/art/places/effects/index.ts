/** Recipes of the effects that the animation table and the skills ask for. */
import type { AtlasFile } from '../../../../src/engine/loader/atlas';
import { animationName, animations } from '../../../tables/battle/animations';
import { skills } from '../../../tables/battle/skills';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import { folder } from '../folder';
import { CELL, COLUMNS, drawFrames } from './sheets';

const sheets = folder('img/animations', 'png');
const rows = animations.filter((row) => row !== null);
const framesOf = (name: string) => rows.find(({ animation1Name }) => animation1Name === name)?.frames.length ?? 12;

/** Number of a skill's frames. Each is shown at twice its size. */
const SKILL_FRAMES = 14;
const SKILL_SCALE = 2;

function skillAtlas(): Uint8Array {
  const frames = Array.from({ length: SKILL_FRAMES }, (_, frame) => [
    `${String(frame).padStart(2, '0')}.png`,
    [(frame % COLUMNS) * CELL, Math.floor(frame / COLUMNS) * CELL, CELL, CELL],
  ]);
  const file: AtlasFile = { scale: SKILL_SCALE, frames: Object.fromEntries(frames) };
  return new TextEncoder().encode(JSON.stringify(file));
}

/** Addresses of skill effects. A "0" follows the name of the effect. */
const skillEffects = /^GameResource\/img\/(?:skill_effect|Skill_act|skill_status)\/(.+)0\.(atlas|png)$/;
const common = {
  skill_effect: [...new Set(skills.flatMap((row) => (row?.mpCost ? animationName(row.animationId) : [])))],
  Skill_act: ['shout', 'rally'],
  skill_status: ['poison', 'confuse', 'raise', 'lower'],
};

export const animationRecipes: Recipe[] = [
  {
    kind: 'battle animations',
    source: import.meta.url,
    matches: sheets.matches,
    addresses: () => rows.map(({ animation1Name }) => sheets.address(animation1Name)),
    make: (address) => toPng(drawFrames(sheets.name(address), framesOf(sheets.name(address)), 1)),
  },
  {
    kind: 'skill effects',
    source: import.meta.url,
    matches: skillEffects,
    addresses: () =>
      Object.entries(common).flatMap(([kind, names]) =>
        names.flatMap((name) => ['atlas', 'png'].map((ending) => `GameResource/img/${kind}/${name}0.${ending}`)),
      ),
    make(address) {
      const [, name, ending] = skillEffects.exec(address)!;
      return ending === 'atlas' ? skillAtlas() : toPng(drawFrames(name!, SKILL_FRAMES, 1));
    },
  },
];
