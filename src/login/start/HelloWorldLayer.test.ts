import { expect, it, vi } from 'vitest';
import { stage } from '../../engine/display/stage';
import { advance, serveFiles, useTestClock } from '../../engine/testing';
import '../../modules';
import { LoginController } from '../LoginController';
import { HelloWorldLayer } from './HelloWorldLayer';

it('the logo shows for a while, and then makes way for the start screen', () => {
  const endClock = useTestClock();
  serveFiles({});
  const starts = vi.spyOn(LoginController.prototype, 'showStartLayer').mockImplementation(() => {});
  const logo = stage.addChild(new HelloWorldLayer());
  advance(2400);
  expect([logo.staged, starts.mock.calls.length]).toEqual([true, 0]);
  advance(200);
  expect([logo.staged, starts.mock.calls.length]).toEqual([false, 1]);
  endClock();
});
