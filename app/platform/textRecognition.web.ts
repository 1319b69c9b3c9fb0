import type { TextBlock, TextElement, TextLine, TextRecognitionResult } from './textRecognition';

export type { TextBlock, TextElement, TextLine, TextRecognitionResult };

/** A browser reads no text. It says so with an empty result: a failure would drop the photo. */
export const recognizeText = async (_uri: string): Promise<TextRecognitionResult> => ({ blocks: [] });
