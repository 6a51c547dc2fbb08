/** Only a browser needs it: a phone's dialogs are the system's. */
export function shieldDialog(_dialog: HTMLDialogElement) {}
