import { frozen } from '../../validation/constants.ts';
import { oneOfOr } from '../../validation/stored-values.ts';

/** The ways in that a company can allow: single sign-on, a one-time code by e-mail, a password. */
export const loginMethods = frozen(['sso', 'sso_otp', 'sso_password', 'otp']);
export type LoginMethod = (typeof loginMethods)[number];

export const LOGIN_METHOD_KEY = 'login_method';
export const DEFAULT_LOGIN_METHOD = 'sso_otp';
export const parseLoginMethod = oneOfOr(loginMethods, DEFAULT_LOGIN_METHOD);
