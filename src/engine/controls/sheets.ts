/** Backgrounds of screens and panels: framed paper, lacquer, plates, bars and lines. */
import { DisplayNode } from '../display/DisplayNode';
import { stageSize } from '../display/stageSize';
import type { Texture } from '../display/Texture';
import { type Child, column, type Flow, type FlowOptions, nodes, row, split, stretch } from '../layout/flow';
import { loader } from '../loader/loader';
import type { Text } from '../text/Text';
import type { PartName } from '../theme/parts';
import { theme } from '../theme/theme';
import { Box } from '../widgets/Box';
import { Image } from '../widgets/Image';
import { showPart } from '../widgets/pictures';
import { CloseButton } from './buttons';
import { type Color, colorOf, label, title } from './texts';

const STRETCHED = { left: 0, right: 0, top: 0, bottom: 0 };
/** Size of the stage for which screens are laid out. */
const USUAL = { width: 1920, height: 1080 };
/** Size of the background pictures that screens provide. */
const SCENERY = { width: 2400, height: 1710 };
const TITLE_BAR = 84;
const HEADER = 108;
/** Lacquer height that covers everything. */
const ALL = Number.POSITIVE_INFINITY;
/** Backgrounds end below their frame, whose outer edge is rounded. */
const EDGE = 4;
/** Panels with at least this much paper show a landscape at the bottom, which few rows leave visible. */
const LARGE = { width: 560, height: 420 };

interface GroundLook {
  paper?: 'paper' | 'paperDeep';
  /** Height of the lacquer bar above the paper. */
  lacquer?: number;
  color?: string;
  /** Distance from the node's edge to the background. */
  edge?: number;
  /** True: shows hills at the bottom, if the panel is large enough. */
  hills?: boolean;
}

/** Fills an area with repeated paper and lacquer, and draws a part of the theme over it. */
class Ground extends Image {
  private readonly look: Required<GroundLook>;
  private paper: Texture | null = null;
  private clouds: Texture | null = null;
  private wash: Texture | null = null;

  constructor(look: GroundLook) {
    super();
    this.look = { paper: 'paper', lacquer: 0, color: theme.color.lacquer, edge: 0, hills: false, ...look };
    if (this.look.lacquer < ALL) this.load('paper', this.look.paper);
    if (this.look.lacquer) this.load('clouds', 'clouds');
    if (this.look.hills) this.load('wash', 'wash');
  }

  private load(field: 'paper' | 'clouds' | 'wash', name: string): void {
    loader.withImage(`theme/${name}.png`, (texture) => {
      this[field] = texture;
      this.drawGround();
    });
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.drawGround();
  }

  private drawGround(): void {
    const { lacquer, color, edge } = this.look;
    const [width, height] = [this.layoutWidth - edge * 2, this.layoutHeight - edge * 2];
    if (width <= 0 || height <= 0 || this.destroyed) return;
    const list = this.graphics.clear();
    const barHeight = Math.min(lacquer - edge, height);
    if (barHeight < height) list.drawPattern(this.paper, edge, edge, width, height, edge && 8);
    if (this.wash && width > LARGE.width && height - barHeight > LARGE.height) {
      const { width: washWidth, height: washHeight } = this.wash;
      const shownWidth = Math.min(width, washWidth);
      list.drawImage(
        this.wash.part(washWidth - shownWidth, 0, shownWidth, washHeight),
        edge,
        edge + height - washHeight,
        width,
        washHeight,
      );
    }
    if (barHeight <= 0) return;
    list.drawRoundRect(edge, edge, width, barHeight, edge && 6, color);
    list.drawPattern(this.clouds, edge, edge, width, barHeight);
    if (barHeight < height) list.drawRect(edge, edge + barHeight, width, 2, theme.color.gold);
  }
}

/** A part of the theme as the background of a node: `ground('row')`. */
export const ground = (name: PartName, state = 0): Image => showPart(new Image(), name, state).at(STRETCHED);

/** Repeats the frame of a panel in front of pictures that would cover its corners. */
export const rim = (): Image => ground('frame').at({ mouseEnabled: false });

/** The title of a panel: a text node of the screen, or a new one. */
function heading(name: string | Text, size: number): Text {
  const words = typeof name === 'string' ? title(name) : name;
  words.fontSize = size;
  return words;
}

type SheetParts = readonly (Partial<FlowOptions> | Child)[];

/** A column of children on a background that takes presses. */
function sheet(back: Image, defaults: Partial<FlowOptions>, parts: SheetParts): Flow {
  const [options, children] = split<FlowOptions>(parts);
  const panel = column({ ...defaults, ...options }, back.at(STRETCHED), ...children);
  panel.solid = true;
  return panel;
}

/**
 * A framed panel with a title: `frame('兑换', { width: 600 }, this.List_offers, closeButton())`. Without a given size it
 * fits its content.
 */
export function frame(name: string | Text, ...parts: SheetParts): Flow {
  const back = showPart(
    new Ground({ lacquer: TITLE_BAR, color: theme.color.lacquerLight, edge: EDGE, hills: true }),
    'frame',
  );
  const panel = sheet(back, { padding: [104, 24, 26, 24] }, parts);
  panel.addChildAt(heading(name, 56).at({ centerX: 0, top: 9 }), 1);
  return panel;
}

