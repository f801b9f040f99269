import type { TextKey } from '../../../core/language/translate';
import type { RoomCreateResult } from '../../../core/service/meetings';
import type { StaffHost } from '../../../core/state/types';
import { createCopyNotice } from '../../copy-notice';
import { displayNameFrom } from '../../display-name';
import type { HomeApp } from '../home-app';
import type { JoinForm } from '../joining/join-form';
import { joinMeeting, meetingRequest } from '../joining/meeting-join';
import { hostErrorTexts, type MeetingCard } from './meeting-card';

/** Creates meetings, hands out their links and enters them. */
export function createMeetingActions(app: HomeApp, form: JoinForm, card: MeetingCard) {
  const copyNotice = createCopyNotice(app);
  const copyUrl = copyNotice.copy;

  const commonFields = () => ({ primarySpokenLang: app.getMeetLocale(), waitingRoom: card.get().waitingRoom });

  const createIn = ({ accessToken, selectedTenantId }: StaffHost) =>
    app.createTalloraRoom({ ...commonFields(), accessToken, tenantId: selectedTenantId });

  /** Nothing when the host has to sign in again, or has signed out meanwhile. */
  async function createAsHost(host: StaffHost): Promise<RoomCreateResult | null> {
    const answer = await createIn(host);
    if (answer.status !== 'unauthorized') return answer;
    const access = await app.renewHostAccess(host.accessToken);
    if (access.status === 'granted') return createIn(access.host);
    if (access.status === 'network_error') return { status: 'network_error' };
    if (access.status === 'refused') {
      await app.setStaffHost(null);
      card.change({ signInOpen: true });
    }
    return null;
  }

  /** A programme's pass lets its participants create meetings too. Nothing when somebody has to sign in. */
  async function createAsParticipant(): Promise<RoomCreateResult | null> {
    const { savedProgram } = app.getMeetStore();
    if (savedProgram?.passToken && !savedProgram.isDemo) {
      const { slug: seriesSlug, passToken } = savedProgram;
      const answer = await app.createTalloraRoom({ ...commonFields(), seriesSlug, passToken });
      if (answer.status === 'rate_limited' || answer.status === 'network_error') return answer;
      if (answer.status === 'created') {
        const isNameless = !app.getMeetStore().displayName.trim();
        if (answer.hostDisplayName && isNameless) await app.setDisplayName(answer.hostDisplayName);
        return answer;
      }
    }
    card.change({ signInOpen: true, signInError: null });
    return null;
  }

  async function create(host: StaffHost | null): Promise<TextKey | null> {
    const answer = await (host ? createAsHost(host) : createAsParticipant());
    if (!answer) return null;
    if (answer.status !== 'created') return hostErrorTexts[answer.status];
    const { externalCode, publicUrl } = answer;
    card.change({ created: { externalCode, publicUrl } });
    await copyUrl(publicUrl);
    return null;
  }

  return {
    copyNotice,
    copyUrl,

    /** Creates a meeting: for an account that has just signed in, else for whoever is known. */
    async runCreate(account?: StaffHost): Promise<void> {
      if (card.get().creating && !account) return;
      card.change({ creating: true, error: null });
      const error = await create(account ?? app.getMeetStore().staffHost);
      card.change({ creating: false, error });
    },

    /** Joins the created meeting, under the name in the home screen's field when there is one. */
    async handleEnterRoom(): Promise<void> {
      const { created, entering } = card.get();
      if (!created || entering) return;
      card.change({ entering: true, error: null });
      const { displayName: storedName, staffHost, earLang, activeRoom } = app.getMeetStore();
      const displayName = displayNameFrom(form.get().name, storedName, staffHost?.displayName, 'Host');
      const locale = app.getMeetLocale();
      const guest = { code: created.externalCode, displayName, preferredLang: earLang || locale };
      const request = meetingRequest(app.getMeetStore(), guest, locale);
      if (!activeRoom) await app.setDisplayName(displayName);
      const error = await joinMeeting(app, form, request);
      card.change({ entering: false, error });
    },
  };
}
