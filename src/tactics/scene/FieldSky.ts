/** The weather on the field: rain and snow, the colour of the light, and snow on the ground. */
import { GameSprite } from '../../app/scene/GameSprite';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stageSize } from '../../engine/display/stageSize';
import { Image } from '../../engine/widgets/Image';
import { Air } from '../../map/view/Air';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';

interface Sky {
  /** Colour with which everything below is multiplied. */
  light: string;
  air?: string;
  /** Opacity of the snow on the ground, from 0 to 1. */
  snow?: number;
  hasLightning?: true;
  /**
   * True for an eclipse. At first only the middle is lit. After a while it gets brighter, so that all units can be
   * seen.
   */
  isDark?: true;
}

/** Appearance of each weather. For a clear sky and at night, the picture of the field is enough. */
const SKIES: Readonly<Record<number, Sky>> = {
  [Const.AIR_TYPE_CLOUDY]: { light: '#e2e5e6' },
  [Const.AIR_TYPE_RAIN]: { light: '#b9c6d4', air: 'drizzle' },
  [Const.AIR_TYPE_BIG_RAIN]: { light: '#8f9db6', air: 'downpour', hasLightning: true },
  [Const.AIR_TYPE_SNOW]: { light: '#dfe7f4', air: 'snowfall', snow: 0.32 },
  [Const.AIR_TYPE_ECLIPSE]: { light: '#8f80b4', isDark: true },
};

/** Share of the change to another weather that is made in each step. */
const TURN = 1 / 45;
/**
 * Eclipse: steps of full darkness, steps until it has become brighter, and the strength of light and shadow after that.
 */
const DARK = { lasts: 100, eases: 80, light: 0.45, dusk: 0.12 };
const DUSK = 0.6;
/** Lightning: steps between two flashes, steps until a weaker second flash, and brightness and fading per step. */
const LIGHTNING = { every: 520, echo: 14, bright: 0.55, fades: 0.045 };

const fill = (node: DisplayNode, width: number, height: number, color: string) =>
  node.graphics.clear().drawRect(0, 0, width, height, color);

export class FieldSky extends GameSprite {
  /** Snow on the ground, below all units. */
  readonly snow = new DisplayNode().at({ alpha: 0 });
  private readonly light = this.addChild(new DisplayNode().at({ blendMode: 'multiply' }));
  private readonly dusk = this.addChild(new Image().at({ visible: false }));
  private readonly flash = this.addChild(new DisplayNode().at({ alpha: 0 }));
  private air: Air | null = null;
  private shown = -1;
  private steps = 0;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.alpha = 0;
  }

  override update(): void {
    const { cur_air, scr_x, scr_y } = SRPGApp.history;
    if (cur_air !== this.shown) return this.turnTo(cur_air);
    const sky = SKIES[cur_air];
    if (!sky) return;
    this.steps += 1;
    this.alpha = Math.min(1, this.alpha + TURN);
    this.snow.alpha = (sky.snow ?? 0) * this.alpha;
    this.air?.drift(scr_x, scr_y);
    if (sky.hasLightning) this.lighten();
    if (sky.isDark) this.easeDark();
  }

  /** Fades the old weather out, and then starts the new one. */
  private turnTo(weather: number): void {
    this.alpha = Math.max(0, this.alpha - TURN);
    this.snow.alpha = Math.min(this.snow.alpha, this.alpha);
    if (this.alpha > 0) return;
    const { width, height } = stageSize;
    const { map_width, map_height } = SRPGApp.history;
    const { light = '#ffffff', air = '', isDark = false } = SKIES[weather] ?? {};
    this.shown = weather;
    this.steps = 0;
    this.air?.destroy();
    this.air = air ? this.addChild(new Air(air)) : null;
    fill(this.light.at({ alpha: 1 }), width, height, light);
    fill(this.flash.at({ alpha: 0 }), width, height, '#eef4ff');
    fill(this.snow, map_width * Const.SCENE_TILE_WIDTH, map_height * Const.SCENE_TILE_WIDTH, '#f4f7fd');
    if (isDark) this.dusk.skin = 'image/battle/dusk.png';
    this.dusk.at({ visible: isDark, alpha: DUSK, width, height });
  }

  private easeDark(): void {
    const eased = Math.min(1, Math.max(0, this.steps - DARK.lasts) / DARK.eases);
    this.light.alpha = 1 + (DARK.light - 1) * eased;
    this.dusk.alpha = DUSK + (DARK.dusk - DUSK) * eased;
  }

  private lighten(): void {
    const since = this.steps % LIGHTNING.every;
    if (since === 0) this.flash.alpha = LIGHTNING.bright;
    else if (since === LIGHTNING.echo) this.flash.alpha = LIGHTNING.bright / 2;
    else this.flash.alpha = Math.max(0, this.flash.alpha - LIGHTNING.fades);
  }
}
