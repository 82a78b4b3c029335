/** Starts the client: loads settings, fonts, texts and pictures, then opens the first scene. */
import { componentSettings } from '../../engine/component/Component';
import { loadTheme } from '../../engine/controls/index';
import { sizeStage, stage } from '../../engine/display/stage';
import { fitStage } from '../../engine/display/stageSize';
import { host } from '../../engine/host/host';
import { reportError, setErrorHandler } from '../../engine/host/report';
import { setItem } from '../../engine/host/storage';
import { comingFaces } from '../../engine/loader/fonts';
import { loader } from '../../engine/loader/loader';
import { DebugPanel } from '../../engine/page/DebugPanel';
import { sound } from '../../engine/sound';
import { theme } from '../../engine/theme/theme';
import { scrollSettings } from '../../engine/widgets/ScrollAxis';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { getlanguagePath, getShieldPath, startPictures } from '../resources/addresses';
import { loadFonts } from '../resources/fonts';
import { reRequestRes } from '../resources/preload';
import { RegClassController } from '../screens/RegClassController';
import { UIExtensionController } from '../screens/UIExtensionController';
import { AudioManager } from '../sound/AudioManager';
import { GameConfig } from '../util/GameConfig';
import { LanguageManager } from '../util/LanguageManager';
import { DesktopShell } from './DesktopShell';
import { openScene } from './openScene';

const FONTS = {
  LiSu: 'LiSu.ttf',
  YouYuan: 'YouYuan.ttf',
  cukai: 'cukai.ttf',
  'SOURCEHANSANSCN-BOLD': 'SOURCEHANSANSCN-BOLD.TTF',
  'SOURCEHANSANSCN-MEDIUM': 'SOURCEHANSANSCN-MEDIUM.TTF',
  SOURCEHANSERIF: 'SOURCEHANSERIF.ttf',
  'FangZhengKaiTiJianTi-1': 'FangZhengKaiTiJianTi-1.ttf',
};
/** Font of texts that name none. The native runtime has its own. */
const DEFAULT_FACE = 'KaiTi';

const ATLASES = [
  'UI_Public_PList',
  'UI_Public2_PList',
  'NewUI_Activity_GQ_PList',
  'NewUI_FirstPay_Plist',
  'NewUI_Mission_PList',
  'NewUI_Public2_GQ_PList',
  'NewUI_Public_GQ_PList',
  'NewUI_RenWu_GQ_PList',
  'NewUI_ServerList_GQ_PList',
  'NewUI_StartLayer',
  'NewUI_WuJiang_GQ_PList',
  'NewUI_ZhuangBei_GQ_PList',
  'UI_Battle_PList',
  'UI_QiTianLe_Plist',
  'UI_Shop_PList',
  'UI_training_PList',
].map((name) => `res/atlas/image/${name}.Dir.atlas`);

/**
 * Milliseconds since the page was opened. The fonts are larger than all that comes before them, so when that has taken
 * longer, nobody waits for them.
 */
const SLOW_START = 5000;

const LANGUAGE = 'cn';
/** Longest wait for the Steam id from the desktop shell, in milliseconds. */
const SHELL_PATIENCE = 5000;

/** Creates the canvas for a stage of this size. The browser page provides the function. */
export type OpenStage = (size: { width: number; height: number }) => Promise<unknown>;

export class Main {
  constructor(private readonly openStage: OpenStage) {}

  async start(): Promise<void> {
    Object.assign(GameConfig, fitStage(GameConfig, host.innerWidth, host.innerHeight));
    sizeStage(GameConfig.width, GameConfig.height);
    await this.openStage(GameConfig);
    if (GameConfig.debug || host.option('debug') === 'true') stage.addChild(new DebugPanel());
    setErrorHandler((message, stack) => services.WebviewBind?.buglyUpload(JSON.stringify({ message, stack })));
    loader.onError(reRequestRes);
    if (host.isNative) host.keepAwake();
    loader.enableVersion('version.json', () => void this.onVersionLoaded().catch(reportError));
  }

  /** Logs the player out if a different Steam user has started the game. */
  async onVersionLoaded(): Promise<void> {
    const timeout = new Promise<null>((give) => host.after(SHELL_PATIENCE, () => give(null)));
    const steamId = await Promise.race([DesktopShell.getSteamID(), timeout]);
    if (steamId) {
      GameDataManager.steamId = steamId as string | number;
      if (String(steamId) !== GameDataManager.getSteamSessionID()) {
        setItem('usertoken', '');
        setItem('kelmoopenid', '');
      }
      GameDataManager.setIsSteam(Number(steamId) !== -1);
      GameDataManager.setSteamSessionID(String(steamId));
      console.log('main中打印：', steamId);
    }
    this.loadFont();
  }

  loadFont(): void {
    const fonts: Record<string, string> = { ...FONTS };
    if (!host.isNative) fonts[DEFAULT_FACE] = `${DEFAULT_FACE}.ttf`;
    // The next steps can't do without their files, but the game can go on without the fonts, which are larger.
    const files = [getlanguagePath(LANGUAGE), getShieldPath(LANGUAGE), ...ATLASES];
    loader.enableAtlasInfo('fileconfig.json', () => {
      loader.load(files);
      loadTheme(() =>
        loader.load(files, () => {
          const village = Object.values(startPictures);
          if (host.clock() < SLOW_START) {
            loader.load(village);
            loadFonts(fonts, () => this.onFontLoaded());
            return;
          }
          // The start screen would stay empty until the fonts have come, so they follow its pictures.
          for (const family of Object.keys(fonts)) comingFaces.add(family);
          loader.load(village, () => loadFonts(fonts));
          this.onFontLoaded();
        }),
      );
    });
  }

  onFontLoaded(): void {
    if (!host.isNative) theme.font.text = DEFAULT_FACE;
    const texts = getlanguagePath(LANGUAGE);
    const banned = getShieldPath(LANGUAGE);
    loader.load([texts, banned], () => {
      const table = loader.getRes<Record<string, string>>(texts);
      const bannedWords = loader.getRes<string[]>(banned);
      if (table) LanguageManager.setData(table);
      if (bannedWords) services.ShieldManager?.setData(bannedWords);
      loader.enableAtlasInfo('fileconfig.json', () => this.onConfigLoaded());
    });
  }

  onConfigLoaded(): void {
    // All atlases load in parallel with the theme. The first scene waits for both.
    loader.load(ATLASES);
    loader.enableSizes('sizes.json');
    loadTheme(() => loader.load(ATLASES, () => this.onResLoaded()));
    scrollSettings.decelerationRate = 0.99;
    componentSettings.buttonSound = () => void sound.playSound(AudioManager.clickSound());
    UIExtensionController.getInstance().init();
  }

  onResLoaded(): void {
    if (GameConfig.startScene) openScene(GameConfig.startScene);
    RegClassController.getInstance().regClassFun();
    stage.event('started');
  }
}
