import { expect, it } from 'vitest';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { setErrorHandler } from '../../engine/host/report';
import { closeScreens, showScreen } from './openScreens';

it('closes every screen once, from the top, and leaves what is no screen', () => {
  const closed: string[] = [];
  setErrorHandler(() => {});
  const show = (name: string, close = () => {}) => {
    const screen = new DisplayNode();
    return showScreen(screen, () => {
      closed.push(name);
      close();
      screen.destroy();
    });
  };
  const bar = stage.addChild(new DisplayNode());
  const roster = show('roster');
  show('hero');
  show('broken', () => {
    throw new Error('no player');
  });
  // Its end takes along what lies beneath it.
  const shop = show('shop');
  show('purchase', () => shop.destroy());
  closeScreens();
  expect([closed, bar.parent, roster.parent]).toEqual([['purchase', 'broken', 'hero', 'roster'], stage, null]);
});
