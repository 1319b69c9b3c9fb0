import { memo } from 'react';
import { Text } from 'react-native';

import { navigate, socialScreens } from '@/navigation';
import type { MentionRange } from '@/records/social';
import { textRatio } from '@/theme';

import { SocialText } from '../look/SocialText';

type Props = { text?: string | null; mentions?: MentionRange[] | null };

type Run = { text: string; user_id?: MentionRange['user_id'] };

/** Splits a text at its mentions, whose positions come from the back end. */
export function runsOf(text: string, mentions: MentionRange[]): Run[] {
  const runs: Run[] = [];
  let end = 0;
  for (const { user_id, ...range } of [...mentions].sort((a, b) => a.start - b.start)) {
    // Overlapping mentions would show letters twice.
    const start = Math.max(range.start, end);
    if (range.end <= start) continue;
    runs.push({ text: text.slice(end, start) }, { text: text.slice(start, range.end), user_id });
    end = range.end;
  }
  return [...runs, { text: text.slice(end) }].filter(run => run.text);
}

/** The text of a post or comment. Mentioned members are links. */
export const PostText = memo(function PostText({ text, mentions }: Props) {
  if (!text) return null;
  return (
    <SocialText fontSize="button" style={{ lineHeight: textRatio(21) }}>
      {runsOf(text, mentions ?? []).map(({ text: words, user_id }, index) =>
        user_id === undefined ? (
          <Text key={index}>{words}</Text>
        ) : (
          <SocialText
            key={index}
            accessibilityRole="link"
            color="accent"
            fontSize="button"
            fontWeight="700"
            onPress={() => navigate(socialScreens.profile, { user_id })}
          >
            {words}
          </SocialText>
        ),
      )}
    </SocialText>
  );
});
