import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { ThemedText } from '@/components/text/ThemedText';
import { UserRole } from '@/constants/userRoles';
import { useNativeDriver } from '@/platform/nativeDriver';
import { useAppSelector } from '@/store/hooks';
import { gap, spacing } from '@/theme';

const looks: Record<string, { color: string; backgroundColor: string } | undefined> = {
  overdue: { color: '#721c24', backgroundColor: '#f8d7da' },
  pending: { color: '#004085', backgroundColor: '#cce5ff' },
  unpaid: { color: '#856404', backgroundColor: '#fff3cd' },
};

const notice = {
  icon: '\u2139\uFE0F',
  text: 'Note: Prices have been slightly updated. Thank you for your support!',
  look: { color: '#004085', backgroundColor: '#cce5ff', borderColor: '#b8daff', borderWidth: 1 },
};

/** Tells those who pay about an open invoice, above every screen. */
export function InvoiceBadge() {
  const { user, invoice_status, invoice_message } = useAppSelector(state => state.auth.activeUserData);
  const isSignatory = user?.role === UserRole.Signatory;
  const maySeeInvoices = !isSignatory || user?.signatory?.view_invoice === 1;
  const look = maySeeInvoices && invoice_message ? looks[String(invoice_status).toLowerCase()] : undefined;
  if (!look && !isSignatory) return null;

  return (
    <View style={styles.badges}>
      {look && (
        <Badge icon={'\u26A0\uFE0F'} look={look}>
          {invoice_message}
        </Badge>
      )}
      {isSignatory && (
        <Badge icon={notice.icon} look={notice.look}>
          {notice.text}
        </Badge>
      )}
    </View>
  );
}

type BadgeProps = { icon: string; look: { color: string; backgroundColor: string }; children: ReactNode };

function Badge({ icon, look: { color, ...box }, children }: BadgeProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0.8));
  useEffect(() => {
    Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: 800, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, tension: 100, friction: 8, useNativeDriver }),
    ]).start();
  }, [opacity, scale]);

  return (
    <Animated.View style={[styles.badge, box, { opacity, transform: [{ scale }] }]}>
      <ThemedText fontSize="body">{icon}</ThemedText>
      <ThemedText fontSize="small" color={color} style={styles.text}>
        {children}
      </ThemedText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badges: { gap: gap.words, paddingVertical: spacing(1), paddingHorizontal: spacing(2) },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.words,
    paddingVertical: spacing(1),
    paddingHorizontal: spacing(3),
    borderRadius: spacing(2),
  },
  text: { flex: 1 },
});
