/*
 * Offers the raised hand of a meeting and a button that opens a row of emojis to send. The dock
 * only shows what it is told: a press goes to the stage object, and the new state comes back
 * through handUp and emojisOpen. The words of the two buttons decide the layout, either equal
 * halves or widths that follow the text and may wrap.
 */
import { CALL_REACTION_EMOJIS } from '@tallora/contracts/base-calls/calls/reactions';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeIn } from '../../../components/FadeIn';
import { PressArea } from '../../../components/PressArea';
import { Row } from '../../../components/Row';
import { Text } from '../../../components/Text';
import { useMeetTranslations } from '../../../core/language/ui-language';
import { onMediaA, radius, space, studio } from '../../../core/theme';
import type { Stage } from '../logic/stage';
import { signs } from '../signs';
import { useTightWords } from '../use-narrow';
import { ControlButton } from './ControlButton';

/**
 * Whether the emojis are open is kept outside the dock, through stage.change, so the row doesn't
 * close by itself after an emoji is sent.
 */
type ReactionDockProps = { stage: Stage; handUp: boolean; emojisOpen: boolean };

export const ReactionDock = memo(function ReactionDock({ stage, handUp, emojisOpen }: ReactionDockProps) {
  const { t } = useMeetTranslations('room');
  // Serves as label and as visible text, so screen readers hear the change of state along with the
  // words. The hand in ControlBar has the same words but another handler, as that one asks for the
  // stage in a webinar.
  const hand = t(handUp ? 'handRaised' : 'raiseHand');
  const reactions = t('reactionsButton');
  // Two equal halves, unless that leaves too little room for the longer words.
  const place = useTightWords() ? { gap: space.s1, padding: space.s1, style: styles.asWide } : { style: styles.half };
  // StageBody reckons with the closed dock as 48 + space.s3, which is the default height of
  // ControlButton and the margin above the dock. Whoever changes either has to change
  // REACTIONS_HEIGHT too. If the two buttons wrap, the dock is higher than that.
  return (
    <View style={styles.dock}>
      <Row wrap gap={space.s2}>
        <ControlButton
          {...place}
          icon="hand"
          label={hand}
          text={hand}
          fill={handUp ? signs.handFill : onMediaA(0.08)}
          line={handUp ? signs.hand : undefined}
          onPress={stage.reactions.handleToggleMeetingHand}
        />
        <ControlButton
          {...place}
          icon="smile"
          label={reactions}
          text={reactions}
          aria-expanded={emojisOpen}
          fill={emojisOpen ? studio.brandFill : onMediaA(0.08)}
          line={emojisOpen ? studio.accentText : undefined}
          onPress={() => stage.change({ emojisOpen: !emojisOpen })}
        />
      </Row>
      {emojisOpen && (
        <FadeIn>
          <Row wrap justify="space-between" style={styles.emojis}>
            {CALL_REACTION_EMOJIS.map((emoji) => (
              <PressArea
                key={emoji}
                aria-label={emoji}
                quickPresses="each"
                onPress={() => stage.reactions.handleSendEmoji(emoji)}
                style={styles.emojiArea}
              >
                <View style={styles.emojiCircle}>
                  <Text allowFontScaling={false} centred style={styles.emoji}>
                    {emoji}
                  </Text>
                </View>
              </PressArea>
            ))}
          </Row>
        </FadeIn>
      )}
    </View>
  );
});

/**
 * half starts both buttons from no width, so they come out equal. asWide starts from the width of
 * the words: 190 and 150 points don't fit a row of 320, so the second wraps, and each grows to the
 * full 320. An emoji's area of 44 by 48 leaves at least 4 points beside the circle of 36 and 6
 * above and below it. The emoji itself ignores the system's font scale, as the circle doesn't
 * grow.
 */
const styles = StyleSheet.create({
  // The emojis stand above the button that opens them and are read after it.
  dock: { flexDirection: 'column-reverse', gap: space.s2, marginTop: space.s3 },
  emojis: { paddingHorizontal: space.s1, borderRadius: radius.avatar, backgroundColor: studio.panel },
  // The drawn circle is smaller than what a finger needs.
  emojiArea: { minWidth: 44, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: radius.avatar },
  emojiCircle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.avatar,
    backgroundColor: onMediaA(0.08),
  },
  emoji: { fontSize: 20, lineHeight: 26 },
  half: { flex: 1 },
  asWide: { flexGrow: 1, maxWidth: '100%' },
});
