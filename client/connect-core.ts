import { connectDevice } from './core/device';
import { buildSettings } from './platform/build-settings';
import { keyValueStore } from './platform/key-value-store';
import { watchOtherPages } from './platform/other-pages';
import { secretStore } from './platform/secret-store';

// The core knows nothing of phones and browsers: this is the one place where it gets theirs.
connectDevice({ values: keyValueStore, secrets: secretStore, buildSettings, watchOtherPages });
