/**
 * Settings of the map that a story can change: tileset, battle backgrounds, music, and whether the map's name is shown.
 */
import { loadBattleBack } from '../../app/resources/addresses';
import { AudioManager } from '../../app/sound/AudioManager';
import { loader } from '../../engine/loader/loader';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Map } from './Game_Map';

export const MapScenery = {
  changeTileset(tilesetId: number): void {
    this._tilesetId = tilesetId;
    this.refresh();
  },

  setupBattleback(): void {
    const { specifyBattleback, battleback1Name, battleback2Name } = this.record;
    if (specifyBattleback) this.changeBattleback(battleback1Name, battleback2Name);
    else this.changeBattleback('', '');
    // Nobody sees it before the first battle here.
    if (this._battleback1Name) loader.loadAhead([loadBattleBack(this._battleback1Name)]);
  },

  battleback1Name(): string {
    return this._battleback1Name;
  },
  battleback2Name(): string {
    return this._battleback2Name;
  },
  changeBattleback(battleback1Name: string, battleback2Name: string): void {
    this._battleback1Name = battleback1Name;
    this._battleback2Name = battleback2Name;
  },
  isNameDisplayEnabled(): boolean {
    return this._nameDisplay;
  },
  enableNameDisplay(): void {
    this._nameDisplay = true;
  },
  disableNameDisplay(): void {
    this._nameDisplay = false;
  },

  /** Starts the map's music. If the player is in a vehicle, it starts when he gets off. */
  autoplay(): void {
    const { autoplayBgm, bgm, autoplayBgs, bgs } = this.record;
    if (autoplayBgm && bgm?.name) {
      if (ObjectManager.$gamePlayer.isInVehicle()) GameDataManager.saveWalkingBgm2();
      else AudioManager.playBgm(bgm);
    }
    if (autoplayBgs && bgs?.name) AudioManager.playBgs(bgs);
  },
} satisfies ThisType<Game_Map>;
