import { ThemedText } from '@/components/text/ThemedText';
import { CardModal } from '@/components/dialogs/CardModal';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideAppAlert } from '@/store/slices/generalSlice';
import { fonts } from '@/theme';

/** The alert that any part of the app raises through `setAlertData`. */
export function AppAlert() {
  const dispatch = useAppDispatch();
  const { isAlert, title, description } = useAppSelector(state => state.general.alertData);
  if (!isAlert) return null;

  const close = () => dispatch(hideAppAlert());
  return (
    <CardModal
      isVisible
      onClose={close}
      title={
        <ThemedText accessibilityRole="header" fontFamily={fonts.ltbold} fontSize={25} textAlign="center">
          {title}
        </ThemedText>
      }
      buttons={[{ children: 'OK', onPress: close }]}
    >
      <ThemedText fontSize="lead" textAlign="center">
        {description}
      </ThemedText>
    </CardModal>
  );
}
