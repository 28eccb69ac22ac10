/*
 * Reads the signup survey from the remote config and turns an empty list, such as the default,
 * into null.
 */
import { remoteJson } from '../core/remoteConfig/remoteValue';
import { SignupSurveyJsonCodec } from './firstTime/signupSurvey';

const signupSurvey = remoteJson('signup_survey', SignupSurveyJsonCodec, () => []);

export function getSignupSurvey() {
  const questions = signupSurvey();
  return questions.length > 0 ? questions : null;
}
