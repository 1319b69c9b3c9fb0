import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { InnerStrip } from '@/components/layout/InnerStrip';
import { navigate, socialScreens } from '@/navigation';
import { isSet } from '@/records/social';
import { radius } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import type { Profile } from './useProfile';

const enoughFollowed = 10;

function stepsOf({ user, profile_completion }: Profile) {
  if (!profile_completion) return [];
  const { followed = 0, profile_picture, bio, post } = profile_completion;
  const follow = {
    isDone: followed >= enoughFollowed,
    icon: 'people-outline',
    title: 'Follow 10 profiles',
    line: 'Fill your feed with posts that interest you.',
    done: "You're following enough profiles.",
    button: 'See profiles',
    open: () => navigate(socialScreens.suggestions),
  };
  const steps = [
    {
      isDone: isSet(profile_picture),
      icon: 'camera-outline',
      title: 'Add profile photo',
      line: 'Make it easier for people to recognize you.',
      done: 'Your profile photo is set.',
      button: 'Add',
      open: () => navigate(socialScreens.editProfile),
    },
    {
      isDone: isSet(bio),
      icon: 'document-text-outline',
      title: 'Add bio',
      line: 'Tell people about yourself.',
      done: 'Your bio is set.',
      button: 'Add',
      open: () => navigate(socialScreens.editProfile),
    },
    {
      isDone: isSet(post),
      icon: 'chatbubble-outline',
      title: 'Create your first post',
      line: 'Share your thoughts with the world.',
      done: "You've created your first post.",
      button: 'Post',
      open: () => navigate(socialScreens.createPost),
    },
  ];
  const isComplete = follow.isDone && steps.every(({ isDone }) => isDone);
  // A page follows nobody: this step isn't shown to it, but still counts.
  return isComplete ? [] : isSet(user.is_page) ? steps : [follow, ...steps];
}

/** The steps that are left to complete one's own profile. */
export function FinishProfileSection({ profile }: { profile: Profile }) {
  const { line } = usePalette();
  const steps = stepsOf(profile);
  if (!steps.length) return null;
  return (
    <View style={[styles.section, { borderBottomColor: line }]}>
      <SocialText accessibilityRole="header" fontSize="name" fontWeight="700" style={styles.title}>
        Finish your profile
      </SocialText>
      <InnerStrip contentContainerStyle={styles.strip}>
        {steps.map(step => (
          <Step key={step.title} {...step} />
        ))}
      </InnerStrip>
    </View>
  );
}

type StepProps = ReturnType<typeof stepsOf>[number];

function Step({ isDone, icon, title, line, done, button, open }: StepProps) {
  const { box, outline, good } = usePalette();
  return (
    <Touchable
      accessible={false}
      accessibilityRole={undefined}
      isDisabled={isDone}
      onPress={open}
      style={[styles.step, { backgroundColor: box, borderColor: isDone ? good : outline }]}
    >
      <SocialIcon name={isDone ? 'checkmark-circle' : icon} size={8} color={isDone ? 'good' : 'icon'} />
      <SocialText fontWeight="700" textAlign="center" color={isDone ? 'good' : 'text'}>
        {isDone ? `${title}\u00A0✓` : title}
      </SocialText>
      <SocialText
        fontSize="small"
        textAlign="center"
        color={isDone ? 'good' : 'faded'}
        style={[styles.rest, isDone && styles.done]}
      >
        {isDone ? `Completed! ${done}` : line}
      </SocialText>
      {!isDone && (
        <SocialButton h={5} fontSize="body" onPress={open}>
          {button}
        </SocialButton>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 14, borderBottomWidth: StyleSheet.hairlineWidth },
  title: { paddingHorizontal: 16 },
  strip: { gap: 10, paddingHorizontal: 16 },
  step: { width: 160, alignItems: 'center', gap: 8, padding: 12, borderWidth: 1, borderRadius: radius.card },
  rest: { flex: 1 },
  done: { fontStyle: 'italic' },
});
