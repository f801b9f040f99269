import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Button } from '../../../components/Button';
import { FadeIn } from '../../../components/FadeIn';
import { IconButton } from '../../../components/IconButton';
import { fillsRow, Row } from '../../../components/Row';
import { SwitchRow } from '../../../components/SwitchRow';
import { Text } from '../../../components/Text';
import { getLanguageAutonym, useMeetTranslations } from '../../../core/language/ui-language';
import { hit, radius, space, studio } from '../../../core/theme';

type BannerProps = { fill?: string; line?: string; children: ReactNode };

const Banner = ({ fill = studio.panel, line = studio.border, children }: BannerProps) => (
  <FadeIn from="above" style={[styles.banner, { backgroundColor: fill, borderColor: line }]}>
    {children}
  </FadeIn>
);

type WaitingBannerProps = {
  count: number;
  /** Lets in the only one who waits. */
  onAdmit?: () => void;
  onOpenWaitingRoom: () => void;
};

/** Tells a host that somebody stands before the door. */
export function WaitingBanner({ count, onAdmit, onOpenWaitingRoom }: WaitingBannerProps) {
  const { t } = useMeetTranslations('room');
  const { fontScale } = useWindowDimensions();
  const notice = (
    <Text
      isNews
      type="listName"
      style={[styles.words, !onAdmit && { ...fillsRow, flexBasis: LONGEST_WORD * fontScale }]}
    >
      {t('admitNotice', { count })}
    </Text>
  );
  return (
    <Banner>
      {onAdmit && notice}
      <Row wrap={!onAdmit} gap={space.s2} justify="flex-end">
        {onAdmit ? (
          <Button size="small" kind="filled" label={t('admitButton')} onPress={onAdmit} style={styles.half} />
        ) : (
          notice
        )}
        <Button size="small" label={t('waitingRoomTitle')} onPress={onOpenWaitingRoom} style={onAdmit && styles.half} />
      </Row>
    </Banner>
  );
}

/** In points. With large letters on a small phone the button moves below, before the words would be broken. */
const LONGEST_WORD = 108;

type LanguageBannerProps = {
  speakerLang: string;
  onTranslate: () => void;
  onDismiss: () => void;
};

/** Offers an interpreter when somebody speaks another language than the app's. */
export function LanguageBanner({ speakerLang, onTranslate, onDismiss }: LanguageBannerProps) {
  const { t, locale } = useMeetTranslations();
  const languages = { speakerLang: getLanguageAutonym(speakerLang), myLang: getLanguageAutonym(locale) };
  return (
    <Banner fill={studio.brandFill} line={studio.brandFill}>
      <Row gap={space.s2} align="flex-start">
        <Text isNews type="listName" color={studio.brandInk} style={[styles.words, styles.fill]}>
          {t('room.nudgeBanner', languages)}
        </Text>
        <IconButton
          icon="close"
          label={t('common.close')}
          size={hit.bar}
          iconSize={24}
          fill="transparent"
          onPress={onDismiss}
          style={styles.close}
        />
      </Row>
      <Button size="small" kind="onFilled" label={t('room.nudgeAction')} onPress={onTranslate} />
    </Banner>
  );
}

type InvitationBannerProps = {
  withCamera: boolean;
  onChangeCamera: (withCamera: boolean) => void;
  onDecline: () => void;
  onAccept: () => void;
};

export function InvitationBanner({ withCamera, onChangeCamera, onDecline, onAccept }: InvitationBannerProps) {
  const { t, isRtl } = useMeetTranslations('room');
  return (
    <Banner>
      <Text isNews type="headerName" style={[styles.words, styles.invitation]}>
        {t('invitedTitle')}
      </Text>
      <SwitchRow
        icon={withCamera ? 'camera' : 'cameraOff'}
        label={t(withCamera ? 'stageCameraOn' : 'stageAudioOnly')}
        name={t('stageCameraOn')}
        value={withCamera}
        onChange={onChangeCamera}
        style={[styles.camera, isRtl ? styles.switchAtLeft : styles.switchAtRight, withCamera && styles.cameraOn]}
      />
      <Row gap={space.s2} style={styles.answers}>
        <Button label={t('declineStage')} onPress={onDecline} style={styles.answer} />
        <Button kind="filled" label={t('acceptStage')} onPress={onAccept} style={styles.answer} />
      </Row>
    </Banner>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginHorizontal: space.s3,
    marginBottom: space.s2,
    padding: space.s3 - 1,
    gap: space.s2,
    borderWidth: 1,
    borderRadius: radius.card,
  },
  words: { paddingHorizontal: space.s1 },
  fill: { flex: 1 },
  // react-native 0.86: with `flex` the second button would stay as wide as it was beside the notice.
  half: { width: '50%', flexShrink: 1 },
  invitation: { marginBottom: space.s1 },
  // The button reaches into the padding, so that its cross stands in the corner of the text.
  close: { marginTop: -space.s2, marginBottom: -space.s2, marginHorizontal: -space.s1 },
  camera: {
    minHeight: 48,
    paddingHorizontal: space.s4,
    borderWidth: 1,
    borderColor: studio.border,
  },
  // As far from the end as from above and below.
  switchAtLeft: { paddingLeft: space.s2 - 1 },
  switchAtRight: { paddingRight: space.s2 - 1 },
  cameraOn: { backgroundColor: 'rgba(30, 107, 75, 0.35)', borderColor: studio.accentText },
  // Words too long for one row put the answers one below the other, the main one first.
  answers: { flexWrap: 'wrap-reverse' },
  answer: { flexGrow: 1 },
});
