/** Settings that are fixed at the start. `Main` adapts the size to the window. */
export const GameConfig = {
  width: 1920,
  height: 1080,
  scaleMode: 'noborder',
  screenMode: 'none',
  alignV: 'middle',
  alignH: 'center',
  startScene: 'HelloWorldScene.scene',
  debug: false,
  physicsDebug: false,
  exportSceneToJson: true,
};
