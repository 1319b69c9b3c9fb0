import { StyleSheet, View } from 'react-native';

import { VectorIconBtn } from '@/components/buttons/VectorIconBtn';
import { PressCover } from '@/platform/PressCover';
import { gap, globalStyles, thumb } from '@/theme';

import { BaseInput } from '../look/BaseInput';
import { usePalette } from '../look/palette';
import { SocialText } from '../look/SocialText';
import { OpeningField } from './OpeningField';
import { interestsOf, type ProfileForm } from './profileForm';

type Props = { form: ProfileForm; change: (changes: Partial<ProfileForm>) => void };

export const PasswordField = ({ form: { password }, change }: Props) => (
  <OpeningField
    label="Password"
    value={password && '••••••••'}
    invitation="+ Change password"
    field={
      <BaseInput
        isSecure
        autoFocus
        // Otherwise a browser fills in the old password, and "Done" sends that.
        autoComplete="new-password"
        accessibilityLabel="New password"
        placeholder="Enter new password..."
        maxLength={128}
        value={password}
        onChangeText={typed => change({ password: typed })}
      />
    }
    cancel={{ label: password ? 'Reset' : 'Cancel', onPress: () => change({ password: '' }) }}
    save={{ label: 'Save' }}
  />
);

/** Disabled until the present list is loaded: a new interest is added to that. */
export function InterestsField({ form, change, isResting }: Props & { isResting: boolean }) {
  const { interests, newInterest } = form;
  const add = () => change({ interests: interestsOf(form), newInterest: '' });
  return (
    <>
      <OpeningField
        isDisabled={isResting}
        label="Interests"
        value={interests.join(', ')}
        invitation="+ Add interests"
        field={
          <BaseInput
            autoFocus
            accessibilityLabel="New interest"
            placeholder="Enter interest..."
            maxLength={50}
            value={newInterest}
            onChangeText={typed => change({ newInterest: typed })}
            onSubmitEditing={add}
          />
        }
        cancel={{ label: 'Cancel', onPress: () => change({ newInterest: '' }) }}
        save={{ label: 'Add', isDisabled: !newInterest.trim(), onPress: add }}
      />
      {interests.length > 0 && !isResting && (
        <View style={styles.tags}>
          {interests.map((interest, index) => (
            <Tag
              // The index, since two interests may have the same name.
              key={index}
              text={interest}
              onRemove={() => change({ interests: interests.filter((_, other) => other !== index) })}
            />
          ))}
          {/* Once an interest is removed, the next one's cross moves under the thumb. */}
          <PressCover key={interests.length} />
        </View>
      )}
    </>
  );
}

function Tag({ text, onRemove }: { text: string; onRemove: () => void }) {
  const { box, faded } = usePalette();
  return (
    <View style={[styles.tag, { backgroundColor: box }]}>
      <SocialText fontSize="body" style={styles.tagText}>
        {text}
      </SocialText>
      <VectorIconBtn
        name="close-circle"
        iconType="Ionicons"
        color={faded}
        accessibilityLabel={`Remove ${text}`}
        style={globalStyles.iconButton}
        onPress={onRemove}
      />
    </View>
  );
}

export const BioField = ({ form: { description }, change }: Props) => (
  <OpeningField
    label="Bio"
    value={description}
    invitation="+ Write bio"
    field={
      <BaseInput
        autoFocus
        multiline
        lines={4}
        accessibilityLabel="Bio"
        placeholder="Write your bio..."
        maxLength={500}
        value={description}
        onChangeText={typed => change({ description: typed })}
      />
    }
    cancel={{ label: 'Cancel' }}
    save={description !== '' && { label: 'Save' }}
  />
);

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: gap.words },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    paddingLeft: 14,
    borderRadius: thumb / 2,
  },
  tagText: { flexShrink: 1 },
});
