/*
 * Shows the chat as a sheet with a list of messages and a field to write in, and keeps the list at
 * its end while the reader is there. Messages and draft belong to the caller and change through
 * its callbacks. Kept here are the ids of the messages that are shown in the original, and whether
 * the list is at its end. Scrolling updates the latter, and each growth of the content reads it to
 * decide whether to follow.
 */
import { memo, useCallback, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { IconButton } from '../../components/IconButton';
import { useLook } from '../../components/look';
import { PressArea } from '../../components/PressArea';
import { Row } from '../../components/Row';
import { Sheet } from '../../components/Sheet';
import { Text } from '../../components/Text';
import { TextField } from '../../components/TextField';
import { inOwnDirection } from '../../core/language/direction';
import { getLanguageAutonym, useMeetTranslations } from '../../core/language/ui-language';
import type { ChatMessage } from '../../core/state/types';
import { radius, space, studio } from '../../core/theme';
import { shownMessage } from './chat-text';

type LiveChatModalProps = {
  visible: boolean;
  messages: readonly ChatMessage[];
  /**
   * Controlled by the caller: typing goes out through `onChangeDraft`, and nothing here empties
   * the field after `onSend`.
   */
  draft: string;
  onChangeDraft: (draft: string) => void;
  onSend: () => void;
  onClose: () => void;
};

/**
 * How far above the end, in layout units, the list may stand and still follow new messages.
 */
const NEAR_END = 40;

/** The room's chat, in which everybody reads his own language. */
export function LiveChatModal({ visible, messages, draft, onChangeDraft, onSend, onClose }: LiveChatModalProps) {
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  // Ids of the messages switched to the original. An id that isn't in it shows the translation, if
  // there is one.
  const [originals, setOriginals] = useState<ReadonlySet<string>>(new Set());
  // Null while the chat is empty, since the list is mounted with the first message.
  const list = useRef<FlatList<ChatMessage>>(null);
  // Whoever reads older messages is left in peace.
  const isAtEnd = useRef(true);
  const placeholder = t('room.chatPlaceholder', { lang: getLanguageAutonym(locale) });

  const toggleOriginal = useCallback((id: string) => {
    // Copies the set, because React skips an update that returns the same object, and the list
    // notices the change by the new `extraData`. `delete` returns false for an id that wasn't in
    // the set, and just then it is added.
    setOriginals((shown) => {
      const next = new Set(shown);
      if (!next.delete(id)) next.add(id);
      return next;
    });
  }, []);

  function send() {
    // Set before the message is handed over, so that the list follows to one's own message even
    // from far up. A ref is enough: it is read when the content grows and needs no render.
    isAtEnd.current = true;
    onSend();
  }

  return (
    <Sheet
      visible={visible}
      title={t('room.chatTitle')}
      closeLabel={t('common.close')}
      height={0.72}
      modal
      dim={0.6}
      onClose={onClose}
      footer={
        <Row gap={space.s2} align="flex-end" style={styles.composer}>
          <TextField
            multiline
            placeholder={placeholder}
            value={draft}
            onChangeText={onChangeDraft}
            style={styles.grow}
          />
          <IconButton icon="send" label={placeholder} iconSize={24} fill={studio.brandFill} onPress={send} />
        </Row>
      }
    >
      {messages.length === 0 ? (
        <View style={styles.empty}>
          <Text color={look.mut} centred>
            {t('room.chatEmpty')}
          </Text>
        </View>
      ) : (
        <FlatList
          ref={list}
          data={messages}
          keyExtractor={({ id }) => id}
          extraData={originals}
          renderItem={({ item }) => (
            <Message message={item} showsOriginal={originals.has(item.id)} onToggle={toggleOriginal} />
          )}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.grow}
          contentContainerStyle={styles.messages}
          onContentSizeChange={(_width, height) => {
            // The list's own way to its end leaves out the space after the last message.
            if (isAtEnd.current) list.current?.scrollToOffset({ offset: height, animated: false });
          }}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
            // With content of 1000, a list 600 high and an offset of 365, 35 are left, which
            // counts as the end. At an offset of 350 it is 50, and new messages no longer move the
            // list.
            isAtEnd.current = contentSize.height - layoutMeasurement.height - contentOffset.y < NEAR_END;
          }}
        />
      )}
    </Sheet>
  );
}

type MessageProps = { message: ChatMessage; showsOriginal: boolean; onToggle: (id: string) => void };

/**
 * Rendered again for a new message object, a switched version or a changed language, but not for
 * each letter of the draft. That needs `onToggle` to stay the same function, hence the
 * `useCallback` above.
 */
const Message = memo(function Message({ message, showsOriginal, onToggle }: MessageProps) {
  const { t, locale } = useMeetTranslations('room');
  const look = useLook();
  const { text, version } = shownMessage(message, locale, showsOriginal);
  // Names what a tap leads to or where the text comes from: under the original it offers the
  // translation, under a translation it names the author's language. It is null when `version` is
  // null.
  const note =
    version === 'original'
      ? t('showTranslation')
      : version && t('translatedFrom', { lang: getLanguageAutonym(message.authorLang) });
  const content = (
    <>
      <Text type="sectionTitle" ltr color={studio.accentText}>
        {message.authorName}
      </Text>
      <Text>{inOwnDirection(text)}</Text>
      {note && (
        <Text type="sectionTitle" color={look.mut} style={styles.note}>
          {note}
        </Text>
      )}
    </>
  );
  // Without a note there is no second version, so the message mustn't look or act like a button.
  if (!note) return <View style={styles.message}>{content}</View>;
  return (
    <PressArea ringInside onPress={() => onToggle(message.id)} style={styles.message}>
      {content}
    </PressArea>
  );
});

const styles = StyleSheet.create({
  composer: { paddingTop: space.s3, paddingHorizontal: space.s4 },
  grow: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
  messages: { gap: space.s2, paddingBottom: space.s3 },
  message: {
    gap: 2,
    paddingVertical: space.s3,
    paddingHorizontal: space.s4,
    borderRadius: radius.card,
    backgroundColor: studio.stage,
  },
  note: { marginTop: space.s1 },
});
