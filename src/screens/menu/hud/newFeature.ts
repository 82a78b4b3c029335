/** Announces a button that the story has opened: its sign appears in the middle of the stage and flies to its place. */
import { TouchInput } from '../../../app/input/TouchInput';
import { stageSize } from '../../../engine/display/stageSize';
import { host } from '../../../engine/host/host';
import { Button, type DisplayNode, ease, stopTweens, tween } from '../../../engine/index';
import { holdEvent } from '../../../map/holdEvent';
import { picture, type UI_Shy_MainUI } from './UI_Shy_MainUI';

const FLIGHT = 2000;
const SIZE = 300;
/** Distances from the sign up to the words, and down to the hint on how to go on. */
const WORDS = 200;
const HINT = 230;

interface Target {
  /** Node to which the sign flies. */
  place: DisplayNode;
  button: Button;
  skin: string;
}

function targetOf(menu: UI_Shy_MainUI, name: string): Target | null {
  if (name === 'Button_FastGo')
    return { place: menu.Button_FastGo, button: menu.Button_FastGo, skin: picture('ShenXingIcon_1') };
  const inRow = menu.Bottom_box.getChildByName(name) ?? menu.Top_box.getChildByName(name);
  const button = inRow ?? (name === 'Button_QiTianLe' ? menu.Button_QiTianLe : menu.FastGo_bg.getChildByName(name));
  if (!(button instanceof Button)) return null;
  const isFar = button.parent === menu.FastGo_bg;
  return { place: isFar ? menu.Button_FastGo : button, button, skin: button.skin };
}

interface Buttons {
  /** Puts all buttons at their places at once, since the new sign has to land among them. */
  come(): void;
  leave(): void;
}

export function announceFeature(menu: UI_Shy_MainUI, buttons: Buttons): { play(name: string): void; end(): void } {
  const { Bottom_box_new_1: overlay, Bottom_box_new: scene, panel_newfunction: panel, icon_big: icon } = menu;
  const { Image_bg_light: light, text_newfunction: words, hint_newfunction: hint } = menu;
  let flying = false;
  let letGo = () => {};

  function end(): void {
    if (overlay.destroyed) return;
    overlay.visible = false;
    flying = false;
    buttons.leave();
    TouchInput.clear();
    letGo();
  }

  function fly({ place, button }: Target): void {
    if (flying) return;
    flying = true;
    const goal = place.localToStage(place.width / 2, place.height / 2);
    const { width, height } = button;
    tween(icon, { x: goal.x, y: goal.y, width, height }, FLIGHT, ease.quadOut);
    tween(light, { x: goal.x, y: goal.y }, FLIGHT, ease.quadOut);
    tween(scene, { alpha: 0 }, FLIGHT);
    host.after(FLIGHT, end);
  }

  function play(name: string): void {
    const target = targetOf(menu, name);
    if (!target) return;
    const [x, y] = [stageSize.width / 2, stageSize.height / 2];
    menu.visible = overlay.visible = target.place.visible = true;
    buttons.come();
    // The announcement before this one may not be quite over.
    for (const node of [scene, icon, light]) stopTweens(node);
    scene.alpha = 1;
    icon.states = target.button.states;
    icon.skin = target.skin;
    icon.setSize((SIZE * target.button.width) / target.button.height, SIZE);
    for (const node of [icon, light, panel]) node.place(x, y);
    words.place(x, y - WORDS);
    hint.place(x, y + HINT);
    letGo();
    letGo = holdEvent();
    panel.onClick(null, () => fly(target));
  }

  return { play, end };
}
