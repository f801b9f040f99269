/*
 * Draws the chat as a sheet, with the messages above a composer in its footer. Messages and draft
 * belong to the caller: typing goes out through onChangeDraft and a message through onSend, whose
 * result decides whether the list is told to follow the newest one. Kept here are only the ids of
 * toggled messages, the input element and the last message already seen. Outside the browser an
 * effect announces a new last message while the sheet is visible.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInput, View } from 'react-native';
import { IconButton } from '../../../components/IconButton';
import { useLook } from '../../../components/look';
import { Row } from '../../../components/Row';
import { Sheet } from '../../../components/Sheet';
import { Text } from '../../../components/Text';
import { TextField } from '../../../components/TextField';
import { getLanguageAutonym, useMeetTranslations } from '../../../core/language/ui-language';
import type { ChatMessage } from '../../../core/state/types';
import { space, studio } from '../../../core/theme';
import { announce } from '../../../platform/screen-reader';
import { keepTyping, noteComposed, sendOnEnter, startTyping } from '../../../platform/typing';
import { ChatMessages, type ChatMessagesHandle } from './ChatMessages';
import { shownMessage } from './chat-text';

type LiveChatModalProps = {
  visible: boolean;
  messages: readonly ChatMessage[];
  draft: string;
  /** The longest text that reaches the others whole. */
  maxLength: number;
  canSend: boolean;
  onChangeDraft: (draft: string) => void;
  /** Returns whether there was anything to send, and a way. */
  onSend: () => boolean;
  onClose: () => void;
};

/** The room's chat, in which everybody reads his own language. */
export function LiveChatModal(props: LiveChatModalProps) {
  const { visible, messages, draft, maxLength, canSend, onChangeDraft, onSend, onClose } = props;
  const { t, locale } = useMeetTranslations();
  const look = useLook();
  // Held here and not in the list, which is mounted only while there are messages.
  const [originals, setOriginals] = useState<ReadonlySet<string>>(new Set());
  const list = useRef<ChatMessagesHandle>(null);
  // State and not a ref, because the effect below has to run again once the input is mounted or
  // replaced.
  const [field, setField] = useState<TextInput | null>(null);
  const placeholder = t('room.chatPlaceholder', { lang: getLanguageAutonym(locale) });

  useEffect(() => startTyping(field), [field]);

  const newest = messages.at(-1);
  // Starts with the message that is last at mounting, so that the history isn't announced.
  const seen = useRef(newest);
  useEffect(() => {
    // Browsers read the log out by themselves.
    if (Platform.OS !== 'web' && visible && newest && newest !== seen.current) {
      announce(`${newest.authorName}: ${shownMessage(newest, locale, false).text}`);
    }
    // Moves on while the sheet is closed as well, so what came in meanwhile isn't announced on
    // opening. When several messages arrive in one update, only the last is announced.
    seen.current = newest;
  }, [newest, visible, locale]);

  const toggleOriginal = useCallback((id: string) => {
    // React skips the update when it gets the same set back, so the change goes into a copy.
    setOriginals((shown) => {
      const next = new Set(shown);
      // Whether the id was there is what delete returns: from {a}, toggling a leaves {} and
      // toggling b gives {a, b}.
      if (!next.delete(id)) next.add(id);
      return next;
    });
  }, []);

  function send() {
    // While it fades, the sheet still takes keys.
    if (!visible) return;
    // In an empty chat the list isn't mounted yet, hence the optional call.
    if (onSend()) {
      noteComposed();
      list.current?.followNewest();
    }
    startTyping(field);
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
            ref={setField}
            multiline
            placeholder={placeholder}
            value={draft}
            maxLength={maxLength}
            onChangeText={onChangeDraft}
            onKeyPress={({ nativeEvent }) => sendOnEnter(nativeEvent, send)}
            style={styles.grow}
          />
          <View {...(Platform.OS === 'web' && { onMouseDown: keepTyping })}>
            <IconButton
              icon="send"
              label={placeholder}
              iconSize={24}
              fill={studio.brandFill}
              disabled={!canSend}
              onPress={send}
            />
          </View>
        </Row>
      }
    >
      <View role="log" style={styles.log}>
        {messages.length === 0 ? (
          <View style={styles.empty}>
            <Text color={look.mut} centred>
              {t('room.chatEmpty')}
            </Text>
          </View>
        ) : (
          <ChatMessages ref={list} messages={messages} originals={originals} onToggle={toggleOriginal} />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  composer: { paddingTop: space.s3, paddingHorizontal: space.s4 },
  grow: { flex: 1 },
  log: { flex: 1 },
  empty: { flex: 1, justifyContent: 'center' },
});
