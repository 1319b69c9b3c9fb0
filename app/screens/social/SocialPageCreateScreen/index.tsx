import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useHeldBack } from '@/hooks/useHeldBack';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { textAbout, useSave } from '@/hooks/useSave';
import { useSendOnce, type LostTry } from '@/hooks/useSendOnce';
import { useKeptAtEnd, useUnsent } from '@/hooks/useUnsent';
import { goBack } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { PressCover } from '@/platform/PressCover';
import type { Id } from '@/records/common';
import { socialRefusal, socialService } from '@/services/socialService';
import { useAppSelector } from '@/store/hooks';
import { gap, heightRatio, spacing, widthRatio } from '@/theme';
import type { UploadFile } from '@/utils/formParts';

import { BaseInput } from '../look/BaseInput';
import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { PersonRow } from '../people/PersonRow';
import { UsernameField } from '../people/UsernameField';
import { cleanUsername, mostLetters, tooShort, useFreeUsername } from '../people/useFreeUsername';
import { PictureField } from './PictureField';

const usernameRules = {
  clean: cleanUsername,
  faultOf: (username: string) =>
    /^[^a-z]/.test(username) ? 'Username must start with a lowercase letter' : tooShort(username),
};

type Draft = { picture?: UploadFile; name: string; username: string; lost?: LostTry };

/** In one answer: nobody runs this many pages. */
const allPages = { page: 1, limit: 100 };

async function hasPage(user_id: Id, name: string): Promise<boolean> {
  const { pages } = await socialService.getUserPages({ user_id, ...allPages });
  return Boolean(pages?.some(({ username }) => username?.toLowerCase() === name.toLowerCase()));
}

/** Makes a page in four steps: picture, name, user name, and a summary. */
export function SocialPageCreateScreen() {
  const palette = usePalette();
  const ownId = useAppSelector(state => state.social.loggedInAuth?.user?.id) ?? '';
  const [step, setStep] = useState(1);
  const { unsent, keepUnsent } = useUnsent<Draft>('page');
  const [picture, setPicture] = useState(unsent?.picture);
  const [name, setName] = useState(unsent?.name ?? '');
  const { sendOnce, lostTry } = useSendOnce(unsent?.lost);
  const typed = useFreeUsername(usernameRules, unsent?.username);
  // If the user name is taken, that may be the page which was sent but not answered.
  const isSent = lostTry()?.look === typed.text;
  const username = isSent ? { ...typed, isFree: true, message: undefined } : typed;
  const { isSaving: isCreating, save } = useSave();
  const own = useOwnRoute();
  const isCreated = useRef(false);
  const keep = () => keepUnsent({ picture, name, username: username.text, lost: lostTry() });
  useKeptAtEnd(() => !isCreating && !isCreated.current && keep());
  // Every way back, even the phone's own, leads to the step before.
  useHeldBack(
    () => step > 1 && !isCreated.current,
    () => setStep(step - 1),
  );

  function create(profile_pic: UploadFile) {
    void save({
      send: () =>
        sendOnce({
          look: username.text,
          send: () =>
            socialService.createPage({
              user_id: ownId,
              full_name: name.trim(),
              username: username.text,
              profile_pic,
            }),
          find: () => hasPage(ownId, username.text),
        }),
      onSaved(_, { isHere, isInFront }) {
        isCreated.current = true;
        showAlert('Success', textAbout(name.trim(), 'Page created successfully!', isInFront), [
          { text: 'OK', onPress: () => isHere && own.close() },
        ]);
      },
      onRefused(refusal, { isInFront }) {
        const reason = socialRefusal(refusal) || 'Failed to create page';
        showAlert('Error', textAbout(name.trim(), reason, isInFront));
      },
      keep,
    });
  }

  const steps = [
    {
      title: 'Add Profile Picture',
      line: 'Choose a profile picture for your page',
      isDone: picture !== undefined,
      content: <PictureField picture={picture} setPicture={setPicture} />,
    },
    {
      title: 'Page Name',
      line: 'What should your page be called?',
      isDone: name.trim() !== '',
      content: (
        <BaseInput
          value={name}
          onChangeText={setName}
          placeholder="Enter page name"
          maxLength={50}
          autoFocus
        />
      ),
    },
    {
      title: 'Username',
      line: 'Choose a unique username for your page',
      isDone: username.isFree,
      content: (
        <UsernameField
          {...username}
          placeholder="Enter username"
          maxLength={mostLetters}
          autoFocus
          free={{ icon: 'checkmark-circle', text: 'Username is available' }}
        />
      ),
    },
    {
      title: 'Review & Create',
      line: 'Review your page details before creating',
      isDone: true,
      content: <PersonRow isPlain picture={picture} size={60} name={name} line={`@${username.text}`} />,
    },
  ];
  const { title, line, isDone, content } = steps[step - 1];
  const isLast = step === steps.length;

  return (
    <SocialPage title="Create Page">
      <View style={styles.progress}>
        <View style={styles.bars}>
          {steps.map((_, i) => (
            <View
              key={i}
              style={[styles.bar, { backgroundColor: i < step ? palette.accent : palette.line }]}
            />
          ))}
        </View>
        <SocialText color="faded" fontSize="small" textAlign="center">
          {`Step ${step} of ${steps.length}`}
        </SocialText>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SocialText accessibilityRole="header" fontSize="title" fontWeight="700" textAlign="center">
          {`Step ${step}: ${title}`}
        </SocialText>
        <SocialText color="faded" textAlign="center">
          {line}
        </SocialText>
        <View key={step} style={styles.step}>
          {content}
        </View>
        <View style={styles.buttons}>
          {step > 1 && (
            <SocialButton look="outlined" isDisabled={isCreating} onPress={goBack} style={styles.button}>
              Back
            </SocialButton>
          )}
          <SocialButton
            isDisabled={!isDone}
            isLoading={isCreating}
            progress="Creating..."
            onPress={() => (isLast && picture ? create(picture) : setStep(step + 1))}
            style={styles.button}
          >
            {isLast ? 'Create Page' : 'Next'}
          </SocialButton>
        </View>
      </ScrollView>
      {/* The last step has its button where the others have "Next". */}
      <PressCover key={step} />
    </SocialPage>
  );
}

const styles = StyleSheet.create({
  progress: { gap: gap.words, padding: widthRatio(4) },
  bars: { flexDirection: 'row', gap: gap.words },
  bar: { flex: 1, height: 4, borderRadius: 2 },
  content: { gap: gap.parts, paddingHorizontal: widthRatio(5), paddingBottom: heightRatio(4) },
  step: { paddingTop: spacing(3) },
  buttons: { flexDirection: 'row', gap: gap.parts, marginTop: spacing(3) },
  button: { flex: 1 },
});
