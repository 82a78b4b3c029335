/** What the start-up sequence and its first screen load; battles bring their atlases with them. */
const AT_START =
  /^(font\/(?!GameText-)|theme\/)|^res\/atlas\/image\/(?!NewUI_SBattle|UI_Selection|UI_BattleSceneAnim)|StartLayer|^GlobalRes\/res\/LOGO/;

export const loadedAtStart = (address: string): boolean => AT_START.test(address);
