/*
 * Builds the web app whenever its default export is called.
 */
import { buildWebApp } from '../tools/build-web-app.ts';

export default () => {
  buildWebApp();
};
