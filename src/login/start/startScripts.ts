/** Scripts for the start screen: clouds, two sheep, animated figures, and the logo. */
import { GameSprite } from '../../app/scene/GameSprite';
import { GameConfig } from '../../app/util/GameConfig';
import { randomLook } from '../../engine/base/random';
import { REG } from '../../engine/base/registry';
import { ComponentScript } from '../../engine/display/ComponentScript';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import { Skeleton } from '../../engine/skeleton/Skeleton';
import { timer } from '../../engine/time/frames';
import { ease, tween } from '../../engine/time/tween';
import { Image } from '../../engine/widgets/Image';
import { LoopStage, SpineActorBase } from './SpineActorBase';

/** Size of the start screen's panel, which is centred on the stage. */
export const PANEL = { width: 2400, height: 1710 };

/** A random number from `min` to `max`. Doesn't use the random numbers of the game's rules. */
const between = (min: number, max: number) => min + Math.round(randomLook() * (max - min));

export class Component_SpineCtrl extends ComponentScript {
  isPlayAllAction = true;
  mCurrIndex = 0;
  targetSpine: SpineActorBase | null = null;

  override onStart(): void {
    const player = this.owner;
    if (!(player instanceof Skeleton)) return;
    this.targetSpine = new SpineActorBase().load(player.url);
    this.targetSpine.setSpine(player);
    if (this.isPlayAllAction) this.playALLAction();
    else this.playTargetArmature(this.mCurrIndex, LoopStage.loopstage_loop);
  }

  playTargetArmature(index: number, loop: LoopStage): void {
    this.targetSpine?.playTargetAction(index, loop);
  }

  playALLAction(): void {
    this.targetSpine?.playALLAction();
  }
}

export enum ENUM_Effect {
  nullEffect = 'nullEffect',
  popupEffect = 'delyPopupEffect',
  disPlayLogoEffect = 'disPlayLogoEffect',
}

/** The logo grows in the middle, stays for a moment, and moves to the corner. */
export class Component_UIEffect extends ComponentScript {
  targetEffect = ENUM_Effect.nullEffect;

  override onStart(): void {
    if (this.targetEffect === ENUM_Effect.nullEffect) return;
    const logo = this.owner;
    logo.scale(0);
    const zoom = logo.parent?.scaleX ?? 1;
    const x = (PANEL.width - stageSize.width / zoom + logo.width) / 2;
    const y = (PANEL.height - stageSize.height / zoom + logo.height) / 2;
    const settle = () => tween(logo, { x, y, scaleX: 1, scaleY: 1 }, 500);
    tween(logo, { scaleX: 2, scaleY: 2 }, 2000, ease.elasticOut, {
      onDone: () => timer.once(1500, logo, settle),
    });
  }
}

const CLOUDS = 4;
const CLOUD_PICTURES = 4;
/** The game's name is in the upper left corner, so clouds are invisible there and fade in to the right of it. */
const NAME_END = 640;
const GATHERED = 300;

const cloudPicture = () => `image/NewUI_StartLayer.Dir/cloud${between(1, CLOUD_PICTURES)}.png`;

/** Clouds drift over the sky. Those that leave it on the right return on the left. */
export class Component_CloudAI extends ComponentScript {
  titlebackGround: DisplayNode | null = null;
  private readonly clouds: { picture: Image; speed: number }[] = [];

  override onAwake(): void {
    if (!this.titlebackGround) return;
    const sky = stage.addChild(new GameSprite()).at({ name: 'sprite_cloud' });
    for (let count = 0; count < CLOUDS; count++) {
      const picture = sky.addChild(new Image(cloudPicture()));
      picture.place(between(-picture.width, GameConfig.width + picture.width), between(-50, 100)).alpha = 0;
      this.clouds.push({ picture, speed: between(1, 3) });
    }
    timer.frameLoop(2, this, this.move);
  }

  override onDisable(): void {
    timer.clear(this, this.move);
  }

  private move(): void {
    for (const { picture, speed } of this.clouds) {
      picture.x += speed;
      picture.alpha = Math.min(Math.max((picture.x - NAME_END) / GATHERED, 0), 1);
      if (picture.x < GameConfig.width + picture.width + 50) continue;
      picture.skin = cloudPicture();
      picture.x = -picture.width;
    }
  }
}

const SHEEP = 2;
const LAST_STATE = 2;
const WALKING = 1;
const VISITS_PER_STATE = 75;
const MEADOW = { left: 0.86, right: 0.96, top: 0.625, bottom: 0.725 };

/** Two sheep on the meadow at the right, which stand, walk and graze. */
export class Component_SheepAI extends ComponentScript {
  private readonly flock: { actor: SpineActorBase; speed: number; state: number }[] = [];
  private visits = 0;

  override onAwake(): void {
    const meadow = stage.addChild(new GameSprite()).at({ name: 'sprite_sheep' });
    let top = MEADOW.top * stageSize.height;
    for (let count = 0; count < SHEEP; count++) {
      const actor = meadow.addChild(new SpineActorBase()).load('spine/yang.sk');
      const x = between(MEADOW.left * stageSize.width, MEADOW.right * stageSize.width);
      top = between(top, MEADOW.bottom * stageSize.height);
      actor.place(x, top);
      const sheep = { actor, speed: 1, state: between(0, LAST_STATE) };
      actor.playTargetAction(sheep.state, true);
      this.flock.push(sheep);
    }
    timer.frameLoop(4, this, this.move);
  }

  override onDisable(): void {
    timer.clear(this, this.move);
  }

  private move(): void {
    const left = MEADOW.left * stageSize.width;
    const right = MEADOW.right * stageSize.width;
    for (const sheep of this.flock) {
      this.visits += 1;
      if (this.visits % VISITS_PER_STATE === 0) this.changeStates();
      if (sheep.state !== WALKING) continue;
      if (sheep.actor.x >= right || sheep.actor.x <= left) sheep.speed *= -1;
      sheep.actor.x += sheep.speed;
      sheep.actor.scaleX = sheep.speed;
    }
  }

  private changeStates(): void {
    for (const sheep of this.flock) {
      sheep.state = between(0, LAST_STATE);
      sheep.actor.playTargetAction(sheep.state, true);
    }
  }
}

REG('Component/GameComponent/Component_CloudAI', Component_CloudAI);
REG('Component/GameComponent/Component_SheepAI', Component_SheepAI);
REG('Component/ShareComponent/Component_SpineCtrl', Component_SpineCtrl);
REG('Component/ShareComponent/Component_UIEffect', Component_UIEffect);
