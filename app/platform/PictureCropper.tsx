import { useContext, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { colors, fonts, textRatio } from '@/theme';
import { coverFrame, coveringScale, frameOver, type Placement, type Size } from '@/utils/cropping';

import { showAlert } from './dialogs';
import { editPicture, type EditedPicture } from './imageEditing';
import { ModalWindow } from './ModalWindow';

type PictureCropperProps = {
  /** The picture to crop. The window is open while there is one. */
  uri?: string;
  /** The part that is used. The frame stays as it is; the user moves, zooms and turns the picture under it. */
  frame: Size;
  /** Gives a PNG, whose see-through parts stay, as in logos. Otherwise the result is a JPEG. */
  asPng?: boolean;
  onCropped: (uri: string) => void;
  onCancel: () => void;
};

/** Lets the user choose the part of a photo that is used. */
export const PictureCropper = ({ uri, ...rest }: PictureCropperProps) => (
  <ModalWindow isVisible={uri !== undefined} animation="fade" onClose={rest.onCancel} label="Crop photo">
    {uri !== undefined && <Cropper key={uri} uri={uri} {...rest} />}
  </ModalWindow>
);

/** Sharp enough for a card's small print, small enough to be moved smoothly. */
const workingSize = { width: 2400, height: 2400 };
const untouched: Placement = { x: 0, y: 0, scale: 1, angle: 0 };

function Cropper({ uri, frame, asPng, onCropped, onCancel }: PictureCropperProps & { uri: string }) {
  const [picture, setPicture] = useState<EditedPicture>();
  const [isCropping, setIsCropping] = useState(false);
  const placement = useSharedValue(untouched);
  const bars = useContext(SafeAreaInsetsContext);

  // After "Cancel" a picture that is still being cut is dropped.
  const isOpen = useRef(false);
  function giveUp() {
    if (!isOpen.current) return;
    onCancel();
    showAlert('Error', 'Failed to pick image');
  }

  useEffect(() => {
    isOpen.current = true;
    editPicture(uri, { fitWithin: workingSize, asPng }).then(setPicture, giveUp);
    return () => {
      isOpen.current = false;
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once for each picture
  }, [uri]);

  const scale = picture ? coveringScale(picture, frame) : 1;
  const shown: Size = { width: (picture?.width ?? 0) * scale, height: (picture?.height ?? 0) * scale };

  const settle = () => {
    'worklet';
    placement.value = withTiming(coverFrame(placement.value, shown, frame));
  };
  const move = Gesture.Pan()
    .onChange(({ changeX, changeY }) => {
      const { x, y, ...rest } = placement.value;
      placement.value = { x: x + changeX, y: y + changeY, ...rest };
    })
    .onEnd(settle);
  const zoom = Gesture.Pinch()
    .onChange(({ scaleChange }) => {
      placement.value = { ...placement.value, scale: placement.value.scale * scaleChange };
    })
    .onEnd(settle);
  const turn = Gesture.Rotation()
    .onChange(({ rotationChange }) => {
      placement.value = { ...placement.value, angle: placement.value.angle + rotationChange };
    })
    .onEnd(settle);

  const place = useAnimatedStyle(() => {
    const { x, y, scale: zoomed, angle } = placement.value;
    return {
      transform: [{ translateX: x }, { translateY: y }, { rotate: `${angle}rad` }, { scale: zoomed }],
    };
  });

  async function crop({ uri: whole }: EditedPicture) {
    setIsCropping(true);
    // The photo may still be gliding back under the frame.
    const final = coverFrame(placement.value, shown, frame);
    try {
      const turnDegrees = (final.angle * 180) / Math.PI;
      const edit = { turn: turnDegrees, frame: frameOver(final, shown, frame), asPng };
      const cropped = await editPicture(whole, edit);
      if (isOpen.current) onCropped(cropped.uri);
    } catch {
      giveUp();
    }
  }

  return (
    <GestureHandlerRootView style={styles.window}>
      <GestureDetector gesture={Gesture.Simultaneous(move, zoom, turn)}>
        <View style={styles.table} collapsable={false}>
          {picture && <Animated.Image source={{ uri: picture.uri }} style={[shown, place]} />}
          <View style={styles.veils}>
            <View style={styles.veil} />
            <View style={[styles.frame, frame]} />
            <View style={styles.veil} />
          </View>
        </View>
      </GestureDetector>
      <View style={[styles.buttons, { paddingBottom: Math.max(24, bars?.bottom ?? 0) }]}>
        <Pressable role="button" style={styles.button} onPress={onCancel}>
          <Text style={styles.text}>Cancel</Text>
        </Pressable>
        {picture && !isCropping ? (
          <Pressable role="button" style={styles.button} onPress={() => crop(picture)}>
            <Text style={styles.text}>Choose</Text>
          </Pressable>
        ) : (
          <ActivityIndicator color={colors.white} style={styles.button} />
        )}
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colors.black },
  table: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  veils: { ...StyleSheet.absoluteFill, alignItems: 'center', pointerEvents: 'none' },
  veil: { flex: 1, alignSelf: 'stretch', backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  frame: { borderWidth: 1, borderColor: colors.white },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12 },
  button: { minWidth: 88, height: 56, alignItems: 'center', justifyContent: 'center' },
  text: { color: colors.white, fontFamily: fonts.ltHeavy, fontSize: textRatio('lead') },
});
