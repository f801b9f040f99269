/// <reference types="expo/types/global" />
// Imports run in their order: what the screens rest on must stand before the router loads the first of them.
import './platform/media-globals';
import './connect-core';
import './system-colours.css';
import './typefaces';
import 'expo-router/entry';
