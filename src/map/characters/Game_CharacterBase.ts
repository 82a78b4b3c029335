/**
 * Base of everything on the map that can move: the player, his followers, vehicles, and the people and things of
 * events.
 */
import { withParts } from '../../engine/base/withParts';
import { Facing } from '../../state/directions';
import { CharacterLooks } from './CharacterLooks';
import { CharacterMoves } from './CharacterMoves';
import { CharacterPassage } from './CharacterPassage';
import { CharacterPlace, NORMAL_PRIORITY } from './CharacterPlace';

let createdCount = 0;

export class Game_CharacterBase extends withParts(
  Object,
  CharacterPlace,
  CharacterMoves,
  CharacterPassage,
  CharacterLooks,
) {
  /** Decides which of two characters on the same line is drawn first. */
  readonly id = ++createdCount;

  /** Tile of the character. While it moves, this is already the tile at which the step ends. */
  _x = 0;
  _y = 0;
  /** Position at which the character is drawn, in tiles. */
  _realX = 0;
  _realY = 0;
  _priorityType = NORMAL_PRIORITY;

  _direction: number = Facing.DOWN;
  _directionFix = false;
  _moveSpeed = 4;
  _moveFrequency = 6;
  _movementSuccess = true;
  _stopCount = 0;
  _jumpCount = 0;
  _jumpPeak = 0;
  _through = false;
  /** Tiles occupied by others, as keys `y * width + x`. Set only during a path search. */
  _taken: ReadonlySet<number> | null = null;

  _tileId = 0;
  _characterName = '';
  _characterIndex = 0;
  _isObjectCharacter = false;
  _liesFlat = false;
  _opacity = 255;
  _blendMode = 0;
  _translucent = false;
  _transparent = false;
  _bushDepth = 0;
  _walkAnime = true;
  _stepAnime = false;
  _pattern = 1;
  _animationCount = 0;
  _animationId = 0;
  _animationPlaying = false;
  _balloonId = 0;
  _balloonPlaying = false;

  /** One step of time. */
  update(): void {
    if (this.isStopping()) this.updateStop();
    if (this.isJumping()) this.updateJump();
    else if (this.isMoving()) this.updateMove();
    this.updateAnimation();
  }

  // -------------------------------------------------------------- overridden by subclasses

  isEvent(): boolean {
    return false;
  }
  isPlayer(): boolean {
    return false;
  }
  isDashing(): boolean {
    return false;
  }
  isDebugThrough(): boolean {
    return false;
  }
  /** Called when the character has run into something on this tile. */
  checkEventTriggerTouch(_x: number, _y: number): void {}
}
