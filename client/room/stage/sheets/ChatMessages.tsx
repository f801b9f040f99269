import { type KeyboardEvent, memo, type Ref, useEffect, useImperativeHandle, useLayoutEffect } from 'react';
import { Keyboard, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { scrollsByKeyboard } from '../../../components/keyboard-scrolling';
import { useLook } from '../../../components/look';
import { PressableText } from '../../../components/PressableText';
import { pronouncedIn } from '../../../components/reading';
import { Text } from '../../../components/Text';
import { WrittenText } from '../../../components/WrittenText';
import { getLanguageAutonym, useMeetTranslations } from '../../../core/language/ui-language';
import type { ChatMessage } from '../../../core/state/types';
import { radius, space, studio } from '../../../core/theme';
import { BREAK } from '../../events/drawable-text';
import { useStayAtEnd } from '../use-stay-at-end';
import { shownMessage } from './chat-text';

export type ChatMessagesHandle = { followNewest(): void };

type ChatMessagesProps = {
  messages: readonly ChatMessage[];
  /** The ids of those shown as they were written. */
  originals: ReadonlySet<string>;
  onToggle: (id: string) => void;
  ref: Ref<ChatMessagesHandle>;
};

/**
 * Opens at the newest message and follows, unless the reader has scrolled away. All messages are drawn: a list that draws
 * them as they come into sight doesn't know where its end is, and the chat keeps only so many.
 */
export function ChatMessages({ messages, originals, onToggle, ref }: ChatMessagesProps) {
  const { t } = useMeetTranslations('room');
  const { scroller, stay, goToEnd, leaveEnd } = useStayAtEnd({ fromStart: true });

  // The browser glides: down to where the end was at the press, and up until the next message calls the reader back.
  function onKeyDown(event: KeyboardEvent) {
    if (event.key === 'End') {
      event.preventDefault();
      goToEnd();
    } else if (['Home', 'PageUp', 'ArrowUp'].includes(event.key)) {
      leaveEnd();
    }
  }

  useImperativeHandle(ref, () => ({ followNewest: goToEnd }));
  // In a full chat the oldest message goes when a new one comes, and the size may stay the same.
  useLayoutEffect(stay, [messages]);
  useEffect(() => {
    // react-native 0.86: an iPhone's list gives way to the keyboard bit by bit, long after `onLayout`.
    const listener = Keyboard.addListener('keyboardDidShow', stay);
    return () => listener.remove();
  }, []);

  return (
    <ScrollView
      {...scroller}
      {...scrollsByKeyboard(t('chatTitle'))}
      {...(Platform.OS === 'web' && { onKeyDown })}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.messages}
      onLayout={stay}
    >
      {messages.map((message) => (
        <Message key={message.id} message={message} showsOriginal={originals.has(message.id)} onToggle={onToggle} />
      ))}
    </ScrollView>
  );
}

// Safari and Firefox don't hold the reader's place when a text that they only guessed gets its real height. Firefox
// claims to, and is known by a property that it alone has.
const holdsPlace =
  Platform.OS === 'web' && CSS.supports('overflow-anchor', 'auto') && !CSS.supports('-moz-orient', 'inline');

/** Whether a browser had better lay a text out only when it comes into sight, and guess its height until then. */
function takesLong(text: string): boolean {
  // Putting a guess right changes the list's height, and a reader near its end is taken back there. Short texts need none.
  if (text.length <= 200) return false;
  // Where it makes the reader jump, only the slowest texts are worth a guess.
  return holdsPlace || text.length > 1000 || text.includes(BREAK);
}

const laidOutInSight = (text: string): object =>
  Platform.OS === 'web' && takesLong(text)
    ? { contentVisibility: 'auto', containIntrinsicSize: `auto ${Math.round(30 + text.length / 2)}px` }
    : {};

type MessageProps = { message: ChatMessage; showsOriginal: boolean; onToggle: (id: string) => void };

const Message = memo(function Message({ message, showsOriginal, onToggle }: MessageProps) {
  const { t, locale } = useMeetTranslations('room');
  const look = useLook();
  const { text, language, version } = shownMessage(message, locale, showsOriginal);
  const note =
    version === 'original'
      ? t('showTranslation')
      : version && t('translatedFrom', { lang: getLanguageAutonym(message.authorLang) });
  const content = (
    <>
      <Text type="sectionTitle" ownDirection color={studio.accentText}>
        {message.authorName}
      </Text>
      <WrittenText {...pronouncedIn(language)} style={note && styles.aboveNote}>
        {text}
      </WrittenText>
    </>
  );
  const style = [styles.message, laidOutInSight(text)];
  if (!note) return <View style={style}>{content}</View>;
  const action = (
    <Text type="sectionTitle" color={look.mut}>
      {note}
    </Text>
  );
  return (
    <PressableText action={action} onPress={() => onToggle(message.id)} style={style}>
      {content}
    </PressableText>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  messages: { gap: space.s2, paddingBottom: space.s3 },
  message: {
    gap: 2,
    paddingVertical: space.s3,
    paddingHorizontal: space.s4,
    borderRadius: radius.card,
    backgroundColor: studio.stage,
  },
  aboveNote: { marginBottom: space.s1 },
});
