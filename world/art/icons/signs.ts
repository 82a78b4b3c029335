/** Icons of skills, effects, states and reaches, by the names that the tables give them. */
import { theme } from '../../../src/engine/theme/theme';
import { type AnimationName, animations } from '../../tables/battle/animations';
import { ownSkills, skills } from '../../tables/battle/skills';
import { states } from '../../tables/battle/states';
import { rowsOf } from '../../tables/build';
import { grailSkills } from '../../tables/features/grail';
import { specialEffects } from '../../tables/heroes/effects';
import { attackAreas, skillAreas } from '../../tables/tactics/areas';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';
import { drawArea, drawEffect, drawMounted, drawSkill, drawState, drawUnitSign, unitSigns } from './marks';
import { PLATE } from './plates';
import { grailPictures, skillPictures, tradePictures } from './skills';

/** Pixels drawn for each pixel shown. */
export const SCALE = 1.5;

interface Kind {
  kind: string;
  folder: string;
  names(): readonly (string | number)[];
  draw(pen: Pen, name: string): void;
  scale?(name: string): number;
}

export const animationNames = rowsOf(animations).map(({ animation1Name }) => animation1Name as AnimationName);
const grail = new Map(rowsOf(grailSkills).map(({ colorface, name }) => [colorface, name]));

const skillOf = (number: string) => rowsOf(skills).find(({ imgid }) => String(imgid) === number);
const heroSkills = new Set(ownSkills.values());

/** Picture of a skill or an animation, by its number. Unknown numbers show an animation, too. */
export function skillPicture(name: string) {
  const skill = skillOf(name);
  const own = grailPictures[grail.get(name) ?? ''] ?? tradePictures[skill?.name ?? ''];
  const number = skill?.iconIndex ?? Number(name);
  return own ?? skillPictures[animationNames[Math.max(0, number - 1 || 0) % animationNames.length]!];
}

/** Animation of the skill with this name. Talents and bonds have none. */
const animationOf = (skillName: string) => {
  const skill = rowsOf(skills).find(({ name }) => name === skillName);
  return skill && animationNames[skill.iconIndex - 1];
};

const areaKind = (kind: string, path: string, areas: typeof attackAreas, color: string): Kind => ({
  kind,
  folder: path,
  names: () => areas.map((_, index) => index + 1),
  draw: (pen, name) => drawArea(pen, JSON.parse((areas[Number(name) - 1] ?? areas[0]!).json), color),
});

const kinds: readonly Kind[] = [
  {
    kind: 'skills',
    folder: 'Skill',
    names: () => [
      0,
      ...animationNames.map((_, index) => index + 1),
      ...rowsOf(skills).map(({ imgid }) => imgid),
      ...grail.keys(),
    ],
    draw(pen, name) {
      if (grail.has(name)) return drawMounted(pen, skillPicture(name));
      const skill = skillOf(name);
      drawSkill(pen, skillPicture(name), skill && heroSkills.has(skill.id) ? skill.name : undefined);
    },
    // Skills of the magic weapons are shown large.
    scale: (name) => (grail.has(name) ? 3 : SCALE),
  },
  {
    kind: 'talents and bonds',
    folder: 'Seid',
    names: () => rowsOf(specialEffects).map(({ img }) => img),
    draw(pen, name) {
      const effects = rowsOf(specialEffects);
      const { sename } =
        effects.find(({ img }) => String(img) === name) ?? effects[Number(name) % effects.length || 0]!;
      drawEffect(pen, sename, animationOf(sename));
    },
  },
  {
    kind: 'states',
    folder: 'states',
    names: () => [...rowsOf(states).map(({ imgid }) => imgid), ...unitSigns.keys()],
    draw(pen, name) {
      if (unitSigns.has(Number(name))) return drawUnitSign(pen, Number(name));
      const row = rowsOf(states).find(({ imgid }) => imgid === name);
      drawState(pen, row?.name ?? '', Number(name) || 0);
    },
  },
  areaKind('reach of an attack', 'HitArea', attackAreas, theme.color.seal),
  areaKind('reach of an effect', 'EffectArea', skillAreas, theme.color.jade),
];

export const signs: readonly Recipe[] = kinds.map(
  ({ kind, folder: path, names, draw, scale = () => SCALE }): Recipe => {
    const files = folder(`img/${path}`, 'png');
    return {
      kind,
      matches: files.matches,
      source: import.meta.url,
      addresses: () => names().map(files.address),
      make(address) {
        const name = files.name(address);
        return toPng(
          drawing(PLATE, PLATE, (pen) => draw(pen, name), scale(name)),
          scale(name),
        );
      },
    };
  },
);
