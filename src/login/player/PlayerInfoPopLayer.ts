/** The player's page over the map: information, settings, and binding the account to a phone. */
import { toast } from '../../app/popups/toast';
import { playChoice } from '../../app/sound/playChoice';
import { applySwitches, switchMusic, switchSounds } from '../../app/sound/switches';
import { Common } from '../../app/util/Common';
import { host } from '../../engine/host/host';
import { getItem, setItem } from '../../engine/host/storage';
import { SECOND } from '../../engine/time/units';
import { experienceOf } from '../../party/heroes/heroText';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { LONGEST_NAME } from '../../state/sharedRules';
import { NoticeController } from '../NoticeController';
import { ProducerLayer } from '../ProducerLayer';
import { tellOfCode } from '../tellOfCode';
import { webPages } from '../webPages';
import { headOf, nicknameOf, strongestHeroes, totalPower } from './facts';
import { ABOVE_ALL, UI_PlayerInfoPopUI } from './UI_PlayerInfoPopUI';

/** Seconds until another code can be requested, and milliseconds between two updates of the countdown. */
const CODE_WAIT = 60;
const LOOK = 500;
const WAITING_LABEL = '60s';

const VIP_TITLES =
  '布衣 公士 上造 簪袅 不更 大夫 官大夫 公大夫 公乘 五大夫 左庶长 右庶长 左更 中更 右更 少上造 大上造 车庶长 大庶长 关内侯 列侯';

const text = (index: number, defaultText: string) => Functions.getMultilingualString(92, index, defaultText);

export class PlayerInfoPopLayer extends UI_PlayerInfoPopUI {
  TouchBGMButtonNumber = 0;
  TouchBGSButtonNumber = 0;
  isWaiting = false;
  private interval: unknown = null;
  private _changeCountCallBack: (() => void) | null = null;
  private readonly _vipStrArray = VIP_TITLES.split(' ').map((defaultText, level) =>
    Functions.getMultilingualString(30, level + 1, defaultText),
  );

  constructor(
    readonly isSetLayer: boolean,
    private readonly _renameCallBack: (text: string) => void,
    private readonly _popCloseCallBack: () => void,
  ) {
    super();
    this.show(isSetLayer ? 1 : 0);
    this.connect();
    Object.assign(this.TextInput_1, { text: '', prompt: text(1, '输入手机号') });
    Object.assign(this.TextInput_2, { text: '', prompt: text(2, '输入短信验证码') });
    this.Button_changeName.visible = !!Functions.getChangeNameOpen();
    this.Button_3.visible = !host.isWeChat && !GameDataManager.getIsSteam();
  }

  setCallBack(changeCountCallBack: () => void): void {
    this._changeCountCallBack = changeCountCallBack;
  }

  override onDisable(): void {
    this.stopCountDown();
  }

  displayScreen(): void {
    this.image_bg.visible = true;
    this.initUesrInfoScreen();
    const bindable = !!Functions.getConfigValue('shifoubangdingshoujihao');
    this.Button_03.visible = bindable && (GameDataManager.getIsSteam() || !!GameDataManager.$playerInfo?.isGuest);
  }

  private connect(): void {
    const actions = {
      Button_close: this.TouchButtonClose,
      Button_01: this.TouchButtonUserInfo,
      Button_02: this.TouchButtonSetting,
      Button_03: this.TouchBindPhone,
      Button_changeName: this.TouchButtonChangeName,
      Button_close_Rename: this.TouchButtonCloseName,
      Button_determine: () => this._renameCallBack(this.TextInput_name.text),
      CheckBox_install_1: this.TouchBGMButton,
      CheckBox_install_2: this.TouchBGSButton,
      Button_1: this.TouchNoticeButton,
      Button_2: this.TouchMakerButton,
      Button_VersionSet: this.showVersion,
      Button_3: this.TouchChangeCountButton,
      Button_PrivacySet: this.showUserPrivacy,
      Button_ChildSet: this.showChildPrivacy,
      Button_UserSet: this.showUserService,
      Button_CancelSet: this.showUserCancel,
      yinsiClose: this.closePrivacyHtml,
      Button_send: this.bindMessageButtonClick,
      Button_confirm: this.bindPhoneClick,
      Button_cancel: this.bindPhoneCancle,
    };
    for (const [name, action] of Object.entries(actions)) this[name as keyof typeof actions].onClick(this, action);
  }

  TouchButtonClose(): void {
    playChoice();
    services.TADataManager.trackPage(0, 58, '个人信息');
    services.TADataManager.trackButtonJump('人物信息界面关闭', '个人信息界面', '主界面');
    this.image_bg.visible = false;
    this._popCloseCallBack();
  }

  TouchButtonUserInfo(): void {
    this.show(0);
    this.initUesrInfoScreen();
  }

  TouchButtonSetting(): void {
    playChoice();
    this.show(1);
    this.initLayer();
  }

  TouchBindPhone(): void {
    playChoice();
    this.show(2);
  }

  // -------------------------------------------------------------- information

  initUesrInfoScreen(): void {
    playChoice();
    this.image_bg.visible = true;
    const player = GameDataManager.$playerInfo;
    this.Text_heroCnt.text = String(ObjectManager.$gameParty?.members().length ?? 0);
    this.Text_name.text = player ? nicknameOf(player) : '';
    if (player) {
      this.showHead(headOf(player));
      this.Text_uid.text = String(player.uid);
      const rank = player.vip_lv || 0;
      this.Text_vip.text = `等级${rank}-${this._vipStrArray[rank] ?? this._vipStrArray.at(-1)}`;
      this.Text_wen.text = GameDataManager.$guanzhiwen?.[player.civilianPostId]?.name ?? '';
      this.Text_wu.text = GameDataManager.$guanzhiwu?.[player.militaryPostId]?.name ?? '';
    }
    this.showLeader();
    this.Text_01.text = '用户标识';
    this.Text_3.text = text(7, '最强战力');
    const best = strongestHeroes();
    const power = totalPower(best);
    this.Text_power_1.text = Number.isNaN(power) ? '' : String(power);
    this.strongest.renderHandler = (cell, index) => {
      cell.picture.skin = best[index]!.hero.FaceName();
      cell.quality = best[index]!.hero.getQuality();
    };
    this.strongest.array = best;
    if (!this.isSetLayer) this.initLayer();
  }

