import { useEffect, useRef, useSyncExternalStore, type CSSProperties, type KeyboardEvent } from 'react';

import { ThemedText } from '@/components/text/ThemedText';
import { alertQueue, type AlertButton, type OpenAlert } from '@/platform/dialogs.web';
import { colors } from '@/theme';

import { MessageCard, quietButton } from './MessageCard';

/** Shows the alerts of the app one after the other. */
export function AlertHost() {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.first);
  return alert ? <AlertDialog key={alert.id} {...alert} /> : null;
}

const buttonLooks: Record<NonNullable<AlertButton['style']>, { bg: string; color?: string }> = {
  default: { bg: colors.primary },
  cancel: quietButton,
  destructive: { bg: colors.red3 },
};

/** The browser's own dialog lies above everything, even open modals, and keeps the focus. */
function AlertDialog({ id, title, message, buttons, cancelable }: OpenAlert) {
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => dialog.current?.showModal(), []);

  const close = () => alertQueue.close(id);
  const buttonOf = ({ text, style = 'default', onPress }: AlertButton) => ({
    children: text,
    ...buttonLooks[style],
    onPress: () => {
      close();
      onPress?.();
    },
  });
  // Keeps "Escape" from a modal below, which would close as well.
  const onEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    if (event.type === 'keydown') event.preventDefault();
    else if (cancelable) close();
  };

  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      aria-label={title}
      style={veil}
      onKeyDown={onEscape}
      onKeyUp={onEscape}
      onClick={event => cancelable && event.target === event.currentTarget && close()}
    >
      <MessageCard title={title} buttons={buttons.map(buttonOf)}>
        <ThemedText color={colors.textGrey} fontSize="lead" textAlign="center">
          {message}
        </ThemedText>
      </MessageCard>
    </dialog>
  );
}

const veil: CSSProperties = {
  boxSizing: 'border-box',
  width: '100vw',
  maxWidth: '100vw',
  height: '100vh',
  maxHeight: '100vh',
  padding: 0,
  border: 'none',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  backgroundColor: colors.blackOpacity,
};
