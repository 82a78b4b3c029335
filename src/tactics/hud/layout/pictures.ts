/** Addresses of the small pictures on the controls of a war. */
export const hudPicture = (name: string): string => `image/NewUI_SBattle_PList.Dir/${name}.png`;
