import { useRef, useState, type Ref } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { BaseImageButton } from '@/components/buttons/BaseImageButton';
import { PageModal } from '@/components/dialogs/PageModal';
import { TextBadge } from '@/components/text/TextBadge';
import { useWindowState } from '@/hooks/useWindowState';
import { showAlert } from '@/platform/dialogs';
import { DrawingPad, type DrawingPadHandle } from '@/platform/DrawingPad';
import { toJpegDataUrl } from '@/utils/jpegDataUrls';
import { colors, heightRatio, spacing, widthRatio } from '@/theme';

import { diagramPart } from '../AccidentForm';
import { useAnswers } from '../AccidentForm/answers';
import { fieldWidth } from '../AccidentForm/FormField';

/** A sketch of the accident, drawn with a finger. */
export function IncidentDiagram() {
  const { opening, setFieldValue } = useAnswers();
  const pad = useRef<DrawingPadHandle>(null);
  const [isDrawing, setIsDrawing] = useState(false);
  const [diagram, setDiagram] = useState(toJpegDataUrl(opening[diagramPart], ''));

  async function keep() {
    const drawing = await pad.current?.read(true);
    if (!drawing) return showAlert('Alert', 'Please draw your diagram before continuing.');
    setDiagram(drawing);
    setFieldValue(diagramPart, drawing.slice(drawing.indexOf(',') + 1));
    setIsDrawing(false);
  }

  return (
    <>
      <BaseImageButton
        text="Add Diagram"
        backgroundColor={colors.primary}
        onPress={() => setIsDrawing(true)}
      />
      {diagram !== '' && (
        <Image
          accessibilityLabel="Diagram"
          source={{ uri: diagram }}
          resizeMode="contain"
          style={styles.preview}
        />
      )}
      <PageModal title="Incident Diagram" isVisible={isDrawing} onClose={() => setIsDrawing(false)} hasCross>
        <TextBadge>Please draw your vehicle image</TextBadge>
        <View style={styles.canvas}>
          <Sketch ref={pad} />
        </View>
        <View style={styles.foot}>
          <BaseImageButton text="Save" width={90} onPress={() => void keep()} />
        </View>
      </PageModal>
    </>
  );
}

/** The pad, with whatever was drawn before a tapped notification hid the window. */
function Sketch({ ref }: { ref: Ref<DrawingPadHandle> }) {
  const [drawing, setDrawing] = useWindowState<string | undefined>('drawing', undefined);
  return <DrawingPad ref={ref} label="Incident diagram" drawing={drawing} onDraw={setDrawing} />;
}

const styles = StyleSheet.create({
  preview: {
    width: widthRatio(fieldWidth),
    height: heightRatio(30),
    borderWidth: 1,
    borderColor: colors.borderGrey,
  },
  canvas: { flex: 1 },
  foot: {
    alignItems: 'center',
    paddingVertical: spacing(3),
    borderTopWidth: 1,
    borderTopColor: colors.borderGrey,
  },
});
