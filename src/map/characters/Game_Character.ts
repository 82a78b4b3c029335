/** A character that follows routes and finds its way to other characters. */
import { withParts } from '../../engine/base/withParts';
import type { MoveRoute } from '../../state/rows';
import { CharacterRoutes } from './CharacterRoutes';
import { CharacterSteering } from './CharacterSteering';
import { Game_CharacterBase } from './Game_CharacterBase';

export class Game_Character extends withParts(Game_CharacterBase, CharacterRoutes, CharacterSteering) {
  _moveRoute: MoveRoute | null = null;
  _moveRouteIndex = 0;
  /** True while the character follows a route forced on it by an event. Its own route waits meanwhile. */
  _moveRouteForcing = false;
  _originalMoveRoute: MoveRoute | null = null;
  _originalMoveRouteIndex = 0;
  _waitCount = 0;

  override updateStop(): void {
    super.updateStop();
    if (this._moveRouteForcing) this.updateRoutineMove();
  }

  /** Always false here: only events have names that change. */
  getEventNameNeedUpdate(): boolean {
    return false;
  }
}
