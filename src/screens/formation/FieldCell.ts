/** One of the nine cells of the field: plain grass, a board to stand on, or a hero. */
import { loadActor } from '../../app/resources/addresses';
import { FrameClip } from '../../engine/clips/FrameClip';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { headFrame, Image, Layout, label } from '../../engine/index';
import { timer } from '../../engine/time/frames';
import { ease, stopTweens, tween } from '../../engine/time/tween';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { BOARD, boardAt, FEET } from '../../plans/formation';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { addGlow } from '../../things/addGlow';

/** Number in the name of the first cell's picture. The others follow row by row. */
const FIRST_PICTURE = 294;
const [EMPTY, TAKEN, AWAITS] = [0, 1, 2];
const FACE = 102;
/** Largest width of a name. A long one goes on beside the face. */
const LONGEST = 184;
/** Number of frames in a fighter's sheet. */
const SHEET = 12;
/** Size of the fighter in a cell, and height of his feet above its lower edge. */
const FIGURE = { zoom: 0.92, feet: 16 };
/** Fall of a new hero onto his cell: its height, and its time. */
const DROP = { height: 46, ms: 260 };
const POINTER = { width: 92, top: -28, rise: 14, ms: 420 };

export class FieldCell extends Layout {
  /** The board. It takes the taps while the formation uses the cell. */
  readonly open = new Image('image/formation/boards.png');
  /** Head and shoulders of the hero. They take taps, too, where they stand out over the board behind. */
  readonly body = new DisplayNode().at({ width: 64, height: 86, solid: true, handCursor: true });
  readonly picture = new Image();
  readonly image_border = headFrame({ icon: this.picture, size: FACE });
  private readonly words = label({ size: 25, fit: LONGEST }).at({ mouseEnabled: false });
  private readonly figure = new FrameClip('', SHEET, 1).at({ anchorX: 0.5, anchorY: 1, mouseEnabled: false });
  private readonly pointer = new Image('image/formation/pointer.png').at({ mouseEnabled: false, visible: false });
  private hero: Game_Actor | null = null;

  constructor(index: number) {
    super(BOARD.picture);
    this.at(boardAt(index));
    this.open.states = 3;
    // The board gets its size at once, since a tap may come before the picture has loaded.
    this.open.setSize(BOARD.picture.width, BOARD.picture.height);
    this.open.at({ name: `image_${FIRST_PICTURE + index}`, left: 0, top: 0, solid: true, handCursor: true });
    this.picture.name = `image_hero_${index + 1}`;
    this.image_border.mouseEnabled = false;
    addGlow(this.image_border, FACE / 2, FACE / 2, FACE / 132);
    this.image_border.addChild(this.words.at({ centerX: 0, top: FACE }));
    this.figure.scale(-FIGURE.zoom, FIGURE.zoom);
    const feet = [BOARD.x + FEET.x, BOARD.y + FEET.y] as const;
    this.compose(
      this.open,
      this.body.place(feet[0] - 32, feet[1] - 190),
      this.image_border.place(BOARD.x - 130, BOARD.y + 12),
      this.figure.place(feet[0], feet[1] + FIGURE.feet),
      this.pointer.place(BOARD.x + 4 - POINTER.width / 2, POINTER.top),
    );
  }

  show(hero: Game_Actor | null): void {
    const isNew = hero !== null && hero !== this.hero;
    this.hero = hero;
    this.open.state = hero ? TAKEN : EMPTY;
    for (const part of [this.image_border, this.figure, this.body]) part.visible = !!hero;
    if (!hero) return;
    this.picture.skin = hero.FaceName();
    this.image_border.quality = hero.getQuality();
    this.words.text = hero.name;
    this.words.centerX = Math.max(0, (this.words.width - FACE) / 2 - 8);
    this.figure.address = loadActor(hero.battlerImgName());
    Functions.setQualitySK(this.image_border, GameDataManager.getActorsData(hero._actorId) ?? { quality: 0 });
    if (isNew) this.putDown();
  }

  private putDown(): void {
    const ground = BOARD.y + FEET.y + FIGURE.feet;
    this.figure.y = ground - DROP.height;
    tween(this.figure, { y: ground }, DROP.ms, ease.quadIn, { replace: true });
  }

  /** Points at the cell while the chosen hero may be put here. */
  set awaits(awaits: boolean) {
    const lit = awaits && !this.hero && this.open.visible;
    if (!this.hero) this.open.state = lit ? AWAITS : EMPTY;
    if (lit === this.pointer.visible) return;
    this.pointer.visible = lit;
    if (lit) timer.loop(POINTER.ms * 2, this, this.point);
    else timer.clear(this, this.point);
    if (lit) this.point();
    else stopTweens(this.pointer);
  }
  private point(): void {
    this.pointer.y = POINTER.top;
    tween(this.pointer, { y: POINTER.top - POINTER.rise }, POINTER.ms, ease.quadOut, {
      replace: true,
      onDone: () => tween(this.pointer, { y: POINTER.top }, POINTER.ms, ease.quadIn),
    });
  }
}
