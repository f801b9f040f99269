/*
 * Draws the card of those who wait, with the switches for the waiting room and the lock above
 * them. Guests and colleagues come as two lists, are counted together in the title and answered
 * through separate callbacks. A press hands the row's id and the decision to the caller. Nobody is
 * removed here: a row goes when the caller passes a list without that person.
 */
import { getCallLanguage } from '@tallora/contracts/base-calls/languages';
import { memo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../../../components/Button';
import { useLook } from '../../../components/look';
import { PressArea } from '../../../components/PressArea';
import { fillsRow, Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import type { WaitingColleague, WaitingGuest } from '../../../core/service/meetings';
import { hit, radius, space, studio } from '../../../core/theme';
import { signs } from '../signs';

/**
 * ParticipantsModal adds these to its own properties and spreads the ones it doesn't name into the
 * card. A property added here thus arrives without a change there, unless the modal takes one of
 * the same name for itself.
 */
export type WaitingCardProps = {
  waitingRoomEnabled: boolean;
  /** Nobody else can come in, not even into the waiting room. */
  locked: boolean;
  /** Guests with a pass. */
  externalWaiting: readonly WaitingGuest[];
  /** Signed-in colleagues. */
  internalWaiting: readonly WaitingColleague[];
  /**
   * False turns the person away. The function goes to the rows unwrapped, so a caller that makes a
   * new one with each render undoes their memo; the same holds for colleagues.
   */
  onAdmitExternal: (id: string, admit: boolean) => void;
  onAdmitInternal: (userId: string, admit: boolean) => void;
  /**
   * Without its callback a switch isn't drawn at all, here and for the lock.
   */
  onToggleWaitingRoom?: (enabled: boolean) => void;
  onToggleLock?: (locked: boolean) => void;
};

/** Who stands before the door, and how far it is open. */
export function WaitingCard(props: WaitingCardProps) {
  const { waitingRoomEnabled, locked, externalWaiting, internalWaiting, onToggleWaitingRoom, onToggleLock } = props;
  const { t } = useMeetTranslations('room');
  const look = useLook();
  // Two guests and one colleague give 3; the text for an empty room appears only at 0.
  const count = externalWaiting.length + internalWaiting.length;
  return (
    <View style={styles.card}>
      <Row wrap gap={space.s2} justify="flex-end">
        <Text type="cardTitle" role="heading" style={styles.title}>
          {`${t('waitingRoomTitle')} (${count})`}
        </Text>
        <Row gap={space.s2} style={styles.switches}>
          {onToggleWaitingRoom && (
            <SmallSwitch
              label={t('waitingToggleLabel')}
              value={waitingRoomEnabled}
              fill={studio.brandFill}
              line={studio.accentText}
              onChange={onToggleWaitingRoom}
            />
          )}
          {onToggleLock && (
            <SmallSwitch
              label={t('lockToggleLabel')}
              value={locked}
              fill={signs.lockedFill}
              line={signs.muted}
              onChange={onToggleLock}
            />
          )}
        </Row>
      </Row>
      {count === 0 && (
        <View style={styles.nobody}>
          <Text color={look.mut}>{t('waitingRoomEmpty')}</Text>
        </View>
      )}
      {externalWaiting.map(({ id, displayName, preferredLang }) => (
        <WaitingRow
          key={id}
          id={id}
          name={displayName}
          language={getCallLanguage(preferredLang)}
          onAnswer={props.onAdmitExternal}
        />
      ))}
      {internalWaiting.map(({ userId, displayName }) => (
        <WaitingRow key={userId} id={userId} name={displayName} onAnswer={props.onAdmitInternal} />
      ))}
    </View>
  );
}

type SmallSwitchProps = {
  label: string;
  value: boolean;
  /**
   * Fill and line colour the switch only while it is on.
   */
  fill: string;
  line: string;
  onChange: (value: boolean) => void;
};

/**
 * Keeps no state of its own: a press asks for the opposite of the value, and the look changes once
 * the caller passes the new one.
 */
const SmallSwitch = ({ label, value, fill, line, onChange }: SmallSwitchProps) => (
  <PressArea
    role="switch"
    aria-checked={value}
    aria-label={label}
    onPress={() => onChange(!value)}
    style={[styles.switch, value && { backgroundColor: fill, borderColor: line }]}
  >
    <Text type="sectionTitle" centred numberOfLines={1} maxFontSizeMultiplier={1.3}>
      {label}
    </Text>
  </PressArea>
);

type WaitingRowProps = {
  id: string;
  name: string;
  /**
   * Given for guests only. The memo compares it by reference, so a row is spared only while
   * getCallLanguage returns the same object for a code.
   */
  language?: { code: string; label: string };
  onAnswer: (id: string, admit: boolean) => void;
};

/** Its properties stay the same, so that hundreds who wait aren't drawn anew with every change in the room. */
const WaitingRow = memo(function WaitingRow({ id, name, language, onAnswer }: WaitingRowProps) {
  const { t } = useMeetTranslations('room');
  const look = useLook();
  // A change of the window or the font scale draws the row anew in spite of the memo, which
  // compares nothing but properties.
  const { fontScale } = useWindowDimensions();
  // The name goes into the spoken label, since the same two words stand in every row.
  const answer = (label: string, admit: boolean) => (
    <Button
      size="small"
      kind={admit ? 'filled' : 'soft'}
      label={label}
      accessibilityLabel={`${label}: ${name}`}
      // The row goes at once, and other people's buttons come to lie under the pointer.
      quickPresses="rows"
      onPress={() => onAnswer(id, admit)}
    />
  );
  // The name asks for 130 points times the font scale, so 195 at a scale of 1.5. NAME_WIDTH is
  // declared further down, which works because it is read only at rendering.
  return (
    <Row wrap gap={space.s2} justify="flex-end">
      <View style={[fillsRow, { flexBasis: NAME_WIDTH * fontScale }]}>
        <Text type="listName" ownDirection numberOfLines={1}>
          {name}
        </Text>
        {language && (
          <Text type="preview" language={language.code} color={look.mut} numberOfLines={1}>
            {language.label}
          </Text>
        )}
      </View>
      <Row gap={space.s2}>
        {answer(t('denyButton'), false)}
        {answer(t('admitButton'), true)}
      </Row>
    </Row>
  );
});

/** In points. Where long words or large letters leave less of a name, the buttons go below it. */
const NAME_WIDTH = 130;

/**
 * The card's lower margin lies inside the view that ParticipantsModal measures, and so counts in
 * the offsets of its rows. A switch has its border in both states, so turning it on changes
 * colours and not its size.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.s3,
    marginBottom: space.s4,
    padding: space.s4,
    borderRadius: radius.card,
    backgroundColor: studio.stage,
  },
  title: fillsRow,
  switches: { maxWidth: '100%' },
  nobody: { minHeight: hit.bar, justifyContent: 'center' },
  switch: {
    flexShrink: 1,
    height: hit.bar,
    justifyContent: 'center',
    paddingHorizontal: space.s4 - 1,
    borderWidth: 1,
    borderColor: studio.border,
    borderRadius: radius.avatar,
  },
});
