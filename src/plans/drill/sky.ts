/** The star chart behind the technology tree, and the wheel of the lunar mansions in its middle. */
export const SKY = { width: 1320, height: 680, wheel: 728 };
