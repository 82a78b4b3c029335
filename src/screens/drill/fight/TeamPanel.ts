/**
 * One side of a lane: its general, its health, its soldiers, and how they move. It is made for the left side; the right
 * one is its mirror image. Its box spans the lane and ends above its middle, where both sides meet.
 */
import { loadActor, loadFace, loadSoldierface } from '../../../app/resources/addresses';
import type { Transition } from '../../../engine/component/Transition';
import { Component, DisplayNode, mix, theme } from '../../../engine/index';
import type { NumberKey } from '../../../engine/time/keyframes';
import { type CampColor, troopAddress } from '../../../plans/drill/troops';
import { mainSoldierFace } from '../data/legions/LegionItemData';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { Trooper } from '../frame/Trooper';
import { Badge } from './Badge';
import { HealthBar } from './HealthBar';
import type { Lane } from './lanes';
import { type Soldiers, Squad } from './Squad';

/** Distance from the box down to the place where both sides meet. */
export const BELOW_BOX = 70;
const BOX = { width: 1920, height: 20 };
const MIDDLE = BOX.height + BELOW_BOX;

/** Distance from a lane's upper edge to the place where both sides meet. */
export const meetingPlace = ({ ranks, height }: Lane): number => height * (ranks === 3 ? 0.64 : 0.54);

const STYLES: readonly (readonly [color: string, camp: CampColor])[] = [
  [theme.camp.魏, 'wei'],
  [theme.color.seal, 'wu'],
];

/** A legion as a lane shows it. */
export interface Team {
  soldiers: Soldiers;
  /** The general's face, and the name of his battle pictures. Not every legion has a general. */
  general?: { faceName: string | number; sheet: string };
}

/** Addresses of all pictures that must be there before the two sides move. */
export function picturesOf({ soldiers, general }: Team, side: 0 | 1): string[] {
  const [, camp] = STYLES[side]!;
  const faces = soldiers.soliderID.flatMap((id) => SoliderCfg.getInstance().getSoldierCfgById(id)?.faceName ?? []);
  return [...faces.map((face) => troopAddress(face, camp)), ...(general ? [loadActor(general.sheet)] : [])];
}

const NOBODY = '-1';
const MEETS = 680;

/**
 * Places of the soldiers and their general on a lane, and their ways to the enemy. `feet` is measured from the lane's
 * lower edge. `back` is the distance by which the soldiers step back when the generals fight.
 */
const PLACES = {
  alone: { squad: 800, feet: 48, rush: 40, growth: 1.05, general: 150, isSeen: true, ahead: 790, back: 150 },
  shared: { squad: 852, feet: 28, rush: 34, growth: 1.1, general: 520, isSeen: false, ahead: 812, back: 110 },
};
type Places = (typeof PLACES)[keyof typeof PLACES];
/** Sizes of the two faces. They stand near the upper edge of a lone lane, and in the middle of the others. */
const BADGES = { general: 120, legion: 100, top: 18 };

/** Keyframes of a charge: at rest, before the run-up, at the clash, and at rest again. */
const charge = (rest: number, before: number, clash: number): NumberKey[] => [
  [0, rest],
  [260, before],
  [MEETS, clash, 'quadIn'],
  [MEETS + 420, rest],
];

/** Ring on the ground beneath a general, in the colour of his side. */
function ring(color: string, radius: number): DisplayNode {
  const node = new DisplayNode();
  node.graphics.drawCircle(0, 0, radius, `${color}42`, mix(color, theme.color.paper, 0.22), 5);
  return node.scale(1, 0.26);
}

export class TeamPanel extends Component {
  readonly bar: HealthBar;
  private readonly generalBadge: Badge;
  private readonly legionBadge: Badge;
  private readonly general = new Trooper();
  private readonly stand: DisplayNode;
  private readonly squad = new Squad();
  private readonly camp: CampColor;

  /** The general rides out before his soldiers; in reverse he comes back. */
  readonly actorAni: Transition;
  readonly actorAttackAni: Transition;
  /** The soldiers gather, come nearer, and go back to their place after the blow. */
  readonly legionAttackAni: Transition;

