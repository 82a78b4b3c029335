/** Paints a person from the belt up, on a clear ground of 300 x 420. */
import { chance } from '../../chance';
import type { Looks } from '../looks/Looks';
import type { Brush, MarkPlace } from './Brush';
import { cape, clothes, overs } from './clothes';
import { faceShape, isOpen, lipsOf, paintFace, sinkOf, turnOf } from './face';
import { beards, hairdos } from './hair';
import { boysBuns, type HeadPart, headgear } from './headgear';
import { hand, type Mark, paintAll } from './marks';
import { postureOf } from './posture';
import { carried, drawn, held, raisedArm } from './weapons';

export const PORTRAIT = { width: 300, height: 420 };

const MIDDLE = 156;
const COLLAR = 214;
/** Headgear that is never mirrored. A ponytail always falls to the same side. */
const TURNED: ReadonlySet<Looks['headgear']> = new Set(['ponytail']);
/** Weapons that need both hands, and stay on the back. */
const ON_BACK: ReadonlySet<Looks['weapon']> = new Set(['twinHalberds', 'whips']);

function hairOf({ woman, headgear, beard, loose }: Looks): HeadPart[] {
  if (woman) return [hairdos.lady];
  const unkempt = headgear === 'headband' && (beard === 'bristle' || loose);
  const worn = unkempt ? hairdos.wild : headgear === 'none' ? hairdos.topknot : hairdos.plain;
  // A topknot sits on hair that is combed back.
  const parts: HeadPart[] = worn === hairdos.topknot ? [hairdos.plain, worn] : [worn];
  return loose && !unkempt ? [hairdos.loose, ...parts] : parts;
}

/** Measures of the face for which the beards are drawn: half its width at cheeks and jaw, and the place of its lip. */
const BEARDED = { cheeks: 35, jaw: 32, lipX: 7, lipY: 28 };

/** Paints a beard as broad as the face, at the mouth, and the mouth over it when it is open. */
function paintBeard(brush: Brush, looks: Looks): void {
  const { jaw = [], mouth = [] } = beards[looks.beard];
  const [, cheeks, jawWidth] = faceShape(looks);
  brush.pen.save();
  brush.pen.scale(cheeks / BEARDED.cheeks, 1);
  paintAll(brush, jaw);
  brush.pen.restore();
  const size = Math.min(jawWidth / BEARDED.jaw, 1.12);
  const [x, y] = [turnOf(looks) + BEARDED.lipX * (1 - size), sinkOf(looks) + BEARDED.lipY * (1 - size)];
  brush.placed([x, y, size], () => paintAll(brush, [...mouth, ...(isOpen(looks) ? lipsOf(looks) : [])]));
}

/** Width of a child's shoulders, as a share of the usual. */
const CHILDS_BUILD = 0.76;
/** Length of the body as drawn: raised or slanted shoulders leave no gap below. */
const LONGER = 1.06;

export function paintPortrait(brush: Brush, looks: Looks): void {
  const { woman, build } = looks;
  const isBoy = !woman && looks.headgear === 'twinBuns';
  const layers: HeadPart[] = [...hairOf(looks), isBoy ? boysBuns : headgear[looks.headgear]];
  const layer = (name: keyof HeadPart): Mark[] => layers.flatMap((part) => part[name] ?? []);
  const toRight = TURNED.has(looks.headgear) || chance(looks.id, 'turn') < 0.5;
  const side = toRight ? 1 : -1;
  const { nod, neck, width, slant } = postureOf(looks);
  // A head that is thrown back lies lower, so that high hats keep their room.
  const headY = (woman ? 160 : 152) + (nod > 0 ? nod * 0.2 : nod * -0.7);
  const headPlace: MarkPlace = [MIDDLE, headY, woman ? 1.18 : 1.22, nod * side];
  const head = (paint: () => void) => brush.placed(headPlace, paint, !toRight);
  const body = (...marks: readonly Mark[]) => {
    const across = looks.age === 'child' ? build * CHILDS_BUILD : build;
    brush.pen.save();
    brush.pen.translate(MIDDLE, COLLAR + neck);
    brush.pen.transform(across * width, -slant * side, 0, LONGER, 0, 0);
    paintAll(brush, marks);
    brush.pen.restore();
  };
  const arm = (...marks: readonly Mark[]) => brush.placed([MIDDLE, COLLAR], () => paintAll(brush, marks));
  const isHeld = looks.inHand && looks.weapon in carried && !ON_BACK.has(looks.weapon);
  const weapon = (isHeld && drawn[looks.weapon]) || carried[looks.weapon];
  const paintWeapon = () => {
    if (!weapon) return;
    const [x, y, scale, angle] = weapon.at;
    brush.placed([MIDDLE + x, y, scale, angle], () => paintAll(brush, weapon.marks));
  };

  if (looks.cape !== 'none' && looks.over !== 'cloak') body(...cape);
  if (!isHeld) paintWeapon();
  head(() => paintAll(brush, layer('behind')));
  body(...clothes[looks.clothes], ...overs[looks.over]);
  if (isHeld) {
    arm(...raisedArm);
    paintWeapon();
    arm(hand(54, 108));
  }
  head(() => {
    paintAll(brush, layer('around'));
    paintFace(brush, looks, hairOf(looks).includes(hairdos.wild) || looks.headgear === 'none');
    paintBeard(brush, looks);
    paintAll(brush, layer('front'));
  });
  arm(...(held[looks.weapon] ?? []));
}
