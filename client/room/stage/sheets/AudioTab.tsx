/*
 * Shows the volume presets for the original sound and for the room, and a button that leads to the
 * choice of output. Both volumes belong to the caller: a press on a preset hands its percentage
 * up, and the new value comes back through the props. Which sections appear depends on the props
 * too, as the original's volume shows only with a handler for it.
 */
import { EAR_ORIGINAL_VOLUME_PRESETS } from '@tallora/contracts/base-calls/calls/floor-volume';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/Icon';
import { useLook } from '../../../components/look';
import { PressArea } from '../../../components/PressArea';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { leftToRight } from '../../../core/language/direction';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { space, studio } from '../../../core/theme';
import { OptionButton } from './OptionButton';
import { well } from './well';

type AudioTabProps = {
  /** Volumes are in percent. */
  outputVolume: number;
  onSetOutputVolume: (volume: number) => void;
  originalVolume: number;
  /**
   * Without this handler the whole section for the original goes, and the hint about the speaker
   * with it, even when `isSpeakerRoute` is true.
   */
  onSetOriginalVolume?: (volume: number) => void;
  isSpeakerRoute: boolean;
  onOpenAudioRoute: () => void;
};

/**
 * Zero is kept from the room's volume, so no preset here silences the room altogether. The
 * original's presets are used unfiltered.
 */
const outputPresets = EAR_ORIGINAL_VOLUME_PRESETS.filter((percent) => percent > 0);

/** How loud the room is and where it sounds. */
export function AudioTab(props: AudioTabProps) {
  const { outputVolume, onSetOutputVolume, originalVolume, onSetOriginalVolume, isSpeakerRoute } = props;
  const { t } = useMeetTranslations('room');
  const look = useLook();
  return (
    <View style={styles.sections}>
      {onSetOriginalVolume && (
        <View style={styles.section}>
          <VolumePresets
            label={t('originalVolumeLabel')}
            presets={EAR_ORIGINAL_VOLUME_PRESETS}
            value={originalVolume}
            onChoose={onSetOriginalVolume}
          />
          {isSpeakerRoute && (
            <Text type="preview" color={studio.accentText}>
              {t('speakerDuckingHint')}
            </Text>
          )}
        </View>
      )}
      <View style={styles.section}>
        <VolumePresets
          label={t('volumeLabel')}
          presets={outputPresets}
          value={outputVolume}
          onChoose={onSetOutputVolume}
        />
      </View>
      <PressArea aria-label={t('audioRouteTitle')} onPress={props.onOpenAudioRoute} style={[well, styles.route]}>
        <Row gap={space.s3}>
          <Icon name="speaker" />
          <Text type="listName" style={styles.words}>
            {t('audioRouteTitle')}
          </Text>
          <Icon name="chevronForward" size={24} color={look.mut} />
        </Row>
      </PressArea>
    </View>
  );
}

type VolumePresetsProps = {
  label: string;
  presets: readonly number[];
  value: number;
  onChoose: (value: number) => void;
};

/**
 * The heading shows the value as it is, while a button counts as chosen only on an exact match.
 * With a value of 37 and no such preset, the heading reads 37% and no button is marked.
 */
function VolumePresets({ label, presets, value, onChoose }: VolumePresetsProps) {
  return (
    <>
      <Text type="cardTitle">{`${label}: ${leftToRight(`${value}%`)}`}</Text>
      <Row role="radiogroup" aria-label={label} gap={space.s2}>
        {presets.map((preset) => (
          <OptionButton
            key={preset}
            kind="preset"
            label={`${preset}%`}
            chosen={preset === value}
            onPress={() => onChoose(preset)}
          />
        ))}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  sections: { gap: space.s6 },
  section: { gap: space.s2 },
  route: { minHeight: 56, justifyContent: 'center' },
  words: { flex: 1 },
});
