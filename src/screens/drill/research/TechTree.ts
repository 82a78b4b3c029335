/**
 * One tree of technologies before the star chart, which the player drags and zooms. The page tells it which tree, and
 * hears which technology is chosen.
 */
import { Pooler } from '../../../engine/component/PoolManager';
import { definePackage } from '../../../engine/component/packages';
import { DisplayNode } from '../../../engine/index';
import { ScrollPane } from '../../../engine/widgets/ScrollPane';
import { SKY } from '../../../plans/drill/sky';
import type { TechRow } from '../../../state/rows';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { LinkBar } from './LinkBar';
import { linkBars, NODE } from './linkBars';
import type { TechNode } from './TechNode';
import { TierLine, type TierMark } from './TierMark';

definePackage('common', { scale9gridbg03: LinkBar, scale9gridbg02: TierLine });

const ZOOM = { least: 0.5, most: 1.5 };
const MARK_LEFT = 20;
/** Room between a tier's line and the ribbon below it. */
const LINE_GAP = 10;

const fromPool = <T extends DisplayNode>(item: string): T => Pooler.getObject<T>(`ui://${item}`)!;
const drill = () => ManoeuvreDataManage.getInstance();

export class TechTree extends ScrollPane {
  /** Called with every technology that the player or the page chooses. */
  chosen: ((row: TechRow) => void) | null = null;
  private techType = 0;
  /** Technologies on the tree, by their ids. */
  private readonly studyItemList = new Map<number, TechNode>();
  private readonly links: { bar: LinkBar; id: number }[] = [];
  private readonly _ranKLineList: TierLine[] = [];
  /** Keeps room below the last nodes, whose light and name reach further while they are studied. */
  private readonly end = new DisplayNode().at({ width: 1, height: 40 });

  constructor() {
    super();
    this.hScroll = 'hidden';
    this.elastic = true;
    this.setSize(SKY.width, SKY.height);
    this.on('scroll', this, this.onStudyPanelScroll);
    this.content.addChild(this.end);
  }

  /** Builds a tree anew, and begins at what is studied there or can be studied next. */
  show(techType: number, rows: readonly TechRow[]): void {
    this.techType = techType;
    this.empty();
    const drawn = rows.filter(({ hidetype }) => hidetype !== 1);
    for (const row of drawn) this.grow(row);
    this.end.y = Math.max(0, ...drawn.map(({ pos }) => pos.y + NODE.height));
    this.markTiers(drawn);
    this.scrollToTechingItem();
    this.settle();
    this.showTechAni();
  }

  /** Brings a technology to the middle and chooses it; one that isn't drawn shows the tree's end. */
  focus(id: number | undefined): void {
    const node = id === undefined ? undefined : this.studyItemList.get(id);
    if (!node) return this.scrollBottom();
    this.contentChanged();
    this.look(node.x + NODE.width / 2, node.y + NODE.height / 2);
    this.choose(node);
  }

  /** Refreshes levels, locks, the running research, and the bars between technologies. */
  showTechAni(): void {
    const { techTypeID, techID, amountTime, remindTime } = drill().getTechSoldier() ?? {};
    for (const [id, node] of this.studyItemList) {
      const { level = 0, levelMax = 0 } = drill().getTechStateByTypeAndId(this.techType, id) ?? {};
      node.showLevel(level, levelMax);
      node.isShut.selectedIndex = drill().isTachLock(this.techType, id) ? 1 : 0;
      node.isStudied.selectedIndex = techTypeID === this.techType && techID === id ? 1 : 0;
    }
    for (const { bar, id } of this.links) bar.open = !drill().isTachLock(this.techType, id);
    this.showShare(amountTime ? 1 - remindTime! / amountTime : 0);
  }

  /** Shows how much of the running research is done, from 0 to 1. */
  showShare(share: number): void {
    for (const node of this.studyItemList.values()) node.share = share;
  }

