/*
 * Checks how the survey schema cleans up what it is given: key names, flags, questions without
 * options and a missing survey.
 */
import { SignupSurveySchema } from './signupSurvey';

const question = {
  survey_title: 'How did you hear of us?',
  survey_subtitle: 'Pick one',
  survey_options: ['A friend', 'Elsewhere'],
  analytics_property_name: 'source',
};

test('survey questions without options are left out', () => {
  const questions = [
    { ...question, is_randomized: 'yes' },
    { ...question, survey_options: [] },
  ];
  // The text 'yes' is no boolean, so isRandomized falls back to false without costing the question
  // its place.
  expect(SignupSurveySchema.parse(questions)).toEqual([
    {
      surveyTitle: 'How did you hear of us?',
      surveySubtitle: 'Pick one',
      surveyOptions: ['A friend', 'Elsewhere'],
      analyticsPropertyName: 'source',
      isRandomized: false,
      promptUserInput: false,
      isMultiSelect: false,
    },
  ]);
  expect(SignupSurveySchema.parse(null)).toEqual([]);
});
