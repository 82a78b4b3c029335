/** Pictures of skills, by the name of the skill's animation. */
import type { Emblem, EmblemPart, OutlineName } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import { weapon } from './weapons';

export interface SkillPicture extends Emblem {
  /** Colour of the plate behind the emblem. */
  ground: PaintName;
}

const look = (ground: PaintName, ...parts: EmblemPart[]): SkillPicture => ({ ground, parts });

export const skillPictures = {
  slash: look('darkIron', ['saber-slash', ['steel', 'ice', 'right']]),
  thrust: look('darkIron', ...weapon('spear', '龙胆亮银枪', 1).parts),
  cleave: look('darkIron', ['axe-swing', ['steel', 'copper', 'core']]),
  sweep: look('darkIron', ['spinning-sword', ['steel', 'goldLight', 'grip']]),
  arrow: look('wood', ['bullseye', ['red', 'paper', 'core']]),
  arrows: look('wood', ['arrow-flights', 'paper']),
  charge: look('copper', ['cavalry', 'paper']),
  fist: look('orange', ['punch-blast', ['goldLight', 'red', 'core']]),
  fire: look('red', ['flame', ['flame', 'goldLight', 'bottom']]),
  blaze: look('red', ['wildfires', ['flame', 'goldLight', 'bottom']]),
  water: look('night', ['wave-crest', 'water']),
  flood: look('night', ['big-wave', ['water', 'paper', 'top']]),
  wind: look('jade', ['wind-slap', 'paper']),
  storm: look('jade', ['tornado', 'ice']),
  thunder: look('purple', ['lightning-trio', 'goldLight']),
  rocks: look('wood', ['falling-rocks', 'ash']),
  dark: look('ink', ['evil-moon', ['purple', 'rose', 'right']]),
  heal: look('leaf', ['lotus', ['rose', 'paper', 'core']]),
  healAll: look('leaf', ['lotus-flower', 'rose']),
  cure: look('leaf', ['herbs-bundle', 'green']),
  raise: look('gold', ['mighty-force', 'goldLight']),
  lower: look('purple', ['broken-shield', 'ash']),
  shield: look('blue', ['checked-shield', ['steel', 'goldLight', 'core']]),
  rally: look('red', ['rally-the-troops', ['goldLight', 'steel', 'bottom']]),
  poison: look('leaf', ['snake', 'green']),
  sleep: look('night', ['night-sleep', 'goldLight']),
  confuse: look('purple', ['star-swirl', 'goldLight']),
  seal: look('ink', ['talisman', 'goldLight'], { mark: 'talismanSign', color: 'red' }),
  shout: look('orange', ['shouting', 'paper']),
  strings: look('copper', ['zither', 'wood'], ['zitherStrings', 'goldLight']),
  revive: look('gold', ['sunrise', ['flame', 'goldLight', 'bottom']]),
  levelUp: look('gold', ['laurels', 'goldLight']),
  drink: look('copper', ['gourd', ['red', 'goldLight', 'top']]),
  dust: look('wood', ['dust-cloud', 'hemp']),
  petals: look('leaf', ['flower-twirl', 'rose']),
  dragon: look('blue', ['spiked-dragon-head', 'jade']),
  phoenix: look('red', ['eagle-emblem', ['flame', 'goldLight', 'top']]),
  moon: look('night', ['moon', ['goldLight', 'ice', 'right']]),
  claw: look('copper', ['claw-slashes', 'paper']),
  smoke: look('darkIron', ['fluffy-cloud', 'ash']),
  lanterns: look('night', ['asian-lantern', 'red']),
  mirror: look('blue', ['shield-reflect', 'steel']),
  blood: look('night', ['droplets', 'rose']),
} as const satisfies Record<string, SkillPicture>;

/** Skills that would look like others of their trade, or like a plain attack, by their animation. */
export const tradePictures: Readonly<Record<string, SkillPicture>> = {
  贯阵: look('darkIron', ['spears', ['steel', 'copper', 'bottom']]),
  回马枪: look('darkIron', ['horse-head', ['copper', 'ink', 'mane']]),
  断筋: look('darkIron', ['crossed-slashes', 'steel']),
  舍身护主: look('blue', ['guards', 'steel']),
  连珠箭: look('wood', ['quiver', ['copper', 'hemp', 'head']]),
  穿云箭: look('wood', ['high-shot', 'paper']),
  踏阵: look('copper', ['horseshoe', 'steel']),
  铁骑突出: look('copper', ['horse-head', ['paper', 'ash', 'mane']]),
  斩将: look('darkIron', ['crossed-slashes', 'steel']),
  起死回生: look('leaf', ['sunrise', ['flame', 'goldLight', 'bottom']]),
};

const RING = 'M16,256a240,240 0 1 0 480,0a240,240 0 1 0 -480,0ZM92,256a164,164 0 1 1 328,0a164,164 0 1 1 -328,0Z';
const ring = (inside: OutlineName, color: PaintName) =>
  look('purple', [RING, 'goldLight'], [inside, color, [133, 133, 0.48]]);

/** Skills of the two magic weapons, the sword and the ring. */
export const grailPictures: Readonly<Record<string, SkillPicture>> = {
  剑魄: { ...look('night', ...weapon('sword', '倚天剑', 1).parts), glow: 'ice' },
  剑骨: look('night', ['ribcage', 'bone']),
  剑势: look('night', ['sword-clash', 'steel']),
  剑步: look('night', ['wingfoot', 'ice']),
  剑血: look('night', ['droplets', 'red']),
  剑鸣: look('night', ['sonic-shout', 'goldLight']),
  剑心: look('night', ['chained-heart', 'rose']),
  天魔一剑: { ...look('red', ['sword-array', 'goldLight']), glow: 'flame' },
  环光: ring('sun', 'goldLight'),
  环守: ring('shield', 'steel'),
  环势: ring('fist', 'copper'),
  环运: ring('shamrock', 'green'),
  环息: ring('fluffy-cloud', 'ice'),
  环盾: ring('checked-shield', 'blue'),
  环镜: ring('moon', 'ice'),
  天魔无极: { ...look('red', ['yin-yang', ['goldLight', 'ink', 'right']]), glow: 'purple' },
};
