import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ScrollingPage } from '@/components/layout/ScrollingPage';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { textAbout, useSave } from '@/hooks/useSave';
import { useSendOnce, type LostTry } from '@/hooks/useSendOnce';
import { useKeptAtEnd, useUnsent } from '@/hooks/useUnsent';
import { showAlert } from '@/platform/dialogs';
import { isMadeSince, plainText } from '@/services/api';
import { socialService } from '@/services/socialService';
import { gap, radius, spacing, thumb, widthRatio } from '@/theme';

import { BaseInput } from '../look/BaseInput';
import { usePalette } from '../look/palette';
import { SocialPage } from '../look/SocialPage';
import { SocialText } from '../look/SocialText';
import { actingId } from '../people/useActing';

const tips = [
  '• Be specific about the role and requirements',
  '• Include salary range if possible',
  '• Describe your company culture',
];

type Job = { title: string; description: string };

/** Whether an advert like this was posted since then. The list only tells the day. */
async function isPosted({ title, description }: Job, sentAt: number): Promise<boolean> {
  const user_id = actingId();
  const { jobs = [] } = await socialService.getJobListing({ user_id, type: 1 });
  const alike = jobs.filter(
    job => plainText(job.title) === title && plainText(job.description) === plainText(description),
  );
  const details = await Promise.all(
    alike.map(({ id }) => socialService.getJobDetail({ logged_in_user: user_id, jobb_id: id })),
  );
  return details.some(job => isMadeSince(job?.created_at, sentAt));
}

/** Posts an advert for a job. */
export function CreateJobScreen() {
  const { accent, box } = usePalette();
  const { unsent, keepUnsent } = useUnsent<Job & { lost?: LostTry }>('job');
  const [title, setTitle] = useState(unsent?.title ?? '');
  const [description, setDescription] = useState(unsent?.description ?? '');
  const { isSaving: isPosting, isUnsent, save } = useSave();
  const own = useOwnRoute();
  const job = { title: title.trim(), description: description.trim() };
  const { sendOnce, lostTry } = useSendOnce(unsent?.lost);
  const keep = () => keepUnsent({ ...job, lost: lostTry() });
  useKeptAtEnd(() => isUnsent() && keep());
  const isReady = job.title !== '' && job.description !== '';

  const post = () =>
    save({
      // Sent once only: nobody can take back an advert.
      send: () =>
        sendOnce({
          look: JSON.stringify(job),
          send: () => socialService.postJob({ user_id: actingId(), ...job }),
          find: sentAt => isPosted(job, sentAt),
        }),
      onSaved: (_, { isHere, isInFront }) => {
        showAlert('Success', textAbout(job.title, 'Job posted successfully!', isInFront), [
          { text: 'OK', onPress: () => isHere && own.close() },
        ]);
      },
      onRefused: () => showAlert('Error', 'Failed to create job. Please try again.'),
      keep,
    });

  return (
    <SocialPage
      title="Create Job"
      hasCancel={!isPosting}
      right={
        isPosting ? (
          <ActivityIndicator color={accent} accessibilityLabel="Posting" />
        ) : (
          <Touchable isDisabled={!isReady} onPress={() => void post()} style={styles.post}>
            <SocialText
              fontSize="lead"
              color={isReady ? 'accent' : 'faded'}
              fontWeight={isReady ? '700' : '400'}
            >
              Post
            </SocialText>
          </Touchable>
        )
      }
    >
      <ScrollingPage contentContainerStyle={styles.form}>
        <SocialText fontWeight="700">Job Title *</SocialText>
        <BaseInput
          accessibilityLabel="Job Title"
          editable={!isPosting}
          value={title}
          onChangeText={setTitle}
          placeholder="Enter job title (e.g., Software Developer)"
          maxLength={100}
        />
        <Counter text={title} most={100} />
        <SocialText fontWeight="700">Job Description *</SocialText>
        <BaseInput
          accessibilityLabel="Job Description"
          editable={!isPosting}
          value={description}
          onChangeText={setDescription}
          placeholder="Describe the job requirements, responsibilities, and what you're looking for..."
          maxLength={1000}
          multiline
          lines={8}
        />
        <Counter text={description} most={1000} />
        <View style={[styles.tips, { backgroundColor: box }]}>
          <SocialText fontWeight="700">💡 Tips for a great job posting:</SocialText>
          {tips.map(tip => (
            <SocialText key={tip} color="faded" fontSize="body">
              {tip}
            </SocialText>
          ))}
        </View>
      </ScrollingPage>
    </SocialPage>
  );
}

const Counter = ({ text, most }: { text: string; most: number }) => (
  <SocialText color="faded" fontSize="label" textAlign="right">
    {`${text.length}/${most}`}
  </SocialText>
);

const styles = StyleSheet.create({
  post: { minWidth: thumb, minHeight: thumb, alignItems: 'flex-end', justifyContent: 'center' },
  form: { gap: gap.words, padding: widthRatio(4) },
  tips: { gap: gap.lines, marginTop: spacing(2), padding: 14, borderRadius: radius.card },
});
