import { useContext, useLayoutEffect, useState, useSyncExternalStore, type ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { CrossDiscIcon, InfoDiscIcon, TickDiscIcon, WarningDiscIcon } from '@/components/icons/statusIcons';
import { ThemedText } from '@/components/text/ThemedText';
import { CloseCross } from '@/components/buttons/CloseCross';
import { findHeaderEnd } from '@/components/layout/headerPlace';
import { dismissToast, toasts, type PopupStatus, type Toast } from '@/platform/toasts';
import { TopLayer } from '@/platform/TopLayer';
import { colors, fonts, gap, heightRatio, radius, shadows, spacing, widthRatio } from '@/theme';

import { ToastBanner } from './ToastBanner';

type Icon = ComponentType<{ width: number; height: number; fill?: string }>;

const looks: Record<PopupStatus, { Icon: Icon; color: string }> = {
  info: { Icon: InfoDiscIcon, color: colors.primary },
  success: { Icon: TickDiscIcon, color: colors.primaryGreen },
  error: { Icon: CrossDiscIcon, color: colors.errorRed },
  danger: { Icon: WarningDiscIcon, color: colors.red2 },
};

/** Draws the toasts and pop-ups that any part of the app shows. */
export function ToastHost() {
  const [current] = useSyncExternalStore(toasts.subscribe, toasts.get);
  // Drawn until it has slid away.
  const [last, setLast] = useState<Toast | undefined>(current);
  if (current && current !== last) setLast(current);
  const toast = current ?? (last && 'type' in last ? last : undefined);
  const inset = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [headerEnd, setHeaderEnd] = useState(0);

  // Toasts stand below the header: its back button may be just what they ask for.
  useLayoutEffect(() => {
    if (toast) findHeaderEnd(setHeaderEnd);
  }, [toast]);
  if (!toast) return null;

  return (
    <TopLayer>
      <View style={[styles.stack, { paddingTop: Math.max(inset, headerEnd) + spacing(2) }]}>
        {'title' in toast ? (
          <Popup key={toast.id} {...toast} />
        ) : toast.type ? (
          <ToastBanner
            key={toast.id}
            text={toast.text}
            type={toast.type}
            isShown={toast === current}
            onClose={() => dismissToast(toast.id)}
            onGone={() => setLast(undefined)}
          />
        ) : (
          <ShortToast key={toast.id} {...toast} />
        )}
      </View>
    </TopLayer>
  );
}

const ShortToast = ({ text }: Extract<Toast, { text: string }>) => (
  <View role="status" accessibilityLiveRegion="polite" style={styles.short}>
    <ThemedText color={colors.white} fontSize="body" textAlign="center">
      {text}
    </ThemedText>
  </View>
);

function Popup({ id, title, description, status }: Extract<Toast, { title: string }>) {
  const { Icon, color } = looks[status] ?? looks.info;
  return (
    <View role="alert" accessibilityLiveRegion="polite" style={styles.popup}>
      <View style={styles.head}>
        <Icon width={6} height={6} fill={color} />
        <ThemedText fontFamily={fonts.ltHeavy} fontSize="lead" style={styles.title}>
          {title}
        </ThemedText>
        <CloseCross onPress={() => dismissToast(id)} />
      </View>
      <ScrollView style={styles.description}>
        {[description].flat().map((text, index) => (
          <ThemedText key={index} color={colors.textGrey}>
            {text}
          </ThemedText>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  stack: {
    alignItems: 'center',
    maxHeight: heightRatio(100),
    paddingBottom: spacing(2),
    pointerEvents: 'box-none',
  },
  short: {
    maxWidth: widthRatio(90),
    paddingVertical: spacing(3),
    paddingHorizontal: spacing(5),
    borderRadius: spacing(6),
    backgroundColor: colors.darkCharcol,
  },
  popup: {
    ...shadows[6],
    width: widthRatio(94),
    flexShrink: 1,
    gap: gap.lines,
    padding: spacing(3),
    borderRadius: radius.card,
    backgroundColor: colors.white,
  },
  // In front of the description, which would take the presses at the lower edge of the cross.
  head: { flexDirection: 'row', alignItems: 'center', gap: gap.words, zIndex: 1 },
  title: { flex: 1 },
  description: { flexGrow: 0 },
});