  constructor(
    side: 0 | 1,
    private readonly lane: Lane,
  ) {
    super(BOX);
    const [color, camp] = STYLES[side]!;
    const { height, size } = lane;
    const isAlone = lane.ranks === 3;
    const places = PLACES[isAlone ? 'alone' : 'shared'];
    const { general, isSeen } = places;
    this.camp = camp;
    this.bar = new HealthBar(side === 0);
    this.generalBadge = new Badge(BADGES.general, true, color);
    this.legionBadge = new Badge(BADGES.legion, false, color);
    this.stand = ring(color, 96 * size);
    // The box hangs above the place where both sides meet.
    const offset = MIDDLE - meetingPlace(lane);
    const ground = offset + height - places.feet * Math.min(1, size);
    const badges = offset + (isAlone ? BADGES.top : (height - BADGES.general) / 2);
    const post = isAlone ? ground - 96 : ground;
    this.compose(
      this.stand.at({ x: general, y: post, visible: isSeen }),
      this.squad.at({ x: places.squad, y: ground }),
      this.general.at({ x: general, y: post, alpha: isSeen ? 1 : 0 }),
      this.bar.at({ x: 151, y: badges + 41 }),
      this.generalBadge.at({ x: 36, y: badges }),
      this.legionBadge.at({ x: 404, y: badges + 10 }),
    );
    if (side) this.at({ pivotX: BOX.width, scaleX: -1 });
    this.actorAni = this.ridesOut(places, post, ground);
    this.actorAttackAni = this.strikes(places);
    this.legionAttackAni = this.charges(places);
  }

  private ridesOut({ general, ahead, squad, back, isSeen }: Places, post: number, ground: number): Transition {
    const { size } = this.lane;
    const rides: NumberKey[] = [
      [0, general],
      [460, ahead, 'quadOut'],
    ];
    // The general rides past the front rank, not through it.
    const comesNear: NumberKey[] = [
      [0, post],
      [160, ground + 14 * size],
    ];
    const makesRoom: NumberKey[] = [
      [0, squad],
      [360, squad - back * Math.min(1, size), 'quadOut'],
    ];
    const appears: NumberKey[] = [
      [0, isSeen ? 1 : 0],
      [120, 1],
    ];
    return this.transition('actorAni', {
      tracks: [
        { node: this.general, prop: 'x', keys: rides },
        { node: this.general, prop: 'y', keys: comesNear },
        { node: this.squad, prop: 'x', keys: makesRoom },
        { node: this.general, prop: 'alpha', keys: appears },
      ],
    });
  }

  private strikes({ ahead }: Places): Transition {
    const keys: NumberKey[] = [
      [0, ahead],
      [90, ahead - 20],
      [260, ahead + 88, 'quadIn'],
      [620, ahead],
    ];
    return this.transition('actorAttackAni', {
      tracks: [{ node: this.general, prop: 'x', keys }],
      marks: { actorAttack: 260 },
    });
  }

  private charges({ squad, rush, growth }: Places): Transition {
    return this.transition('legionAttackAni', {
      tracks: [
        { node: this.squad, prop: 'x', keys: charge(squad, squad - 50, squad + rush) },
        { node: this.squad, prop: 'scaleX', keys: charge(1, 1, growth) },
        { node: this.squad, prop: 'scaleY', keys: charge(1, 1, growth) },
      ],
      marks: { legionAttack: MEETS },
    });
  }

  /** Shows a legion, or nothing where the side has none. */
  show(team: Team | null): void {
    this.visible = !!team;
    if (!team) return;
    const { soldiers, general } = team;
    this.generalBadge.show(loadFace(general?.faceName ?? NOBODY));
    const { soliderID, soliderNumber } = soldiers;
    this.legionBadge.show(
      loadSoldierface(mainSoldierFace({ soliderID: [...soliderID], soliderNumber: [...soliderNumber] })),
    );
    this.squad.muster(soldiers, this.camp, this.lane);
    this.general.visible = !!general;
    this.stand.visible &&= !!general;
    if (general) this.general.lead(general.sheet).scale(this.lane.size);
    this.bar.restore();
  }

  march(): void {
    this.squad.march();
  }
  strike(ani: 'actorAttackAni' | 'legionAttackAni'): void {
    if (ani === 'actorAttackAni') this.general.pose('attack');
    else this.squad.pose('attack');
  }

  /** Ends the duel: the general who has lost it stays grey. */
  lightGeneral(isLit: boolean): void {
    this.generalBadge.grayed = !isLit;
    this.general.grayed = !isLit;
    this.general.pose(isLit ? 'stand' : 'hurt');
  }

  endClash(hasWon: boolean): void {
    this.squad.end(this.bar.share, hasWon);
    this.grayed = !hasWon;
  }
}
