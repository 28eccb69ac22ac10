/*
 * Parses the signup survey from its snake_case form into camelCase questions.
 */
import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';

/**
 * A flag that is missing or no boolean becomes false, but a missing or mistyped text field in one
 * question fails the parse of the whole survey.
 */
export const SurveyQuestionSchema = z
  .object({
    survey_title: z.string(),
    survey_subtitle: z.string(),
    survey_options: z.array(z.string()),
    analytics_property_name: z.string(),
    is_randomized: z.boolean().catch(false),
    prompt_user_input: z.boolean().catch(false),
    is_multi_select: z.boolean().catch(false),
  })
  .transform((question) => camelcaseKeys(question));
export type SurveyQuestion = z.output<typeof SurveyQuestionSchema>;

export const SignupSurveySchema = z
  .array(SurveyQuestionSchema)
  .nullish()
  .transform((questions) => (questions ?? []).filter(({ surveyOptions }) => surveyOptions.length));

export const SignupSurveyJsonCodec = jsonCodec(SignupSurveySchema);
