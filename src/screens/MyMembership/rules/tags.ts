import { createElement, type ReactNode } from 'react';
import { Text } from 'react-native';

const TAG = /\{\{([A-Z_]+)\}\}/;

/** The text in pieces, with its value in the place of each "{{TAG}}". */
function replaceEngine<Value>(text: string, values: Record<string, Value>) {
  // Splitting at a group puts the tags' names at the odd places.
  return text.split(TAG).map((piece, place) => {
    if (place % 2 === 0) return piece;
    const value = values[piece];
    if (!value) throw new Error(`No node was found for the tag '${piece}'`);
    return value;
  });
}

export const replaceTags = (text: string, nodes: Record<string, ReactNode>) =>
  replaceEngine(text, nodes).map((piece, key) => createElement(Text, { key }, piece));

export const replaceTagsText = (text: string, texts: Record<string, string | null>) =>
  replaceEngine(text, texts).join('');
