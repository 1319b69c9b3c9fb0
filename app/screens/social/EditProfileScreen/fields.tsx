import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { thumb, widthRatio } from '@/theme';

import { BaseInput } from '../look/BaseInput';
import { usePalette } from '../look/palette';
import { SocialButton } from '../look/SocialButton';
import { SocialText } from '../look/SocialText';
import { OpeningField } from './OpeningField';
import { interestsOf, type ProfileForm } from './profileForm';

type Props = { form: ProfileForm; change: (changes: Partial<ProfileForm>) => void };

const Buttons = ({ children }: { children: ReactNode }) => <View style={styles.buttons}>{children}</View>;

export function PasswordField({ form: { password }, change }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <OpeningField
      label="Password"
      value={password && '••••••••'}
      invitation="+ Change password"
      isOpen={isOpen}
      onOpen={() => setIsOpen(true)}
    >
      <BaseInput
        isSecure
        autoFocus
        // Otherwise a browser fills in the old one, and "Done" sends it.
        autoComplete="new-password"
        accessibilityLabel="New password"
        placeholder="Enter new password..."
        maxLength={128}
        value={password}
        onChangeText={typed => change({ password: typed })}
      />
      <Buttons>
        <SocialButton
          look="outlined"
          onPress={() => {
            change({ password: '' });
            close();
          }}
        >
          {password ? 'Reset' : 'Cancel'}
        </SocialButton>
        <SocialButton onPress={close}>Save</SocialButton>
      </Buttons>
    </OpeningField>
  );
}

export function InterestsField({ form, change }: Props) {
  const { box, faded } = usePalette();
  const { interests, newInterest } = form;
  const add = () => change({ interests: interestsOf(form), newInterest: undefined });
  return (
    <>
      <OpeningField
        label="Interests"
        value={interests.join(', ')}
        invitation="+ Add interests"
        isOpen={newInterest !== undefined}
        onOpen={() => change({ newInterest: '' })}
      >
        <BaseInput
          autoFocus
          accessibilityLabel="New interest"
          placeholder="Enter interest..."
          maxLength={50}
          value={newInterest}
          onChangeText={typed => change({ newInterest: typed })}
          onSubmitEditing={add}
        />
        <Buttons>
          <SocialButton look="outlined" onPress={() => change({ newInterest: undefined })}>
            Cancel
          </SocialButton>
          <SocialButton isDisabled={!newInterest?.trim()} onPress={add}>
            Add
          </SocialButton>
        </Buttons>
      </OpeningField>
      {interests.length > 0 && (
        <View style={styles.tags}>
          {interests.map((interest, index) => (
            // Two may be called the same.
            <View key={index} style={[styles.tag, { backgroundColor: box }]}>
              <SocialText fontSize={14} style={styles.tagText}>
                {interest}
              </SocialText>
              <VectorIconBtn
                name="close-circle"
                iconType="Ionicons"
                color={faded}
                accessibilityLabel={`Remove ${interest}`}
                style={styles.remove}
                onPress={() => change({ interests: interests.filter((_, other) => other !== index) })}
              />
            </View>
          ))}
        </View>
      )}
    </>
  );
}

export function BioField({ form: { description }, change }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  return (
    <OpeningField
      label="Bio"
      value={description}
      invitation="+ Write bio"
      isOpen={isOpen}
      onOpen={() => setIsOpen(true)}
    >
      <BaseInput
        autoFocus
        multiline
        numberOfLines={4}
        accessibilityLabel="Bio"
        placeholder="Write your bio..."
        maxLength={500}
        value={description}
        onChangeText={typed => change({ description: typed })}
        style={styles.bio}
      />
      <Buttons>
        <SocialButton look="outlined" onPress={close}>
          Cancel
        </SocialButton>
        {description !== '' && <SocialButton onPress={close}>Save</SocialButton>}
      </Buttons>
    </OpeningField>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: widthRatio(3) },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingLeft: 14,
    borderRadius: thumb / 2,
  },
  tagText: { flexShrink: 1 },
  remove: { width: thumb, height: thumb, alignItems: 'center', justifyContent: 'center' },
  bio: { alignItems: 'stretch', minHeight: 110 },
});
