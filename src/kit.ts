/**
 * Development page with all widgets in all their states. "?things" shows items and prices instead, "?hero" a whole
 * screen.
 */
import './engine/page/openPage';
import { type Layout, loader, loadTheme, stage } from './engine';
import { sizeStage } from './engine/display/stage';
import { fitStage } from './engine/display/stageSize';
import { openPage } from './engine/page/openPage';
import { HeroUI } from './kit/HeroUI';
import { ThingsUI } from './kit/ThingsUI';
import { WidgetsUI } from './kit/WidgetsUI';

const FONTS = { KaiTi: 'font/KaiTi.ttf', cukai: 'font/cukai.ttf', LiSu: 'font/LiSu.ttf' };

const size = fitStage({ width: 1920, height: 1080 }, window.innerWidth, window.innerHeight);
sizeStage(size.width, size.height);
await openPage(size, stage);
const fonts = Object.entries(FONTS).map(
  ([family, address]) => new Promise<void>((done) => loader.loadFont(family, address, done)),
);
const badges = new Promise<void>((done) => loader.load(['res/atlas/image/NewUI_WuJiang_GQ_PList.Dir.atlas'], done));
await Promise.all([...fonts, badges, new Promise<void>((done) => loadTheme(done))]);
const pages: Record<string, () => Layout> = { '?hero': () => new HeroUI(), '?things': () => new ThingsUI() };
stage.addChild(pages[window.location.search]?.() ?? new WidgetsUI());
