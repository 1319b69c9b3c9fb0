import { AccessibilityInfo, Platform } from 'react-native';

/** Reads out what has just appeared. Android and browsers do so by themselves. */
export function announce(text: string): void {
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
}
