/** The figures on the stage of a story, and the faces on the map of the country. */
import { GameSprite } from '../../app/scene/GameSprite';
import { withParts } from '../../engine/base/withParts';
import { FrameClip } from '../../engine/clips/FrameClip';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { FreeMove } from './FreeMove';
import { faceOf, figureOf } from './figures';
import { MapFace } from './MapFace';
import {
  ACTOR_STATE_TALK,
  REDE_STATE_MAP_FACE_APPEAR,
  REDE_STATE_MAP_FACE_DISAPPEAR,
  REDE_STATE_MAP_FACE_MOVE,
  REDE_STATE_MAP_NORMAL,
} from './states';
import { TalkSign } from './TalkSign';

/** Event for a tap on a figure. The figure is passed with it. */
export const PRESSED = 'actorPressed';

const POSES = 20;
/** Change of a face's opacity per step while it appears or disappears. */
const FADE = 1 / 18;
const PACE = 2;

export interface StoryState {
  rede_state: number | null;
  cur_actor: HistoryActor | null;
}

/** The stage is seen diagonally from above. A step on it moves a figure by this distance to the side and down. */
const STEP = { x: 8, y: 4 };
/** Position of a figure on the first tile. */
const FIRST_TILE = { x: 308, y: -254 };
const placeOf = ({ x, y }: HistoryActor) => ({
  x: FIRST_TILE.x + STEP.x * (x - y),
  y: FIRST_TILE.y + STEP.y * (x + y),
});

const stepTowards = (from: number, to: number) => (Math.abs(to - from) > 1 ? from + PACE * Math.sign(to - from) : to);

class Figures extends GameSprite {
  readonly mcHeroes: (FrameClip | undefined)[] = [];
  mcMapHeroes: MapFace[] = [];
  readonly talk = new TalkSign();

  // State of the free walk. Only one figure at a time can walk freely.
  redeMoveList: HistoryActor[] = [];
  move_step = 0;
  isCountFreeMove = 1;
  actor_x_old = -1;
  actor_y_old = -1;
}

export class Spriteset_Rede extends withParts(Figures, FreeMove) {
  /** The face that is appearing, moving or disappearing, and its opacity. */
  private traveller: HistoryActor | null = null;
  private opacityOfTraveller = 0;
  /** Faces from earlier steps that can be reused. */
  private readonly spareFaces: MapFace[] = [];

  constructor(readonly mcScene: StoryState) {
    super();
  }

  private get actors(): readonly (HistoryActor | null)[] {
    const { RedeActor, RedeActorNum } = SRPGApp.history;
    return RedeActor.slice(0, Math.max(RedeActorNum, 0));
  }
  /** Horizontal scale that keeps the proportions of figures, because the stage is stretched to the screen. */
  private get figureScaleX(): number {
    return this.scaleY / this.scaleX;
  }

  private clearFaces(): void {
    for (const face of this.mcMapHeroes) face.visible = false;
    this.spareFaces.push(...this.mcMapHeroes.splice(0));
  }

  // ---------------------------------------------------------------- the stage

  addHero(slot: number): FrameClip {
    const clip = this.addChild(new FrameClip('', 1, POSES));
    clip.name = String(SRPGApp.history.RedeActor[slot]!.actor_id);
    clip.on('mousedown', this, () => this.event(PRESSED, SRPGApp.history.RedeActor[slot]));
    this.mcHeroes[slot] = clip;
    return clip;
  }

  updateNormal(): void {
    this.clearFaces();
    this.talk.visible = false;
    const { actors } = this;
    for (const [slot, clip] of this.mcHeroes.entries()) {
      if (!clip || actors[slot]) continue;
      clip.destroy();
      this.mcHeroes[slot] = undefined;
    }
    for (const [slot, unit] of actors.entries())
      if (unit) this.showFigure(unit, this.mcHeroes[slot] ?? this.addHero(slot));
  }

  private showFigure(unit: HistoryActor, clip: FrameClip): void {
    const { x, y } = placeOf(unit);
    clip.address = figureOf(unit);
    clip.index = unit.style & ~ACTOR_STATE_TALK;
    clip.visible = true;
    clip.scaleX = this.figureScaleX;
    clip.place(x, y).zOrder = unit.x + unit.y;
    if (!(unit.style & ACTOR_STATE_TALK)) return;
    this.addChild(this.talk).place(x - 5, y - 15);
    this.talk.visible = true;
  }

  // ---------------------------------------------------------------- the map

  updateMap(): void {
    this.clearFaces();
    this.talk.visible = false;
    for (const clip of this.mcHeroes) if (clip) clip.visible = false;
    for (const unit of this.actors) {
      if (unit && unit === this.mcScene.cur_actor) this.showTraveller(unit);
      else if (unit) this.addMapHero(unit, faceOf(unit), unit.x, unit.y);
    }
  }

  /** Shows a face on the map. The parameters are given, and `_unit` isn't needed. */
  addMapHero(_unit: HistoryActor, skin: string, px: number, py: number, trans = 1): void {
    const face = this.addChild(this.spareFaces.pop() ?? new MapFace());
    face.scaleX = this.figureScaleX;
    face.show(skin, px, py, trans);
    this.mcMapHeroes.push(face);
  }

  private showTraveller(unit: HistoryActor): void {
    const { rede_state } = this.mcScene;
    if (this.traveller !== unit) this.opacityOfTraveller = rede_state === REDE_STATE_MAP_FACE_APPEAR ? 0 : 1;
    this.traveller = unit;
    const change = rede_state === REDE_STATE_MAP_FACE_DISAPPEAR ? -FADE : FADE;
    this.opacityOfTraveller = Math.min(Math.max(this.opacityOfTraveller + change, 0), 1);
    if (rede_state === REDE_STATE_MAP_FACE_MOVE) this.travel(unit);
    this.addMapHero(unit, faceOf(unit), unit.x, unit.y, this.opacityOfTraveller);
  }
  private travel(unit: HistoryActor): void {
    unit.x = stepTowards(unit.x, unit.dest_x);
    unit.y = stepTowards(unit.y, unit.dest_y);
    if (unit.x !== unit.dest_x || unit.y !== unit.dest_y) return;
    this.mcScene.rede_state = REDE_STATE_MAP_NORMAL;
    this.mcScene.cur_actor = null;
  }
}
