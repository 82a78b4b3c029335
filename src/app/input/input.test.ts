import { beforeEach, describe, expect, it } from 'vitest';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { root, stage } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import { keys } from '../../engine/input/keys';
import { pointer } from '../../engine/input/pointer';
import { ObjectManager } from '../../state/ObjectManager';
import { showScreen } from '../screens/openScreens';
import { Input } from './Input';
import { TouchInput } from './TouchInput';

root.addComponent(TouchInput);
root.addComponent(Input);

const buttons = Array.from({ length: 16 }, () => ({ pressed: false }));
const axes = [0, 0];
host.gamepads = () => [null, { index: 1, connected: true, buttons, axes }];

beforeEach(() => {
  for (const button of buttons) button.pressed = false;
  axes.fill(0);
  Input.clear();
  TouchInput.clear();
});

describe('the pad', () => {
  it('reports a press once, repeats it while the button is held, and uses it up by a second update', () => {
    buttons[0]!.pressed = true;
    const seen = { isTriggered: [], isRepeated: [], isLongPressed: [] } as Record<string, number[]>;
    for (let time = 0; time < 40; time++) {
      Input.update();
      for (const test of ['isTriggered', 'isRepeated', 'isLongPressed'] as const) {
        if (Input[test]('ok')) seen[test]!.push(time);
      }
    }
    expect([seen['isTriggered'], seen['isRepeated'], seen['isLongPressed']![0]]).toEqual([[0], [0, 24, 30, 36], 24]);
    buttons[1]!.pressed = true;
    Input.update();
    expect([Input.isTriggered('cancel'), Input.isRepeated('ok')]).toEqual([true, false]);
    Input.update();
    expect(Input.isTriggered('cancel')).toBe(false);
  });

  // Buttons that are pressed one after another, then the resulting direction out of four and out of eight.
  it.each<[string, number[], number, number]>([
    ['one way', [15], 6, 6],
    ['in the direction of the later button', [15, 12], 8, 9],
    ['in the direction of the later button, in reverse order', [12, 15], 6, 9],
    ['nowhere if left and right are held', [14, 15], 0, 0],
  ])('leads %s', (_, held, four, eight) => {
    for (const index of held) {
      buttons[index]!.pressed = true;
      Input.update();
    }
    expect([Input.dir4, Input.dir8]).toEqual([four, eight]);
  });

  it('treats a stick as a direction beyond half of its range', () => {
    const directions = [-0.5, -0.51].map((across) => {
      axes[0] = across;
      Input.update();
      return Input.dir4;
    });
    expect(directions).toEqual([0, 4]);
  });
});

describe('the pointer', () => {
  const events = () => [TouchInput.isTriggered(), TouchInput.isReleased(), TouchInput.isPressed()];

  it('reports a press in exactly one step, even if it has already ended', () => {
    pointer.tap(300, 200);
    TouchInput.update();
    expect([events(), TouchInput.x, TouchInput.y]).toEqual([[true, true, false], 300, 200]);
    TouchInput.update();
    expect(events()).toEqual([false, false, false]);
  });

  it('ignores presses on screens, but ends a press that began on the scene', () => {
    const menu = stage.addChild(new DisplayNode().at({ width: 100, height: 100, solid: true }));
    pointer.tap(50, 50);
    TouchInput.update();
    expect(events()).toEqual([false, false, false]);
    pointer.down(300, 300);
    pointer.up(50, 50);
    TouchInput.update();
    expect(events()).toEqual([true, true, false]);
    menu.destroy();
  });

  it('ignores a tap right after something has closed by itself', () => {
    TouchInput.ignoreFor(1000);
    pointer.tap(300, 300);
    TouchInput.update();
    expect(events()).toEqual([false, true, false]);
    TouchInput.ignoreFor(0);
  });

  it('ends a press that the host takes over', () => {
    pointer.down(300, 300);
    pointer.cancel();
    TouchInput.update();
    expect(events()).toEqual([true, true, false]);
  });

  it('treats a second finger as "cancel"', () => {
    pointer.down(300, 300, 1);
    TouchInput.update();
    pointer.down(400, 300, 2);
    TouchInput.update();
    expect([TouchInput.isCancelled(), TouchInput.isTriggered()]).toEqual([true, false]);
    pointer.up(400, 300, 2);
    pointer.up(300, 300, 1);
    expect(TouchInput.isPressed()).toBe(false);
  });
});

describe('the keyboard', () => {
  it("moves the hero by setting the touch point to the next tile, which the mouse can't change meanwhile", () => {
    let moving = false;
    ObjectManager.$gamePlayer = { x: 10, y: 7, isMoving: () => moving } as never;
    ObjectManager.$gameMap = { displayX: () => 4, displayY: () => 3, tileWidth: () => 144 } as never;
    const tile = () => {
      pointer.move(5, 5);
      Input.update();
      return [Input.isKeyDown, Math.floor(TouchInput.x / 144), Math.floor(TouchInput.y / 144)];
    };
    keys.down('KeyW', 87, 'w');
    expect(tile()).toEqual([true, 6, 3]);
    keys.down('KeyD', 68, 'd');
    expect(tile()).toEqual([true, 7, 4]);
    keys.up('KeyD', 68);
    expect(tile()).toEqual([true, 6, 3]);
    // While the hero is walking, the tile that he is about to reach is the target.
    moving = true;
    expect(tile()).toEqual([true, 6, 4]);
    keys.up('KeyW', 87);
    expect([tile(), tile()[1]]).toEqual([[false, 6, 4], 0]);
  });

  it('does not control the map while a page is open', () => {
    const page = showScreen(new DisplayNode(), () => {});
    keys.down('KeyW', 87, 'w');
    keys.down('Space', 32, ' ');
    Input.update();
    const seen = () => [Input.isKeyDown, Input.isKeyOKDown];
    expect(seen()).toEqual([false, false]);
    page.destroy();
    expect(seen()).toEqual([true, true]);
    keys.reset();
  });

  it.each([
    ['releases W when the page loses the focus', () => [keys.down('KeyW', 87, 'w'), keys.reset()]],
    ['does not confuse F8 with "w", which has the same number', () => keys.down('F8', 119, 'F8')],
  ])('%s', (_, press) => {
    press();
    Input.update();
    Input.update();
    expect(Input.isKeyDown).toBe(false);
    keys.reset();
  });
});
