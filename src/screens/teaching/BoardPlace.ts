/** Place for a hero at the round board: his face in the frame of his quality, with his name and level below. */
import { loadFace } from '../../app/resources/addresses';
import { type DisplayNode, ease, headFrame, Image, Layout, tween } from '../../engine/index';
import { NameTag, type TagKind } from '../../map/view/figures/NameTag';
import { Functions } from '../../state/Functions';
import type { ActorRow } from '../../state/rows';
import { addGlow } from '../../things/addGlow';
import { vacant } from '../drill/frame/vacant';

const GROWS = { scale: 1.22, ms: 420 };
/** Size of the frame for which the lights were made. */
const LIT = 132;

export class BoardPlace extends Layout {
  readonly image_hero = new Image();
  readonly Text_hero_level: NameTag;
  private readonly head: ReturnType<typeof headFrame>;
  /** Shadow of a hero, while nobody sits here. */
  private readonly free: DisplayNode;

  constructor(
    size: number,
    private readonly letters: number,
    kind: TagKind = 'person',
  ) {
    super({ width: size, height: size });
    this.head = headFrame({ icon: this.image_hero, size });
    this.Text_hero_level = new NameTag(kind).at({ centerX: 0, top: size - 8 });
    this.free = vacant({ width: size, height: size }, 0);
    this.compose(this.free, this.head);
    if (kind === 'person') addGlow(this, size / 2, size / 2, size / LIT);
    this.addChild(this.Text_hero_level);
    this.at({ anchorX: 0.5, anchorY: 0.5 });
    this.empty();
  }

  get isFree(): boolean {
    return !this.image_hero.visible;
  }

  empty(): void {
    this.free.visible = true;
    this.head.visible = false;
    this.image_hero.visible = false;
    this.Text_hero_level.visible = false;
    Functions.setQualitySKbyQuality(this, 0);
  }

  show({ name, faceName, quality }: ActorRow, level: number): void {
    this.head.quality = quality;
    Functions.setQualitySKbyQuality(this, quality);
    this.free.visible = false;
    this.head.visible = true;
    this.image_hero.skin = loadFace(faceName);
    this.image_hero.visible = true;
    this.Text_hero_level.visible = true;
    this.write(name, level);
  }

  private write(name: string, level: number): void {
    this.Text_hero_level.show(`${name}LV${level}`, this.letters);
  }

  /** Shows a hero's level after a lesson. The place grows for a moment if the level is new. */
  learns(name: string, level: number): void {
    const before = this.Text_hero_level.text;
    this.write(name, level);
    if (this.Text_hero_level.text === before) return;
    this.scale(GROWS.scale);
    tween(this as BoardPlace, { scaleX: 1, scaleY: 1 }, GROWS.ms, ease.backOut, { replace: true });
  }
}
