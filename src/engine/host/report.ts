/** Passes uncaught errors to one handler, which can be replaced. */

type ErrorHandler = (message: string, stack: string) => void;

let onError: ErrorHandler = (message, stack) => console.error(stack || message);

/** Replaces the handler. The default one writes to the console. */
export function setErrorHandler(handler: ErrorHandler): void {
  onError = handler;
}

/** Reports an error without throwing it. In a browser it appears like an uncaught one. */
export function reportError(error: unknown): void {
  if (typeof window === 'undefined') callHandler(error);
  else window.reportError(error);
}

/** Passes an error to the handler. */
export function callHandler(error: unknown): void {
  if (error instanceof Error) onError(error.message, error.stack ?? '');
  else onError(String(error), '');
}

/** Runs `work`; an error in it is reported instead of thrown. */
export function guarded(work: () => void): void {
  try {
    work();
  } catch (error) {
    reportError(error);
  }
}
