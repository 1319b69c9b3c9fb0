import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { textAbout, useSave } from '@/hooks/useSave';
import { navigate, socialScreens } from '@/navigation';
import { showAlert } from '@/platform/dialogs';
import { toasting } from '@/platform/toasts';
import { sameId } from '@/records/common';
import { isSet, type SocialJob } from '@/records/social';
import { socialService } from '@/services/socialService';
import { gap, heightRatio, thumb, widthRatio } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';
import { actingId, useActing } from '../people/useActing';
import { JobDialog } from './JobDialog';

const submitted = 'Application Submitted!';

type Props = {
  job: SocialJob;
  isReloading: boolean;
  reload: () => void;
  /** Marks the job as applied for, even if the next load fails. */
  noteApplied: () => void;
};

/** The part in which somebody applies for a job. Not for whoever has posted it, nor for pages, nor for a closed job. */
export function ApplyBlock({ job, isReloading, reload, noteApplied }: Props) {
  const { good } = usePalette();
  const [dialog, setDialog] = useState<'applied' | 'phone'>();
  const { isSaving: isApplying, save } = useSave();
  const me = useActing();
  const close = () => setDialog(undefined);

  function apply() {
    if (!isSet(job.has_phone)) return setDialog('phone');
    void save({
      send: () => socialService.applyJob({ user_id: actingId(), jobb_id: job.id }),
      onSaved(_, { isHere }) {
        if (!isHere) return toasting.showToast(textAbout(job.title, submitted, false), 'success');
        noteApplied();
        setDialog('applied');
      },
      onRefused(_, { isInFront }) {
        showAlert('Error', textAbout(job.title, 'Failed to apply to job. Please try again.', isInFront));
        // Only the answer may have been lost.
        reload();
      },
    });
  }

  function closeApplied() {
    close();
    reload();
  }

  function addPhone() {
    close();
    navigate(socialScreens.editProfile);
  }

  if (sameId(job.user_id, me.id) || isSet(me.is_page) || job.status !== 1) return null;
  return (
    <View style={styles.block}>
      {isSet(job.already_applied) ? (
        <View style={[styles.applied, { borderColor: good }]}>
          <SocialIcon name="checkmark-circle" size={5} color="good" />
          <SocialText color="good" fontWeight="700">
            Already Applied
          </SocialText>
        </View>
      ) : (
        <SocialButton icon="paper-plane" isLoading={isApplying} isDisabled={isReloading} onPress={apply}>
          Apply Now
        </SocialButton>
      )}
      <JobDialog
        isVisible={dialog === 'applied'}
        close={closeApplied}
        icon="checkmark-circle"
        color="good"
        title={submitted}
        text="Your job application has been successfully submitted. The employer will review your application and get back to you soon."
      >
        <SocialButton onPress={closeApplied}>Got it!</SocialButton>
      </JobDialog>
      <JobDialog
        isVisible={dialog === 'phone'}
        close={close}
        icon="call"
        color="warning"
        title="Phone Number Required"
        text="You need to add your phone number to your profile before applying to jobs. This helps employers contact you directly."
      >
        <SocialButton onPress={addPhone}>Add Phone</SocialButton>
        <SocialButton look="outlined" onPress={close}>
          Cancel
        </SocialButton>
      </JobDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: widthRatio(4), paddingBottom: heightRatio(5) },
  applied: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: gap.words,
    minHeight: thumb,
    borderWidth: 1,
    borderRadius: widthRatio(2.5),
  },
});