  /** Changes the zoom. The point in the middle of the view stays there. */
  onZoomClick(step: number): void {
    const zoom = this.scaleX + step;
    if (zoom < ZOOM.least || zoom > ZOOM.most) return;
    const { pivotX, pivotY } = this.content;
    const [x, y] = [this.scrollX + this.viewWidth / 2 + pivotX, this.scrollY + this.viewHeight / 2 + pivotY];
    this.scale(zoom).setSize(SKY.width / zoom, SKY.height / zoom);
    this.settle();
    this.look(x, y);
  }

  /** Scrolls until a point of the content is in the middle, as far as the content's ends allow. */
  private look(x: number, y: number): void {
    this.move(this.across, x - this.viewWidth / 2, false);
    this.move(this.down, y - this.viewHeight / 2, false);
  }

  // ---------------------------------------------------------------- building

  private empty(): void {
    for (const child of [...this.content.children]) Pooler.returnObject(child);
    this.studyItemList.clear();
    this.links.length = this._ranKLineList.length = 0;
  }

  private grow(row: TechRow): void {
    const node = fromPool<TechNode>('ManoeuvreView/studyItem').show(row);
    node.data = row;
    node.visible = true;
    node.isChosen.selectedIndex = 0;
    node.onClick(this, this.choose, node);
    for (const needed of drill().getAheadItemCfgByTechTypeAndId(this.techType, row.id) ?? []) {
      const { across, down } = linkBars(needed.pos, row.pos);
      for (const link of [across, down]) {
        if (!link) continue;
        const bar = this.content.addChildAt(fromPool<LinkBar>('common/scale9gridbg03').lie(link), 0);
        this.links.push({ bar, id: row.id });
      }
    }
    this.studyItemList.set(row.id, node);
    this.content.addChild(node);
  }

  /** Marks the beginning of each tier. The rows are sorted by tiers. */
  private markTiers(rows: readonly TechRow[]): void {
    let last: number | undefined;
    for (const { rank, pos } of rows) {
      if (last !== undefined && rank <= last) continue;
      const mark = fromPool<TierMark>('ManoeuvreView/rankItem').at({ x: MARK_LEFT, y: pos.y });
      mark.tier = rank;
      this.content.addChild(mark);
      if (last !== undefined) {
        const line = fromPool<TierLine>('common/scale9gridbg02');
        this.content.addChildAt(line.at({ y: pos.y - line.height - LINE_GAP }), 0);
        this._ranKLineList.push(line);
      }
      last = rank;
    }
  }

  // ---------------------------------------------------------------- moving

  /** Goes to the technology under study, else to the newest that can be studied, else to the last of the tree. */
  private scrollToTechingItem(): void {
    const studied = drill().getTechSoldier();
    const id =
      studied?.techTypeID === this.techType ? studied.techID : drill().getCanLevelUPSoliderTeachId(this.techType);
    this.focus(id ?? Math.max(...this.studyItemList.keys()));
  }

  private choose(node: TechNode): void {
    for (const item of this.studyItemList.values()) item.isChosen.selectedIndex = item === node ? 1 : 0;
    this.chosen?.(node.data as TechRow);
  }

  /** Puts a tree that is smaller than the view in its middle. The tiers' lines cross the whole view. */
  private settle(): void {
    const columns = [...this.studyItemList.values()].map(({ x }) => x);
    const width = Math.min(...columns) + Math.max(...columns) + NODE.width;
    const spare = columns.length ? Math.max(0, (this.viewWidth - width) / 2) : 0;
    for (const line of this._ranKLineList) line.at({ x: -spare, width: 0 });
    const below = Math.max(0, (this.viewHeight - this.contentHeight) / 2);
    this.content.at({ pivotX: -spare, pivotY: -below });
    const whole = Math.max(this.viewWidth, this.contentWidth);
    for (const line of this._ranKLineList) line.width = whole;
    this.onStudyPanelScroll();
  }

  /** Hides everything beyond the view, which saves drawing it. */
  private onStudyPanelScroll(): void {
    for (const child of this.content.children) child.visible = this.isChildInView(child);
  }
}