/** Like `frame`, without a title. */
export const paper = (...parts: SheetParts): Flow =>
  sheet(showPart(new Ground({ edge: EDGE, hills: true }), 'frame'), { padding: 48 }, parts);

/** Like `paper`, with plain corners: for small panels. */
export const slip = (...parts: SheetParts): Flow =>
  sheet(showPart(new Ground({ edge: EDGE }), 'frameSlim'), { padding: 30 }, parts);

/** A small lacquer popup, for light texts. */
export const darkPanel = (...parts: SheetParts): Flow =>
  sheet(showPart(new Ground({ lacquer: ALL, edge: EDGE }), 'frameSlim'), { padding: 30 }, parts);

/** Position of the button that closes a page. */
const PAGE_END = { right: 48, top: 18 };

/** The bar at the top of a page, with its title and the button that closes it. */
export function header(name: string | Text, ...children: readonly Child[]): DisplayNode {
  for (const child of children) if (child instanceof CloseButton) child.at(PAGE_END);
  const back = new Ground({ lacquer: ALL }).at(STRETCHED);
  const line = new Box().at({ left: 0, right: 0, bottom: 0, height: 2 });
  line.fill = theme.color.gold;
  const bar = new DisplayNode().at({ left: 0, right: 0, top: 0, height: HEADER, solid: true });
  return bar.addChildren(back, line, heading(name, 68).at({ left: 60, centerY: 2 }), ...nodes(children));
}

/** A lacquer band across a panel, between golden lines, for the most important number. */
export function lacquerBand(width: number, height: number, ...children: readonly Child[]): DisplayNode {
  const lines = [{ top: 0 }, { bottom: 0 }].map((edge) => {
    const line = new Box().at({ left: 0, right: 0, height: 2, ...edge });
    line.fill = theme.color.gold;
    return line;
  });
  const band = new DisplayNode().setSize(width, height);
  return band.addChildren(new Ground({ lacquer: ALL }).at(STRETCHED), ...lines, ...nodes(children));
}

/**
 * Position of a part of a page. It is given for the standard stage and keeps its distance from the middle on a larger
 * one.
 */
export const onPage = (left: number, top: number) => ({
  left: left + (stageSize.width - USUAL.width) / 2,
  top: top + (stageSize.height - USUAL.height) / 2,
});

/** Darkens everything behind a popup and blocks presses. */
export function dimmed(alpha = 0.6): Box {
  const shade = new Box().at({ ...STRETCHED, solid: true });
  shade.fill = `rgba(42,28,20,${alpha})`;
  return shade;
}

/**
 * Places where pages stand. Pages that belong together share one. "drill" is the drill ground by day and "camp" the camp
 * by night, "court" a hall of the palace, "rampart" a wall in the snow.
 */
export type Place =
  'tent' | 'gate' | 'drill' | 'court' | 'market' | 'street' | 'study' | 'camp' | 'river' | 'woods' | 'rampart';

/** Background of a page: plain paper, or the place where the page stands. */
export function backdrop(place: Place | 'paper'): Image {
  if (place === 'paper') return new Ground({ paper: 'paperDeep' }).at({ ...STRETCHED, solid: true });
  const view = new Image(`image/grounds/${place}.webp`);
  view.at({ centerX: 0, centerY: 0, width: 1920, height: 1080, solid: true });
  return view.scale(Math.max(stageSize.width / 1920, stageSize.height / 1080));
}

/** A picture in the middle of the stage. On a taller stage, `above` and `below` are the colours that continue it. */
export function scenery(address: string, above: string, below: string): Box {
  const back = new Box().at({ ...STRETCHED, solid: true });
  back.fill = above;
  const ground = new Box().at({ left: 0, right: 0, bottom: 0, height: stageSize.height / 2 });
  ground.fill = below;
  const size = { width: Math.max(SCENERY.width, stageSize.width), height: SCENERY.height };
  return back.addChildren(ground, new Image(address).at({ ...size, centerX: 0, centerY: 0 }));
}

/** A thin line across the width of a column. */
export function divider(color: Color = 'paperLine'): Box {
  const line = new Box().at({ height: 2 });
  line.fill = colorOf(color);
  return stretch(line);
}

/** A hint below a panel, on a plate that keeps it readable over any background. */
export const hint = (text: string): Flow =>
  row({ padding: [10, 36] }, ground('pill'), label(text, { color: 'goldLight', size: 28 }));

/** Background of a short message. */
export const toastPlate = (...children: readonly Child[]): Flow =>
  row({ width: 576, height: 72, gap: 0, justify: 'center' }, ground('toast'), ...children);

/**
 * Lacquer at both sides of a scene whose picture is as wide as `scenery`. Only wider stages need it: those of phones
 * whose browser shows its address bar.
 */
export function wings(): DisplayNode[] {
  const width = (stageSize.width - SCENERY.width) / 2;
  if (width <= 0) return [];
  return (['left', 'right'] as const).map((side) => {
    const line = new Box().at({ top: 0, bottom: 0, width: 2, [side === 'left' ? 'right' : 'left']: 0 });
    line.fill = theme.color.gold;
    const wing = new DisplayNode().at({ top: 0, bottom: 0, width, [side]: 0 });
    return wing.addChildren(new Ground({ lacquer: ALL }).at(STRETCHED), line);
  });
}
