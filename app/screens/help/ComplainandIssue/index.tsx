import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BaseTextArea } from '@/components/inputs/BaseTextArea';
import { CustomDropdownWidget } from '@/components/inputs/CustomDropdownWidget';
import { FormBody } from '@/components/layout/FormBody';
import { HeaderWithTitleLayout } from '@/components/layout/HeaderWithTitleLayout';
import { PhotoStrip } from '@/components/media/PhotoStrip';
import { ThemedText } from '@/components/text/ThemedText';
import { useOwnRoute } from '@/hooks/useOwnRoute';
import { photoParts, usePhotos, type HeldPhoto } from '@/components/media/usePhotos';
import { sayWhyAfter, textAbout, useSave } from '@/hooks/useSave';
import { useUnsent } from '@/hooks/useUnsent';
import { deviceDetails } from '@/platform/device';
import { getLatLong } from '@/platform/location';
import { openPopup, toasting } from '@/platform/toasts';
import type { Id } from '@/records/common';
import { generalService } from '@/services/generalService';
import { useAppSelector } from '@/store/hooks';
import { colors, spacing, widthRatio } from '@/theme';
import { quietly } from '@/utils/quietly';

type Draft = { typeId: Id; details: string; photos: HeldPhoto[] };
type Position = Awaited<ReturnType<typeof getLatLong>>;

const EmptyCircle = () => <View style={styles.circle} />;

/** Sends a complaint, with the place where it was written. */
export function ComplainandIssue() {
  const types = useAppSelector(state => state.general.complaintTypes);
  const { unsent, keepUnsent } = useUnsent<Draft>('complaint');
  const [typeId, setTypeId] = useState(unsent?.typeId);
  const [details, setDetails] = useState(unsent?.details ?? '');
  const [position, setPosition] = useState<Position>();
  const photos = usePhotos(3, unsent?.photos);
  const { isSaving, save } = useSave();
  const ownRoute = useOwnRoute();

  useEffect(() => {
    void quietly(generalService.getComplaintTypes(), 'The types of complaint could not be loaded.');
    getLatLong().then(setPosition, () => undefined);
  }, []);

  function submit() {
    if (typeId === undefined)
      return openPopup({ title: 'Error', description: 'Please select the complaint type' });
    void save({
      send: () =>
        generalService.submitComplaint([
          ...photoParts(photos.photos, 'image', 'complaintImage'),
          ['complaint_type_id', String(typeId)],
          ['details', details],
          ['model', deviceDetails.model],
          ['operatingSystem', deviceDetails.systemName],
          ['osVersion', deviceDetails.systemVersion],
          ['lat', String(position?.lat ?? '')],
          ['lng', String(position?.lng ?? '')],
        ]),
      onSaved(message, { isHere, isInFront }) {
        toasting.showToast(textAbout('Your complaint', message, isInFront));
        if (isHere) ownRoute.close();
      },
      onRefused: sayWhyAfter('Your complaint was not sent.'),
      keep: () => keepUnsent({ typeId, details, photos: photos.photos }),
    });
  }

  return (
    <HeaderWithTitleLayout title="Tech Support">
      <FormBody
        button={{
          text: 'Submit',
          isDisabled: !details.trim(),
          isLoading: isSaving || photos.isBusy,
          onPress: submit,
        }}
      >
        <View style={styles.card}>
          <CustomDropdownWidget
            label="Complaint Type"
            placeHolder="Select type"
            options={types}
            flatItem={({ title }) => title}
            selectedOption={types.find(({ id }) => id === typeId)?.title}
            onSelect={({ id }) => setTypeId(id)}
            dropdownIcon={<EmptyCircle />}
            h={6}
          />
          <View>
            <ThemedText>Complain</ThemedText>
            <BaseTextArea
              accessibilityLabel="Complain"
              placeholder="Type Your Complaint"
              value={details}
              onChange={setDetails}
            />
          </View>
          <View>
            <ThemedText>Images</ThemedText>
            <PhotoStrip {...photos} />
          </View>
        </View>
      </FormBody>
    </HeaderWithTitleLayout>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing(4), width: widthRatio(90) },
  circle: {
    width: 16,
    height: 16,
    marginRight: 8,
    borderWidth: 1.5,
    borderColor: colors.primary,
    borderRadius: 8,
  },
});
