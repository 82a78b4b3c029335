/** State of the running game: what the story allows, number of battles, interrupted music, time played. */
import { twoDigits } from '../../engine/base/num';
import { STEPS_PER_SECOND } from '../../engine/time/units';
import { services } from '../../services';
import type { Audio } from '../rows';

type Music = Partial<Audio> & { name: string };

export class Game_System {
  _saveEnabled = true;
  _menuEnabled = true;
  _encounterEnabled = true;
  _formationEnabled = true;
  _battleCount = 0;
  _winCount = 0;
  _escapeCount = 0;
  _saveCount = 0;
  _versionId = 0;
  _framesOnSave = 0;
  _bgmOnSave: Music | null = null;
  _bgsOnSave: Music | null = null;
  _windowTone: number[] | null = null;
  _battleBgm: Music | null = null;
  _victoryMe: Music | null = null;
  _defeatMe: Music | null = null;
  _savedBgm: Music | null = null;
  _walkingBgm: Music | null = null;
  _showEventNames = true;

  isSaveEnabled(): boolean {
    return this._saveEnabled;
  }
  disableSave(): void {
    this._saveEnabled = false;
  }
  enableSave(): void {
    this._saveEnabled = true;
  }
  isMenuEnabled(): boolean {
    return this._menuEnabled;
  }
  disableMenu(): void {
    this._menuEnabled = false;
  }
  enableMenu(): void {
    this._menuEnabled = true;
  }
  isEncounterEnabled(): boolean {
    return this._encounterEnabled;
  }
  disableEncounter(): void {
    this._encounterEnabled = false;
  }
  enableEncounter(): void {
    this._encounterEnabled = true;
  }
  isFormationEnabled(): boolean {
    return this._formationEnabled;
  }
  disableFormation(): void {
    this._formationEnabled = false;
  }
  enableFormation(): void {
    this._formationEnabled = true;
  }

  battleCount(): number {
    return this._battleCount;
  }
  winCount(): number {
    return this._winCount;
  }
  escapeCount(): number {
    return this._escapeCount;
  }
  saveCount(): number {
    return this._saveCount;
  }
  versionId(): number {
    return this._versionId;
  }
  onBattleStart(): void {
    this._battleCount += 1;
  }
  onBattleWin(): void {
    this._winCount += 1;
  }
  onBattleEscape(): void {
    this._escapeCount += 1;
  }

  getWindowTone(): number[] | null {
    return this._windowTone;
  }
  setWindowTone(tone: number[]): void {
    this._windowTone = tone;
  }
  getBattleBgm(): Music | null {
    return this._battleBgm;
  }
  setBattleBgm(music: Music): void {
    this._battleBgm = music;
  }
  getVictoryMe(): Music | null {
    return this._victoryMe;
  }
  setVictoryMe(music: Music): void {
    this._victoryMe = music;
  }
  getDefeatMe(): Music | null {
    return this._defeatMe;
  }
  setDefeatMe(music: Music): void {
    this._defeatMe = music;
  }

  /** Time played, in seconds. */
  playtime(): number {
    return Math.floor(services.Graphics.stepCount / STEPS_PER_SECOND);
  }
  playtimeText(): string {
    const seconds = this.playtime();
    return [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60].map(twoDigits).join(':');
  }

  saveBgm(): void {
    this._savedBgm = services.AudioManager.saveBgm();
  }
  replayBgm(): void {
    if (this._savedBgm) services.AudioManager.replayBgm(this._savedBgm);
  }
  /** Remembers the music that continues when the player leaves a vehicle. */
  saveWalkingBgm(): void {
    this._walkingBgm = services.AudioManager.saveBgm();
  }
  saveWalkingBgm2(music: Music): void {
    this._walkingBgm = music;
  }
  replayWalkingBgm(): void {
    if (this._walkingBgm) services.AudioManager.playBgm(this._walkingBgm);
  }

  showEventNames(): void {
    this._showEventNames = true;
  }
  hideEventNames(): void {
    this._showEventNames = false;
  }
  getEventNamesShown(): boolean {
    return this._showEventNames;
  }

  onAfterLoad(): void {
    services.Graphics.stepCount = this._framesOnSave;
    if (this._bgmOnSave) services.AudioManager.playBgm(this._bgmOnSave);
    if (this._bgsOnSave) services.AudioManager.playBgs(this._bgsOnSave);
  }
}

declare module '../../services' {
  interface Services {
    Game_System: typeof Game_System;
  }
}
services.Game_System = Game_System;
