/** The start screen: a village with drifting clouds. It stays visible below all pages of the log-in. */
import { startPictures } from '../../app/resources/addresses';
import { AudioManager } from '../../app/sound/AudioManager';
import { REG } from '../../engine/base/registry';
import { label } from '../../engine/controls/texts';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { area } from '../../engine/layout/flow';
import { Layout } from '../../engine/layout/Layout';
import { loader } from '../../engine/loader/loader';
import { Skeleton } from '../../engine/skeleton/Skeleton';
import { loadSkeleton } from '../../engine/skeleton/SkeletonTemplate';
import { sound } from '../../engine/sound';
import { theme } from '../../engine/theme/theme';
import { timer } from '../../engine/time/frames';
import { Image } from '../../engine/widgets/Image';
import {
  Component_CloudAI,
  Component_SheepAI,
  Component_SpineCtrl,
  Component_UIEffect,
  ENUM_Effect,
  PANEL,
} from './startScripts';

const picture = (name: string) => `image/NewUI_StartLayer.Dir/${name}.png`;
const PICTURES = {
  ...startPictures,
  tree: picture('Bigtree'),
  logo: picture('LOGO'),
};
const NOTICE_AFTER = 4000;
/** Height of the dark gradient behind the legal notice. */
const BAND = 192;

const PUBLICATION_NOTICE = `著作权人与运营单位：本地游戏工作室
审批文号：本地演示版本，不作商业运营
抵制不良游戏，拒绝盗版游戏，注意自我保护，适度游戏益脑`;

/** Figures of the village. Those with `plays` are controlled by a script; the others play by themselves. */
const VILLAGERS: readonly { name: string; x: number; y: number; plays?: 'all' | number }[] = [
  { name: 'dagongji', x: 2026, y: 918, plays: 'all' },
  { name: 'gezi', x: 1778, y: 959, plays: 'all' },
  { name: 'gou', x: 1043, y: 852 },
  { name: 'guanyu', x: 546, y: 852, plays: 1 },
  { name: 'xiaqi', x: 1581, y: 909 },
  { name: 'mao', x: 1158, y: 841, plays: 'all' },
  { name: 'zhangfei', x: 1802, y: 821 },
  { name: 'laotou', x: 1208, y: 791 },
  { name: 'shuiche', x: 446, y: 1036 },
  { name: 'songshu', x: 1936, y: 1176, plays: 'all' },
  { name: 'xiyifudama', x: 1285, y: 861 },
];

const skeleton = (name: string) => `spine/${name}.sk`;

/** Loads the screen's pictures in advance: first the village, then those who live there. */
export function preloadStartScreen(): void {
  loader.load(Object.values(PICTURES), () => {
    for (const { name } of VILLAGERS) loadSkeleton(skeleton(name), () => {});
  });
}

function villager({ name, x, y, plays }: (typeof VILLAGERS)[number]): Skeleton {
  const player = new Skeleton().place(x, y);
  player.url = skeleton(name);
  if (plays === undefined) return player;
  const script = player.addComponent(Component_SpineCtrl);
  script.isPlayAllAction = plays === 'all';
  if (plays !== 'all') script.mCurrIndex = plays;
  return player;
}

export class StartSceneUI extends Layout {
  readonly titleBackGround = new Image(PICTURES.sky);
  readonly versionLabel = label({ size: 32, color: 'paper', font: 'cukai', outline: 3 });
  private readonly logo = new Image(PICTURES.logo);
  private readonly notice = label(PUBLICATION_NOTICE, {
    size: 24,
    color: 'paper',
    font: 'cukai',
    align: 'center',
    width: 834,
    outline: 3,
  });

  constructor() {
    super();
    const band = new DisplayNode().at({ left: 0, right: 0, bottom: 0, height: BAND });
    band.graphics.drawGradient(0, 0, stageSize.width, BAND, [`${theme.color.ink}00`, `${theme.color.ink}d0`]);
    // After a log-in that has ended, the old map is still visible below, and the pictures may take a moment to load.
    this.graphics.drawRect(0, 0, stageSize.width, stageSize.height, theme.color.paper);
    loader.load([PICTURES.sky, PICTURES.ground], () => {
      const panel = this.village();
      if (this.destroyed) panel.destroy();
      else this.addChildAt(panel.at({ centerX: 0, centerY: 0 }), 0);
    });
    this.compose(band, this.notice.at({ centerX: 0, bottom: 12 }), this.versionLabel.at({ left: 24, bottom: 12 }));
  }

  /** Made when its ground has come. Before that, the pictures of its people would hold it up. */
  private village(): DisplayNode {
    this.logo.setSize(662, 258).at({ x: 1199, y: 854, pivotX: 331, pivotY: 129, zOrder: 100 });
    this.logo.addComponent(Component_UIEffect).targetEffect = ENUM_Effect.disPlayLogoEffect;
    const panel = area(
      PANEL,
      this.titleBackGround,
      new Image(PICTURES.ground),
      ...VILLAGERS.map(villager),
      new Image(PICTURES.tree).at({ y: 1068 }),
      this.logo,
    );
    panel.addComponent(Component_CloudAI).titlebackGround = this.titleBackGround;
    panel.addComponent(Component_SheepAI);
    // On a very wide or high stage, the village is enlarged to fill it.
    panel.scale(Math.max(1, stageSize.width / PANEL.width, stageSize.height / PANEL.height));
    return panel;
  }
}

REG('ui.StartSceneUI', StartSceneUI);

export class StartLayer extends StartSceneUI {
  constructor(
    readonly _controller: unknown,
    private readonly _animationEndCallback: (() => void) | null,
    versionStr: string,
  ) {
    super();
    this.versionLabel.text = versionStr;
    timer.once(NOTICE_AFTER, this, this.animationEnd);
    applyStoredVolumes();
  }

  animationEnd(): void {
    this._animationEndCallback?.();
  }

  removeCloud(): void {
    this.removeFromStage('sprite_cloud');
  }

  removeSheep(): void {
    this.removeFromStage('sprite_sheep');
  }

  destroyAll(): void {
    this.resourceClear(this);
  }

  /** Releases the pictures and skeletons of all nodes without children. */
  resourceClear(node: DisplayNode): void {
    for (const child of node.children) {
      if (child.numChildren) this.resourceClear(child);
      else if (child instanceof Skeleton && child.url) {
        loader.clearRes(child.url);
        loader.clearRes(child.url.replace('.sk', '.png'));
      } else if (child instanceof Image && child.skin) loader.clearRes(child.skin);
    }
  }

  private removeFromStage(name: string): void {
    const holder = stage.children.find((child) => child.name === name);
    if (!holder) return;
    this.resourceClear(holder);
    holder.destroy();
  }
}

function applyStoredVolumes(): void {
  const music = getItem('bgmVolume');
  if (!music) {
    setItem('bgmVolume', 1);
    sound.musicVolume = 1;
  } else {
    const volume = Number.parseFloat(music) || 0;
    AudioManager.bgmVolume = volume ? 100 : 0;
    AudioManager.meVolume = volume ? 100 : 0;
    sound.musicVolume = Math.min(volume, 1);
    if (host.isIOS) sound.musicMuted = !volume;
  }
  const effects = getItem('bgsVolume');
  if (!effects) setItem('bgsVolume', 1);
  sound.soundVolume = effects ? Math.min(Number.parseFloat(effects) || 0, 1) : 1;
}
