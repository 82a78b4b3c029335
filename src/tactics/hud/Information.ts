/**
 * Information about the battle: its conditions, rounds and weather, the banner for a new turn, and the settings for
 * sound.
 */
import { loadWeather } from '../../app/resources/addresses';
import { playChoice } from '../../app/sound/playChoice';
import { applySwitches, switchMusic, switchSounds } from '../../app/sound/switches';
import { tween } from '../../engine/time/tween';
import { services } from '../../services';
import { ENEMY_TURN, OWN_TURN } from '../control/states';
import { preferences } from '../preferences';
import { SRPGApp } from '../SRPGApp';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';

/** Duration of the animation with which a banner appears, in milliseconds. */
const APPEARING = 150;

export const Information = {
  showBattleTurn(round: number, side: number): void {
    const { RoundLayer } = this._battleMenuNode;
    RoundLayer.at({ visible: true, alpha: 0 });
    tween(RoundLayer, { alpha: 1 }, APPEARING);
    if (side !== OWN_TURN && side !== ENEMY_TURN) return;
    RoundLayer.ownRound.visible = side === OWN_TURN;
    RoundLayer.battleRound.visible = side === ENEMY_TURN;
    if (side === OWN_TURN) RoundLayer.round.text = `第${round}回合`;
  },
  hideBattleTurn(): void {
    this._battleMenuNode.RoundLayer.visible = false;
  },

  updateRound(curRound: number, MaxRound: number): void {
    const { signs, BattleInfoLayer } = this._battleMenuNode;
    const count = `${curRound}/${MaxRound}`;
    BattleInfoLayer.roundText.text = `回合${count}`;
    signs.Text_Round.text = count;
    this.updateWeather();
  },
  showWeatherImage(): void {
    this._battleMenuNode.signs.Image_weather.visible = true;
  },
  updateWeather(): void {
    const { signs, BattleInfoLayer } = this._battleMenuNode;
    const weather = SRPGApp.trData.weather[SRPGApp.history.cur_air];
    if (!weather) return;
    const icon = loadWeather(weather.img_id + 1);
    signs.Text_weather.text = BattleInfoLayer.weather.text = weather.weather_name;
    BattleInfoLayer.weatherIcon.skin = signs.Image_weather.skin = icon;
  },

  /** Takes the conditions for victory and defeat, separated by an empty line. */
  updateBattlegroundInfo(data: string): void {
    this.battlegroundInfo = data.split('\n\n');
  },
  showBattleInfo(): void {
    const { BattleInfoLayer } = this._battleMenuNode;
    BattleInfoLayer.visible = BattleInfoLayer.Info.visible = true;
    BattleInfoLayer.setting.visible = false;
    this.updateBattleInfo();
  },
  updateBattleInfo(): void {
    const { battleTitle, field, Text_successInfo, Text_failInfo } = this._battleMenuNode.BattleInfoLayer;
    const [victory = '', defeat = ''] = this.battlegroundInfo;
    battleTitle.text = SRPGApp.getCurrentSenceTitle();
    field.show(SRPGApp.history.game_scene);
    Text_successInfo.text = victory;
    Text_failInfo.text = defeat;
  },
  closeBattleInfo(): void {
    this._battleMenuNode.BattleInfoLayer.visible = false;
  },

  showBattleSetting(): void {
    const { BattleInfoLayer } = this._battleMenuNode;
    BattleInfoLayer.visible = BattleInfoLayer.setting.visible = true;
    BattleInfoLayer.Info.visible = false;
    this.updateSettingInfo();
  },
  updateSettingInfo(): void {
    const layer = this._battleMenuNode.BattleInfoLayer;
    const { music, sounds } = applySwitches();
    layer.keptField.show(SRPGApp.history.game_scene);
    layer.CheckBox_install_1.selected = music;
    layer.CheckBox_install_2.selected = sounds;
    layer.CheckBox_install_3.selected = preferences.healthBars.isOn;
    layer.CheckBox_install_4.selected = preferences.smallMap.isOn;
  },
  closeBattleSetting(): void {
    this._battleMenuNode.BattleInfoLayer.visible = false;
  },
  showSaves(): void {
    playChoice();
    this.closeBattleSetting();
    services.CunDangController.getInstance().showCunDangLayer();
  },
  TouchBGMButton(): void {
    playChoice();
    switchMusic(this._battleMenuNode.BattleInfoLayer.CheckBox_install_1.selected);
  },
  TouchBGSButton(): void {
    playChoice();
    switchSounds(this._battleMenuNode.BattleInfoLayer.CheckBox_install_2.selected);
  },
  touchHealthBars(): void {
    playChoice();
    preferences.healthBars.isOn = this._battleMenuNode.BattleInfoLayer.CheckBox_install_3.selected;
  },
  touchSmallMap(): void {
    playChoice();
    const { selected } = this._battleMenuNode.BattleInfoLayer.CheckBox_install_4;
    preferences.smallMap.isOn = selected;
    if (selected !== this.isMiniMapShow) this.showMiniMap();
  },
} satisfies ThisType<NewBattleMenuLayer>;