  private showLeader(): void {
    const heroes = ObjectManager.$gameActors;
    const leader = heroes?.actor(LEADER);
    if (!leader) return;
    const { words, share } = experienceOf(leader);
    this.Text_level.text = `等级${heroes.getActorLevel(LEADER)}`;
    this.Text_exp.text = words;
    this.Progress_exp.value = share;
  }

  TouchButtonChangeName(): void {
    this.image_Rename.visible = true;
    Object.assign(this.TextInput_name, { text: '', maxChars: LONGEST_NAME, prompt: text(3, '请输入新的名字') });
  }

  TouchButtonCloseName(): void {
    this.image_Rename.visible = false;
  }

  finishReName(newName: string): void {
    this.image_Rename.visible = false;
    this.Text_name.text = newName;
  }

  // -------------------------------------------------------------- settings

  /** Sets the switches according to the stored volumes. */
  initLayer(): void {
    if (!getItem('bgmVolume') || !getItem('bgsVolume')) for (const key of ['bgmVolume', 'bgsVolume']) setItem(key, '1');
    const { music, sounds } = applySwitches();
    this.TouchBGMButtonNumber = music ? 0 : 1;
    this.TouchBGSButtonNumber = sounds ? 0 : 1;
    this.CheckBox_install_1.selected = music;
    this.CheckBox_install_2.selected = sounds;
    if (this.isSetLayer) this.initUesrInfoScreen();
  }

  TouchBGMButton(): void {
    playChoice();
    const isOn = ++this.TouchBGMButtonNumber % 2 === 0;
    this.CheckBox_install_1.selected = isOn;
    switchMusic(isOn);
  }

  TouchBGSButton(): void {
    playChoice();
    const isOn = ++this.TouchBGSButtonNumber % 2 === 0;
    this.CheckBox_install_2.selected = isOn;
    switchSounds(isOn);
  }

  TouchNoticeButton(): void {
    NoticeController.getInstance().showNoticeLayer();
  }

  TouchMakerButton(): void {
    playChoice();
    new ProducerLayer().displayScreen();
  }

  showVersion(): void {
    toast(services.HttpManager.getVersionStr());
  }

  TouchChangeCountButton(): void {
    this._changeCountCallBack?.();
  }

  showUserPrivacy(): void {
    this.showPrivacyHtml('privacy');
  }
  showChildPrivacy(): void {
    this.showPrivacyHtml('children');
  }
  showUserService(): void {
    this.showPrivacyHtml('agreement');
  }
  showUserCancel(): void {
    this.showPrivacyHtml('deletion');
  }

  showPrivacyHtml(page: keyof typeof webPages.addresses): void {
    // An open page is above everything. Without a page, the toast that explains this must stay visible.
    const isOpen = webPages.open(page);
    this.zOrder = isOpen ? ABOVE_ALL : 0;
    this.yinsiLayer.visible = isOpen;
  }

  closePrivacyHtml(): void {
    this.yinsiLayer.visible = false;
    this.zOrder = 0;
    webPages.close();
  }

  // -------------------------------------------------------------- the account's phone

  bindMessageButtonClick(): void {
    playChoice();
    if (this.interval !== null) return;
    const phone = this.TextInput_1.text;
    if (!phone || !Common.isNumber(phone)) return toast(text(4, '请输入正确的手机号'));
    this.isWaiting = true;
    services.HttpManager.getKelmoSmsNew(phone, (reply) => {
      this.isWaiting = false;
      tellOfCode(reply);
      if (reply.status === 0 && !this.destroyed) this.startCountDown();
    });
  }

  private startCountDown(): void {
    const startTime = host.now();
    this.interval = host.every(LOOK, () => this.countDown(host.now() - startTime));
  }

  /**
   * Uses the clock instead of counting calls: the player may leave the game to read the code, and it pauses in the
   * background.
   */
  private countDown(elapsed: number): void {
    const secondsLeft = CODE_WAIT - Math.floor((elapsed - LOOK) / SECOND);
    this.Button_send.disabled = secondsLeft > 0;
    this.Text_08.text = secondsLeft > 0 ? `${secondsLeft}s` : WAITING_LABEL;
    if (secondsLeft <= 0) this.stopCountDown();
  }

  private stopCountDown(): void {
    if (this.interval !== null) host.cancel(this.interval);
    this.interval = null;
  }

  bindPhoneClick(): void {
    playChoice();
    if (this.isWaiting || (Common.platformType() === 'pc' && !GameDataManager.getIsSteam())) return;
    const [phone, code] = [this.TextInput_1.text, this.TextInput_2.text];
    if (!phone || !code) return toast(text(5, '请输入完整信息'));
    services.HttpManager.bindPhone(phone, code, ({ state, data }) => {
      if (state !== 0) return toast(data);
      if (GameDataManager.$playerInfo) GameDataManager.$playerInfo.isGuest = false;
      toast(text(6, '手机号绑定成功'));
      if (!this.destroyed) this.TouchButtonUserInfo();
    });
  }

  bindPhoneCancle(): void {
    playChoice();
    this.TextInput_1.text = '';
    this.TextInput_2.text = '';
  }
}
