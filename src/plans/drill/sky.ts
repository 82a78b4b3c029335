/** The window onto the star chart before which the tree stands, and the wheel of the moon's houses in its middle. */
export const SKY = { width: 1320, height: 680, wheel: 728 };
