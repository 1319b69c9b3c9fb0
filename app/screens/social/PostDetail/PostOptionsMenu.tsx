import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { ModalFrame } from '@/components/dialogs/ModalFrame';
import { gap, radius, shadows, thumb } from '@/theme';

import { usePalette } from '../look/palette';
import { SocialIcon } from '../look/SocialIcon';
import { SocialText } from '../look/SocialText';

type Option = { name: string; icon: string; isDanger?: boolean; onPress: () => void };

type Props = { isVisible: boolean; close: () => void; options: Option[] };

/** The menu of a post, near the dots that open it. */
export function PostOptionsMenu({ isVisible, close, options }: Props) {
  const { card, line } = usePalette();
  return (
    <ModalFrame
      isVisible={isVisible}
      setIsVisible={close}
      place="flex-start"
      veil="rgba(0, 0, 0, 0.5)"
      closesOutside
      label="Options"
    >
      <View style={[styles.menu, { backgroundColor: card }]}>
        {options.map(({ name, icon, isDanger, onPress }) => (
          <Touchable
            key={name}
            // A second press, while the menu fades out, would ask twice.
            isDisabled={!isVisible}
            onPress={() => {
              close();
              onPress();
            }}
            style={[styles.option, isDanger && { borderTopWidth: 1, borderTopColor: line }]}
          >
            <SocialIcon name={icon} color={isDanger ? 'danger' : 'icon'} />
            <SocialText color={isDanger ? 'danger' : 'text'}>{name}</SocialText>
          </Touchable>
        ))}
      </View>
    </ModalFrame>
  );
}

const styles = StyleSheet.create({
  menu: {
    ...shadows[6],
    alignSelf: 'flex-end',
    width: 200,
    marginTop: 60,
    marginRight: 16,
    borderRadius: radius.card,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: gap.parts,
    minHeight: thumb + 4,
    paddingHorizontal: 16,
  },
});
