import { extractTextFromImage } from 'expo-text-extractor';
import { Platform } from 'react-native';

import { withFileScheme } from './fileUri';

/** One recognised word. */
export type TextElement = { text: string };
export type TextLine = { text: string; elements?: TextElement[] };
/** Lines that stand together. Its text has them one below the other. */
export type TextBlock = { text: string; lines?: TextLine[] };
export type TextRecognitionResult = { blocks: TextBlock[] };

/** Android downloads its recognition when that is first needed, and fails until it is there. */
const furtherTries = 3;
const pauseMs = 3000;

async function extractText(picture: string, triesLeft = furtherTries): Promise<string[]> {
  try {
    return await extractTextFromImage(picture);
  } catch (error) {
    if (Platform.OS !== 'android' || triesLeft === 0) throw error;
    await new Promise(resolve => setTimeout(resolve, pauseMs));
    return extractText(picture, triesLeft - 1);
  }
}

/**
 * Reads the text on a picture. Android gives a paragraph as one block, iOS each line. iOS reads a picture that lies on its
 * side only after `imageEditing` has turned it upright.
 */
export async function recognizeText(uri: string): Promise<TextRecognitionResult> {
  const texts = await extractText(Platform.OS === 'android' ? toPath(uri) : withFileScheme(uri));
  return { blocks: texts.map(toBlock) };
}

const toPath = (uri: string) =>
  uri.startsWith('file://') ? decodeURIComponent(uri.slice('file://'.length)) : uri;

const toBlock = (text: string): TextBlock => ({ text, lines: text.split('\n').map(toLine) });

const toLine = (text: string): TextLine => ({
  text,
  elements: text
    .split(/\s+/)
    .filter(Boolean)
    .map(word => ({ text: word })),
});
