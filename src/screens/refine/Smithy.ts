/** Picture of the piece of equipment in the smithy: over the anvil, or over the melting pot. */
import { area, Component, ease, Image, label, Skeleton, setOn, tween } from '../../engine/index';
import { Functions } from '../../state/Functions';
import type { EquipStats } from '../../state/rows';

export const SMITHY = { width: 616, height: 560 };
const PIECE = { size: 340, top: 68 };
/** Pixels by which the piece lies lower over the pot than over the anvil. */
const LOWER_OVER_POT = 20;
/** Height from which the sparks come. */
const HEARTH = 430;
const BLOW = 110;

const picture = (name: string) => new Image(`image/forge/${name}`).at(SMITHY);

class Sparks extends Image {
  constructor() {
    super('image/forge/sparks.png');
    this.at({ ...SMITHY, x: SMITHY.width / 2, y: HEARTH, anchorX: 0.5, anchorY: HEARTH / SMITHY.height });
  }

  override onUpdate(): void {
    this.alpha = 0.7 + 0.3 * Math.sin(performance.now() / 260);
  }
}

export class Smithy extends Component {
  private readonly fire = picture('smithy.jpg');
  private readonly sparks = new Sparks();
  readonly item = new Image();
  private readonly shinestar = new Skeleton().scale(2.2);
  private readonly tool = picture('anvil.png');
  private readonly border = picture('frames.png');
  /** Height at which the piece lies. */
  private pieceTop = PIECE.top;
  private readonly level = label({ size: 42, color: 'paper', fit: 92 }).at({ name: 'title' });
  private readonly badge = area(
    { width: 108, height: 72 },
    new Image('image/forge/badge.png').at({ width: 108, height: 72 }),
    this.level.at({ centerX: 0, centerY: 0 }),
  );
  /** Page 1 hides the level. */
  readonly enable = this.controller('enable', 2, setOn(1, this.badge, { visible: false }));

  constructor(melts = false) {
    super(SMITHY);
    this.border.states = 7;
    this.border.sizeGrid = [60, 60, 60, 60];
    this.melts = melts;
    this.compose(
      this.fire,
      this.sparks,
      this.item.at({ x: (SMITHY.width - PIECE.size) / 2, width: PIECE.size, height: PIECE.size }),
      this.shinestar.at({ x: SMITHY.width / 2, y: 238, mouseEnabled: false }),
      this.tool,
      this.border,
      this.badge.at({ left: 38, top: 36 }),
    );
  }

  /** Puts the pot in the place of the anvil. Recasting needs it. */
  set melts(melts: boolean) {
    this.fire.skin = `image/forge/${melts ? 'crucible' : 'smithy'}.jpg`;
    this.tool.skin = `image/forge/${melts ? 'pot' : 'anvil'}.png`;
    this.pieceTop = PIECE.top + (melts ? LOWER_OVER_POT : 0);
    this.item.y = this.pieceTop;
  }

  show({ id, etypeId, quality, lv = 1 }: EquipStats): void {
    const level = lv > 1 ? `+${lv - 1}` : '';
    if (level && this.level.text && level !== this.level.text) this.strike();
    this.item.skin = Functions.getLargeImage(id, etypeId === 1 ? 'weapon' : 'armor');
    this.border.state = quality;
    this.level.text = level;
    Functions.setQualitySKbyQuality(this, quality);
    this.enable.selectedIndex = level ? 0 : 1;
  }

  /** Shows a blow of the hammer: sparks fly, and the piece jumps. */
  private strike(): void {
    this.sparks.scale(0.7);
    tween(this.sparks, { scaleX: 1, scaleY: 1 }, BLOW * 3, ease.quintOut, { replace: true });
    this.item.y = this.pieceTop + 16;
    tween(this.item, { y: this.pieceTop }, BLOW * 2, ease.backOut, { replace: true });
  }
}
