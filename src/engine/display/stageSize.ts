/** Size of the stage in its own pixels: fixed when the page starts, read by every node whose parent has no size. */
export const stageSize = { width: 1920, height: 1080 };

/**
 * The stage keeps 1920 of width or 1080 of height and takes the window's aspect, so it is never narrower than 1920 nor
 * lower than 1080. The result is not rounded.
 */
export function fitStage(design: { width: number; height: number }, windowWidth: number, windowHeight: number) {
  const { width, height } = design;
  return width / height > windowWidth / windowHeight
    ? { width, height: (width * windowHeight) / windowWidth }
    : { width: (height * windowWidth) / windowHeight, height };
}
