/**
 * Named values that accompany an event; their types stay unchecked.
 */
export type EventParams = Record<string, unknown>;
