/** The heroes who walk behind the player. */
import type { Game_Followers } from '../Game_Followers';
import type { Game_Player } from './Game_Player';

export const PlayerLine = {
  followers(): Game_Followers {
    return this._followers;
  },
  showFollowers(): void {
    this._followers.show();
  },
  hideFollowers(): void {
    this._followers.hide();
  },
  gatherFollowers(): void {
    this._followers.gather();
  },
  areFollowersGathering(): boolean {
    return this._followers.areGathering();
  },
  areFollowersGathered(): boolean {
    return this._followers.areGathered();
  },
} satisfies ThisType<Game_Player>;
